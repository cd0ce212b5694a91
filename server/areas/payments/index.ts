import { Domain } from '@server/areas/domain';
import { paymentDraftActions } from './drafts';
import { paymentKinds } from './kinds';
import { payItemActions } from './pay-items';
import { starter } from './starter';
import * as tables from './tables';

export const paymentsDomain: Domain = {
  actions: {
    mny: [paymentDraftActions, payItemActions],
  },
  tables,
  documents: paymentKinds,
  starter,
};

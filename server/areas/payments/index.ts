import { Domain } from '@server/areas/domain';
import { approvalActions } from './approval';
import { demo } from './demo';
import { draftActions } from './drafts';
import { paymentKinds } from './kinds';
import { listActions } from './lists';
import { payItemActions } from './pay-items';
import { payingActions } from './paying';
import { starter } from './starter';
import * as tables from './tables';

export const paymentsDomain: Domain = {
  actions: {
    audit: [approvalActions],
    mny: [listActions, draftActions, payingActions, payItemActions],
  },
  tables,
  documents: paymentKinds,
  starter,
  demo,
};

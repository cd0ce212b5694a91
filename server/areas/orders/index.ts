import { Domain } from '@server/areas/domain';
import { documentAddressActions, orderAddressActions } from './addresses';
import { cancellationActions } from './cancellation';
import { demo } from './demo';
import { draftActions } from './drafts';
import { formActions } from './forms';
import { lineActions } from './lines';
import { listActions } from './lists';
import { printActions } from './printing';
import { starter } from './starter';
import * as tables from './tables';
import { transferActions } from './transfers';

export const ordersDomain: Domain = {
  actions: {
    trans: [
      listActions,
      draftActions,
      lineActions,
      formActions,
      orderAddressActions,
      transferActions,
      cancellationActions,
      printActions,
    ],
    transf: [documentAddressActions],
  },
  tables,
  starter,
  demo,
};

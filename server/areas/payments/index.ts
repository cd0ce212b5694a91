/*
 * Gathers the payments area into one `Domain`: actions, tables, document kinds, starter and demo.
 * An action is called by its group and name, as in `mny/payInvByMnyTrans`, so moving a list to
 * another group changes the names that clients have to call.
 */
import { Domain } from '@server/areas/domain';
import { approvalActions } from './approval';
import { bankAccountActions, bankTransferActions } from './bank-transfers';
import { demo } from './demo';
import { draftActions } from './drafts';
import { bankTransferKind, otherKinds, paymentKinds } from './kinds';
import { listActions } from './lists';
import { otherActions } from './other';
import { payItemActions, payItemSetupActions } from './pay-items';
import { payingActions } from './paying';
import { starter } from './starter';
import * as tables from './tables';

export const paymentsDomain: Domain = {
  actions: {
    audit: [approvalActions],
    bank: [bankTransferActions],
    mny: [
      listActions,
      draftActions,
      payingActions,
      payItemActions,
      otherActions,
      bankAccountActions,
    ],
    payroll: [payItemSetupActions],
  },
  tables,
  documents: [...paymentKinds, ...otherKinds, bankTransferKind],
  starter,
  demo,
};

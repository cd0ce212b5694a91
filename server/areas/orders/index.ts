/*
 * Assembles the order area's action groups, tables and document kinds into one `Domain` value.
 * Approval actions go under `audit`, while the actions for lists, drafts, lines, forms, transfers
 * and cancellations share `trans`.
 */
import { Domain } from '@server/areas/domain';
import { approvalActions } from './approval';
import { cancellationActions } from './cancellation';
import { demo } from './demo';
import { draftActions } from './drafts';
import { formActions } from './forms';
import { orderKinds } from './kinds';
import { lineActions } from './lines';
import { listActions } from './lists';
import { starter } from './starter';
import * as tables from './tables';
import { transferActions } from './transfers';

export const ordersDomain: Domain = {
  actions: {
    audit: [approvalActions],
    trans: [
      listActions,
      draftActions,
      lineActions,
      formActions,
      transferActions,
      cancellationActions,
    ],
  },
  tables,
  documents: orderKinds,
  starter,
  demo,
};

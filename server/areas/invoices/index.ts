import { Domain } from '@server/areas/domain';
import { approvalActions } from './approval';
import { demo } from './demo';
import { draftActions, draftLineActions } from './drafts';
import { invoiceKinds, taxInvoiceKinds } from './kinds';
import { deliveryListActions, lineListActions, listActions } from './lists';
import * as tables from './tables';
import { taxInvoiceActions } from './tax-invoices';

export const invoicesDomain: Domain = {
  actions: {
    audit: [approvalActions],
    mny: [listActions, draftActions, taxInvoiceActions],
    trans: [lineListActions, draftLineActions],
    transf: [deliveryListActions],
  },
  tables,
  documents: [...invoiceKinds, ...taxInvoiceKinds],
  demo,
};

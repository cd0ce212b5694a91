/*
 * Gathers the invoice actions under the prefixes by which calls name them, so that a quantity is
 * saved under trans but its invoice under mny, and hands them over with the tables, document kinds
 * and demo data.
 */
import { Domain } from '@server/areas/domain';
import { approvalActions } from './approval';
import { demo } from './demo';
import { draftActions, draftLineActions } from './drafts';
import { invoiceKinds, taxInvoiceKinds } from './kinds';
import { deliveryListActions, lineListActions, listActions } from './lists';
import { lineReportActions, reportActions } from './reports';
import * as tables from './tables';
import { taxInvoiceActions } from './tax-invoices';

export const invoicesDomain: Domain = {
  actions: {
    audit: [approvalActions],
    mny: [listActions, draftActions, taxInvoiceActions, reportActions],
    trans: [lineListActions, draftLineActions, lineReportActions],
    transf: [deliveryListActions],
  },
  tables,
  documents: [...invoiceKinds, ...taxInvoiceKinds],
  demo,
};

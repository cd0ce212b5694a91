import { Domain } from '@server/areas/domain';
import { demo } from './demo';
import { invoiceActions } from './invoices';
import { invoiceKinds } from './kinds';
import * as tables from './tables';

export const invoicesDomain: Domain = {
  actions: {
    mny: [invoiceActions],
  },
  tables,
  documents: invoiceKinds,
  demo,
};

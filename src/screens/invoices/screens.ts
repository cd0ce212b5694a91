import { preset } from '@screens/base/navigation/preset';
import { dateFilter, documentAudit } from '@screens/shared/screens';

const invoices = () => import('./invoice/inv-mgt').then((m) => m.InvMgt);
const taxInvoices = () => import('./tax-invoice/inv-china-mgt').then((m) => m.InvChinaMgt);

export const screens = {
  InvAudit: preset(documentAudit, { approval: 'approveInvAudit', rejection: 'rejectInvAudit' }),
  InvChinaAudit: preset(documentAudit, {
    approval: 'approveInvChinaAudit',
    rejection: 'rejectInvChinaAudit',
  }),
  InvChinaDetail: () => import('./tax-invoice/inv-china-detail').then((m) => m.InvChinaDetail),
  InvChinaForPurchase: preset(taxInvoices, { title: 'Purchase Invoice List', companyKey: 'toId' }),
  InvChinaForSales: preset(taxInvoices, { title: 'Sales Invoice List', companyKey: 'frId' }),
  InvChinaRefUpdate: () =>
    import('./tax-invoice/inv-china-ref-update').then((m) => m.InvChinaRefUpdate),
  InvDetail: () => import('./invoice/inv-detail').then((m) => m.InvDetail),
  InvFilter: dateFilter,
  InvForExpense: preset(invoices, {
    title: 'Expense List',
    companyKey: 'toId',
    status: 'purchaseInvoice',
  }),
  InvForIncome: preset(invoices, {
    title: 'Income List',
    companyKey: 'frId',
    status: 'salesInvoice',
  }),
  InvWithDO: () => import('./invoice/inv-with-do').then((m) => m.InvWithDO),
};

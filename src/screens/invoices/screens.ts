/*
 * Maps screen names to functions that provide the screens, most of them by loading their code on
 * demand. The income and expense lists share one class, as do the two tax invoice lists, and
 * presets supply the title and the company's side.
 */
import { code } from '@screens/base/navigation/code';
import { preset } from '@screens/base/navigation/preset';
import { dateFilter, documentAudit } from '@screens/shared/screens';

const invoices = () => code().then((m) => m.InvMgt);
const taxInvoices = () => code().then((m) => m.InvChinaMgt);

/**
 * The keys are the names that navigation.push receives, such as 'InvWithDO', so renaming one
 * breaks the calls that use it.
 */
export const screens = {
  InvAudit: preset(documentAudit, { approval: 'approveInvAudit', rejection: 'rejectInvAudit' }),
  InvChinaAudit: preset(documentAudit, {
    approval: 'approveInvChinaAudit',
    rejection: 'rejectInvChinaAudit',
  }),
  InvChinaDetail: () => code().then((m) => m.InvChinaDetail),
  InvChinaForPurchase: preset(taxInvoices, { title: 'Purchase Invoice List', companyKey: 'toId' }),
  InvChinaForSales: preset(taxInvoices, { title: 'Sales Invoice List', companyKey: 'frId' }),
  InvChinaRefUpdate: () => code().then((m) => m.InvChinaRefUpdate),
  InvDetail: () => code().then((m) => m.InvDetail),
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
  InvWithDO: () => code().then((m) => m.InvWithDO),
};

import { preset } from '@screens/base/navigation/preset';
import { dateFilter, documentAudit } from '@screens/shared/screens';

export const screens = {
  InvAudit: preset(documentAudit, { approval: 'approveInvAudit', rejection: 'rejectInvAudit' }),
  InvChinaAudit: preset(documentAudit, {
    approval: 'approveInvChinaAudit',
    rejection: 'rejectInvChinaAudit',
  }),
  InvChinaDetail: () => import('./tax-invoice/inv-china-detail').then((m) => m.InvChinaDetail),
  InvChinaForPurchase: () =>
    import('./tax-invoice/inv-china-for-purchase').then((m) => m.InvChinaForPurchase),
  InvChinaForSales: () =>
    import('./tax-invoice/inv-china-for-sales').then((m) => m.InvChinaForSales),
  InvChinaRefUpdate: () =>
    import('./tax-invoice/inv-china-ref-update').then((m) => m.InvChinaRefUpdate),
  InvDetail: () => import('./invoice/inv-detail').then((m) => m.InvDetail),
  InvFilter: dateFilter,
  InvForExpense: () => import('./invoice/inv-for-expense').then((m) => m.InvForExpense),
  InvForIncome: () => import('./invoice/inv-for-income').then((m) => m.InvForIncome),
  InvWithDO: () => import('./invoice/inv-with-do').then((m) => m.InvWithDO),
};

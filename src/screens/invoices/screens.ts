import { dateFilter } from '@screens/shared/list/filters';

export const screens = {
  InvAudit: () => import('./invoice/inv-audit').then((m) => m.InvAudit),
  InvChinaAudit: () => import('./tax-invoice/inv-china-audit').then((m) => m.InvChinaAudit),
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

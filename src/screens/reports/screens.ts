import { preset } from '@screens/base/navigation/preset';

const balances = () => import('./summary/balance-summary').then((m) => m.BalanceSummary);
const byPartner = () => import('./summary/invoiced-summary').then((m) => m.InvoicedSummary);
const byProduct = () => import('./summary/invoice-line-summary').then((m) => m.InvoiceLineSummary);

export const screens = {
  PrjAttendanceReport: () =>
    import('./project/prj-attendance-report').then((m) => m.PrjAttendanceReport),
  PrjJobReport: () => import('./project/prj-job-report').then((m) => m.PrjJobReport),
  PrjSummaryReport: () => import('./project/prj-summary-report').then((m) => m.PrjSummaryReport),
  RelProdSalesCustReport: preset(
    () => import('./relation/rel-prod-sales-report').then((m) => m.RelProdSalesReport),
    { isStage: true },
  ),
  RelProdSalesReport: () =>
    import('./relation/rel-prod-sales-report').then((m) => m.RelProdSalesReport),
  RelReceivingCustReport: preset(
    () => import('./relation/rel-receiving-report').then((m) => m.RelReceivingReport),
    { isStage: true },
  ),
  RelReceivingReport: () =>
    import('./relation/rel-receiving-report').then((m) => m.RelReceivingReport),
  RelSalesData: () => import('./relation/rel-sales-data').then((m) => m.RelSalesData),
  RelStaffSalesCustReport: preset(
    () => import('./relation/rel-staff-sales-report').then((m) => m.RelStaffSalesReport),
    { isStage: true },
  ),
  RelStaffSalesReport: () =>
    import('./relation/rel-staff-sales-report').then((m) => m.RelStaffSalesReport),
  ReportHome: () => import('./menu/report-home').then((m) => m.ReportHome),
  CustBalanceSummaryReport: preset(balances, { title: 'Customer Balance', side: 'frId' }),
  InvtValSummary: () => import('./summary/invt-val-summary').then((m) => m.InvtValSummary),
  PurchaseByProdSummaryReport: preset(byProduct, { title: 'Purchase by Product', side: 'toId' }),
  PurchaseBySupplierSummaryReport: preset(byPartner, {
    title: 'Purchase by Supplier',
    side: 'toId',
  }),
  ReportInvData: () => import('./summary/report-inv-data').then((m) => m.ReportInvData),
  ReportInvDataForPay: preset(
    () => import('./summary/report-inv-data').then((m) => m.ReportInvData),
    { forPay: true },
  ),
  SalaryMonthlyDetail: () =>
    import('./summary/salary-monthly-detail').then((m) => m.SalaryMonthlyDetail),
  SalarySummaryMonthly: () =>
    import('./summary/salary-summary-monthly').then((m) => m.SalarySummaryMonthly),
  SalesByCustSummaryReport: preset(byPartner, { title: 'Sales by Customer', side: 'frId' }),
  SalesByProdSummaryReport: preset(byProduct, { title: 'Sales by Product', side: 'frId' }),
  StaffSalarySummary: () =>
    import('./summary/staff-salary-summary').then((m) => m.StaffSalarySummary),
  SupplierBalanceSummaryReport: preset(balances, { title: 'Supplier Balance', side: 'toId' }),
};

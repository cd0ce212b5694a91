import { preset } from '@screens/base/navigation/preset';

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
  CustBalanceSummaryReport: () =>
    import('./summary/cust-balance-summary-report').then((m) => m.CustBalanceSummaryReport),
  InvtValSummary: () => import('./summary/invt-val-summary').then((m) => m.InvtValSummary),
  PurchaseByProdSummaryReport: () =>
    import('./summary/purchase-by-prod-summary-report').then((m) => m.PurchaseByProdSummaryReport),
  PurchaseBySupplierSummaryReport: () =>
    import('./summary/purchase-by-supplier-summary-report').then(
      (m) => m.PurchaseBySupplierSummaryReport,
    ),
  ReportInvData: () => import('./summary/report-inv-data').then((m) => m.ReportInvData),
  ReportInvDataForPay: () => import('./summary/report-inv-data').then((m) => m.ReportInvDataForPay),
  SalaryMonthlyDetail: () =>
    import('./summary/salary-monthly-detail').then((m) => m.SalaryMonthlyDetail),
  SalarySummaryMonthly: () =>
    import('./summary/salary-summary-monthly').then((m) => m.SalarySummaryMonthly),
  SalesByCustSummaryReport: () =>
    import('./summary/sales-by-cust-summary-report').then((m) => m.SalesByCustSummaryReport),
  SalesByProdSummaryReport: () =>
    import('./summary/sales-by-prod-summary-report').then((m) => m.SalesByProdSummaryReport),
  StaffSalarySummary: () =>
    import('./summary/staff-salary-summary').then((m) => m.StaffSalarySummary),
  SupplierBalanceSummaryReport: () =>
    import('./summary/supplier-balance-summary-report').then((m) => m.SupplierBalanceSummaryReport),
};

export const screens = {
  PrjAttendanceReport: () => import('./project/prj-time-list').then((m) => m.PrjAttendanceReport),
  PrjJobReport: () => import('./project/prj-time-list').then((m) => m.PrjJobReport),
  PrjSummaryReport: () => import('./project/prj-summary-report').then((m) => m.PrjSummaryReport),
  RelProdSalesCustReport: () =>
    import('./relation/rel-prod-sales-report').then((m) => m.RelProdSalesCustReport),
  RelProdSalesReport: () =>
    import('./relation/rel-prod-sales-report').then((m) => m.RelProdSalesReport),
  RelReceivingCustReport: () =>
    import('./relation/rel-receiving-report').then((m) => m.RelReceivingCustReport),
  RelReceivingReport: () =>
    import('./relation/rel-receiving-report').then((m) => m.RelReceivingReport),
  RelSalesData: () => import('./relation/rel-sales-data').then((m) => m.RelSalesData),
  RelStaffSalesCustReport: () =>
    import('./relation/rel-staff-sales-report').then((m) => m.RelStaffSalesCustReport),
  RelStaffSalesReport: () =>
    import('./relation/rel-staff-sales-report').then((m) => m.RelStaffSalesReport),
  ReportHome: () => import('./menu/report-home').then((m) => m.ReportHome),
  CustBalanceSummaryReport: () =>
    import('./summary/partner-summaries').then((m) => m.CustBalanceSummaryReport),
  InvtValSummary: () => import('./summary/product-summaries').then((m) => m.InvtValSummary),
  PurchaseByProdSummaryReport: () =>
    import('./summary/product-summaries').then((m) => m.PurchaseByProdSummaryReport),
  PurchaseBySupplierSummaryReport: () =>
    import('./summary/partner-summaries').then((m) => m.PurchaseBySupplierSummaryReport),
  ReportInvData: () => import('./summary/report-inv-data').then((m) => m.ReportInvData),
  ReportInvDataForPay: () => import('./summary/report-inv-data').then((m) => m.ReportInvDataForPay),
  SalaryMonthlyDetail: () =>
    import('./summary/salary-summaries').then((m) => m.SalaryMonthlyDetail),
  SalarySummaryMonthly: () =>
    import('./summary/salary-summaries').then((m) => m.SalarySummaryMonthly),
  SalesByCustSummaryReport: () =>
    import('./summary/partner-summaries').then((m) => m.SalesByCustSummaryReport),
  SalesByProdSummaryReport: () =>
    import('./summary/product-summaries').then((m) => m.SalesByProdSummaryReport),
  StaffSalarySummary: () => import('./summary/salary-summaries').then((m) => m.StaffSalarySummary),
  SupplierBalanceSummaryReport: () =>
    import('./summary/partner-summaries').then((m) => m.SupplierBalanceSummaryReport),
};

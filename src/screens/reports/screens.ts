/*
 * Maps the names by which navigation opens the report screens to functions that load their
 * classes. Nothing is loaded until such a function is called. Several names can share one class:
 * preset then supplies the members in which they differ, such as the title and the side, or
 * isStage.
 */
import { code } from '@screens/base/navigation/code';
import { preset } from '@screens/base/navigation/preset';

/**
 * These three are shared by a customer and a supplier report each. With side frId the own company
 * is the invoicing party, with toId the invoiced one.
 */
const balances = () => code().then((m) => m.BalanceSummary);
const byPartner = () => code().then((m) => m.InvoicedSummary);
const byProduct = () => code().then((m) => m.InvoiceLineSummary);

/**
 * The keys are used as plain strings, as in navigation.modal('RelSalesData'), so renaming one
 * means changing its callers too.
 */
export const screens = {
  PrjAttendanceReport: () => code().then((m) => m.PrjAttendanceReport),
  PrjJobReport: () => code().then((m) => m.PrjJobReport),
  PrjSummaryReport: () => code().then((m) => m.PrjSummaryReport),
  RelProdSalesCustReport: preset(() => code().then((m) => m.RelProdSalesReport), { isStage: true }),
  // Without a preset isStage stays false, so this name opens the report for a single day.
  RelProdSalesReport: () => code().then((m) => m.RelProdSalesReport),
  RelReceivingCustReport: preset(() => code().then((m) => m.RelReceivingReport), { isStage: true }),
  RelReceivingReport: () => code().then((m) => m.RelReceivingReport),
  RelSalesData: () => code().then((m) => m.RelSalesData),
  RelStaffSalesCustReport: preset(() => code().then((m) => m.RelStaffSalesReport), {
    isStage: true,
  }),
  RelStaffSalesReport: () => code().then((m) => m.RelStaffSalesReport),
  ReportHome: () => code().then((m) => m.ReportHome),
  CustBalanceSummaryReport: preset(balances, { title: 'Customer Balance', side: 'frId' }),
  // Needs no preset, since the class sets its own title and has no side.
  InvtValSummary: () => code().then((m) => m.InvtValSummary),
  PurchaseByProdSummaryReport: preset(byProduct, { title: 'Purchase by Product', side: 'toId' }),
  PurchaseBySupplierSummaryReport: preset(byPartner, {
    title: 'Purchase by Supplier',
    side: 'toId',
  }),
  ReportInvData: () => code().then((m) => m.ReportInvData),
  ReportInvDataForPay: preset(() => code().then((m) => m.ReportInvData), { forPay: true }),
  SalaryMonthlyDetail: () => code().then((m) => m.SalaryMonthlyDetail),
  SalarySummaryMonthly: () => code().then((m) => m.SalarySummaryMonthly),
  SalesByCustSummaryReport: preset(byPartner, { title: 'Sales by Customer', side: 'frId' }),
  SalesByProdSummaryReport: preset(byProduct, { title: 'Sales by Product', side: 'frId' }),
  StaffSalarySummary: () => code().then((m) => m.StaffSalarySummary),
  SupplierBalanceSummaryReport: preset(balances, { title: 'Supplier Balance', side: 'toId' }),
};

/*
 * Declares the report menu as plain data: sections with a title, the rights that open them, and
 * tiles. A tile has a label, an icon, the name of the screen to push and the rights it needs
 * itself. A section's `rights` must cover those its tiles depend on, because a section that fails
 * its own check is dropped with all its tiles. Tiles that name no right depend on their section's
 * alone, as under "Sales Report".
 */
import {
  cashOutline as cash,
  listOutline as list,
  peopleOutline as people,
  personOutline as person,
  pulseOutline as pulse,
  readerOutline as sheet,
  statsChartOutline as stats,
} from 'ionicons/icons';
import { FuncParam as Func } from '@app/core/entity/func-param';
import { MenuSection, tile } from '@screens/shared/menu/tile';

/**
 * Opens three of the four purchase tiles. The inventory valuation has a right of its own, which is
 * why that section lists both.
 */
const PURCHASES = Func.OPERATEING_PURCHASE_REPORT;
/**
 * A list, so that it can be spread into the arguments of `tile` and into `STAGE`.
 */
const DAILY = [Func.REL_RECEIVING_TOTAL_REPORT];
/**
 * A stage report needs the daily right as well as its own. With `REL_RECEIVING_TOTAL_REPORT`
 * alone, a user sees the three daily tiles and none of the stage ones.
 */
const STAGE = [...DAILY, Func.REL_REPORT_CUST];

/** The report menu. */
export const reports: Required<Pick<MenuSection, 'title' | 'rights' | 'tiles'>>[] = [
  {
    title: 'Account Report',
    rights: [Func.ACCOUNTREPORT],
    tiles: [
      tile('Profit & Loss', stats, 'IncomeStmt', Func.INCOME_REPORT),
      tile('Balance Sheet', sheet, 'BalanceSheet', Func.BALANCE_SHEET_REPORT),
      tile('Cash Flows', cash, 'CashFlows', Func.BALANCE_SHEET_REPORT),
      tile('Chart of Account', list, 'ChartOfAccount', Func.BALANCE_SHEET_REPORT),
    ],
  },
  {
    title: 'Sales Report',
    rights: [Func.OPERATEING_SALES_REPORT],
    tiles: [
      tile('Customer Balance Summary', stats, 'CustBalanceSummaryReport'),
      tile('Sales by Customer Summary', sheet, 'SalesByCustSummaryReport'),
      tile('Sales by Product Summary', cash, 'SalesByProdSummaryReport'),
    ],
  },
  {
    title: 'Purchase Report',
    rights: [PURCHASES, Func.INVENTORY_VAL_SUMMARY_REPORT],
    tiles: [
      tile('Supplier Balance Summary', stats, 'SupplierBalanceSummaryReport', PURCHASES),
      tile('Purchases by Supplier Summary', sheet, 'PurchaseBySupplierSummaryReport', PURCHASES),
      tile('Purchases by Product Summary', cash, 'PurchaseByProdSummaryReport', PURCHASES),
      tile(
        'Inventory Valuation Summary',
        sheet,
        'InvtValSummary',
        Func.INVENTORY_VAL_SUMMARY_REPORT,
      ),
    ],
  },
  {
    title: 'Salary Report',
    rights: [Func.SALARY_REPORT],
    tiles: [
      tile('Staff Salary Summary', stats, 'StaffSalarySummary'),
      tile('Salary Summary Monthly', sheet, 'SalarySummaryMonthly'),
    ],
  },
  {
    title: 'Project Report',
    rights: [Func.PRJ],
    tiles: [tile('Project Summary Report', stats, 'PrjSummaryReport')],
  },
  {
    title: 'Relation Report',
    rights: [Func.REL_REPORT],
    tiles: [
      tile('Daily Sales', pulse, 'RelReceivingReport', ...DAILY),
      tile('Stage Sales', stats, 'RelReceivingCustReport', ...STAGE),
      tile('Daily Staff Sales', person, 'RelStaffSalesReport', ...DAILY),
      tile('Stage Staff Sales', people, 'RelStaffSalesCustReport', ...STAGE),
      tile('Daily Product Sales', pulse, 'RelProdSalesReport', ...DAILY),
      tile('Stage Product Sales', stats, 'RelProdSalesCustReport', ...STAGE),
    ],
  },
];

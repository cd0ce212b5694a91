/*
 * Asks the server to calculate report figures and reads back the rows. Income, balance sheet and
 * cash flow requests are filtered by a `Stmt`; the sales of related companies come as totals, by
 * product and by staff member, each with a calculation and a list for a day and for a period. No
 * method calls another, so the caller runs a calculation and its list itself, in that order. The
 * calculations for related companies read `startDate` and `endDate`, whereas their lists read
 * `frDate` and `toDate` from the entity.
 */
import { Injectable } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { ActionService } from '@app/core/service/action-service';
import { fields, Params } from '@app/core/util/fields';
import { asList, asMessage, asOutcome } from '@app/core/util/readers';
import { Stmt } from '@app/fms/entity/stmt';
import { ReportProd } from '../entity/report-prod';
import { ReportSales } from '../entity/report-sales';
import { ReportTotal } from '../entity/report-total';

/** The figures that the server works out for reports. */
@Injectable({ providedIn: 'root' })
export class ReportService extends ActionService {
  calculateDailyIncomeReportTotal = (stmt: Partial<Stmt>) =>
    this.ask(
      'report/calculateDailyIncomeReportTotal.action',
      asMessage,
      fields('stmt', stmt, ['frDate', 'toDate']),
    );

  calculateDailyIncomeReportTotalByFlag = (stmt: Partial<Stmt>) =>
    this.ask(
      'report/calculateDailyIncomeReportTotalByFlag.action',
      asMessage,
      fields('stmt', stmt, ['frDate', 'toDate']),
    );

  /**
   * `stmtIdList` is a ready-made text and is posted without the `stmt.` prefix that the days have.
   */
  generateIncomeReport = (stmtIdList: string, stmt: Partial<Stmt>) =>
    this.ask('report/generateIncomeReport.action', asList(Stmt), {
      ...fields('stmt', stmt, ['frDate', 'toDate']),
      stmtIdList,
    });

  /**
   * Only the closing day is posted: a `frDate` in `stmt` is dropped, since a balance sheet shows
   * the state at one day and not the course of a period.
   */
  generateBalanceSheetReport = (stmtIdList: string, stmt: Partial<Stmt>) =>
    this.ask('report/generateBalanceSheetReport.action', asList(Stmt), {
      ...fields('stmt', stmt, ['toDate']),
      stmtIdList,
    });

  generateCashFlowsReport = (stmt: Partial<Stmt>) =>
    this.ask(
      'report/generateCashFlowsReport.action',
      asList(Stmt),
      fields('stmt', stmt, ['frDate', 'toDate']),
    );

  /**
   * The ordering is fixed to the start date, ascending. An `ordering` in `reportTotal` has no
   * effect, as it isn't among the picked fields.
   */
  getReportTotalListByAttr = (reportTotal: Partial<ReportTotal>) =>
    this.ask('report/getReportTotalList.action', asList(ReportTotal), {
      ...fields('reportTotal', reportTotal, ['type', 'frDate', 'toDate']),
      'reportTotal.ordering': ' reportTotal.startDate ASC ',
    });

  // The sales of related companies. The operations with "Cust" are for a period, the others for a day.

  calculateRelSalesReportDailyReportTotalWithSales = (reportTotal: Partial<ReportTotal>) =>
    this.ask(
      'report/calculateRelSalesReportDailyReportTotalWithSales.action',
      asOutcome,
      fields('reportTotal', reportTotal, ['startDate', 'endDate']),
    );

  /**
   * The action is called `getRelSalesReportTotalList`, without the "Receiving" of this method. Its
   * days are posted as `frDate` and `toDate`, unlike those of the list for a period.
   */
  getRelSalesReceivingTotalList = (reportTotal: Partial<ReportTotal>) =>
    this.ask(
      'report/getRelSalesReportTotalList.action',
      asList(ReportTotal),
      fields('reportTotal', reportTotal, ['reportOwner', 'frDate', 'toDate', 'ordering']),
    );

  calculateRelSalesReportCustReportTotalWithSales = (reportTotal: Partial<ReportTotal>) =>
    this.ask(
      'report/calculateRelSalesReportCustReportTotalWithSales.action',
      asOutcome,
      fields('reportTotal', reportTotal, ['startDate', 'endDate']),
    );

  /**
   * The caller fills `frDate` and `toDate` here too, and `periodFields` renames them. A
   * `startDate` or `endDate` set on `reportTotal` isn't posted.
   */
  getRelSalesReportTotalListForCust = (reportTotal: Partial<ReportTotal>) =>
    this.ask('report/getRelSalesReportTotalListForCust.action', asList(ReportTotal), {
      ...fields('reportTotal', reportTotal, ['reportOwner', 'ordering']),
      ...periodFields('reportTotal', reportTotal),
    });

  /**
   * `reportOwner` isn't posted, so it can't limit the calculation to one company; only the lists
   * filter by it.
   */
  calculateRelSalesReportDailySalesProdTotal = (reportProd: Partial<ReportProd>) =>
    this.ask(
      'report/calculateRelSalesReportDailySalesProdTotal.action',
      asOutcome,
      fields('reportProd', reportProd, ['startDate', 'endDate']),
    );

  getRelSalesReportProdList = (reportProd: Partial<ReportProd>) =>
    this.ask(
      'report/getRelSalesReportProdList.action',
      asList(ReportProd),
      fields('reportProd', reportProd, ['reportOwner', 'frDate', 'toDate', 'ordering']),
    );

  calculateRelSalesReportCustSalesProdTotal = (reportProd: Partial<ReportProd>) =>
    this.ask(
      'report/calculateRelSalesReportCustSalesProdTotal.action',
      asOutcome,
      fields('reportProd', reportProd, ['startDate', 'endDate']),
    );

  getRelSalesReportProdListForCust = (reportProd: Partial<ReportProd>) =>
    this.ask('report/getRelSalesReportProdListForCust.action', asList(ReportProd), {
      ...fields('reportProd', reportProd, ['reportOwner', 'ordering']),
      ...periodFields('reportProd', reportProd),
    });

  calculateRelSalesReportDailyStaffSalesTotal = (reportSales: Partial<ReportSales>) =>
    this.ask(
      'report/calculateRelSalesReportDailyStaffSalesTotal.action',
      asOutcome,
      fields('reportSales', reportSales, ['startDate', 'endDate']),
    );

  /**
   * The company is `toId` here, where the other lists have `reportOwner`. `frId` isn't posted, so
   * the list can't be narrowed to one staff member.
   */
  getRelSalesReportStaffSalesList = (reportSales: Partial<ReportSales>) =>
    this.ask(
      'report/getRelSalesReportStaffSalesList.action',
      asList(ReportSales),
      fields('reportSales', reportSales, ['toId', 'frDate', 'toDate', 'ordering']),
    );

  calculateRelSalesReportCustStaffSalesTotal = (reportSales: Partial<ReportSales>) =>
    this.ask(
      'report/calculateRelSalesReportCustStaffSalesTotal.action',
      asOutcome,
      fields('reportSales', reportSales, ['startDate', 'endDate']),
    );

  getRelSalesReportStaffSalesListForCust = (reportSales: Partial<ReportSales>) =>
    this.ask('report/getRelSalesReportStaffSalesListForCust.action', asList(ReportSales), {
      ...fields('reportSales', reportSales, ['toId', 'ordering']),
      ...periodFields('reportSales', reportSales),
    });
}

/** The lists for a period take its dates under the names that its calculation has for them. */
function periodFields(alias: string, { frDate, toDate }: BaseEntity): Params {
  // With the alias `reportProd`, a `frDate` of A and a `toDate` of B are posted as
  // `reportProd.startDate` = A and `reportProd.endDate` = B.
  return fields(alias, { startDate: frDate, endDate: toDate }, ['startDate', 'endDate']);
}

import { inject, Injectable } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Params } from '@app/core/util/fields';
import { asList, asMessage, asOutcome } from '@app/core/util/readers';
import { Stmt } from '@app/fms/entity/stmt';
import { ReportProd } from '../entity/report-prod';
import { ReportSales } from '../entity/report-sales';
import { ReportTotal } from '../entity/report-total';

/** The figures that the server works out for reports. */
@Injectable({ providedIn: 'root' })
export class ReportService {
  private readonly _requestService = inject(RequestService);

  calculateDailyIncomeReportTotal(stmt: Partial<Stmt>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculateDailyIncomeReportTotal.action',
      params: fields('stmt', stmt, ['frDate', 'toDate']),
      read: asMessage,
    });
  }

  calculateDailyIncomeReportTotalByFlag(stmt: Partial<Stmt>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculateDailyIncomeReportTotalByFlag.action',
      params: fields('stmt', stmt, ['frDate', 'toDate']),
      read: asMessage,
    });
  }

  generateIncomeReport(stmtIdList: string, stmt: Partial<Stmt>): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/generateIncomeReport.action',
      params: { ...fields('stmt', stmt, ['frDate', 'toDate']), stmtIdList },
      read: asList(Stmt),
    });
  }

  generateBalanceSheetReport(stmtIdList: string, stmt: Partial<Stmt>): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/generateBalanceSheetReport.action',
      params: { ...fields('stmt', stmt, ['toDate']), stmtIdList },
      read: asList(Stmt),
    });
  }

  generateCashFlowsReport(stmt: Partial<Stmt>): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/generateCashFlowsReport.action',
      params: fields('stmt', stmt, ['frDate', 'toDate']),
      read: asList(Stmt),
    });
  }

  getReportTotalListByAttr(reportTotal: Partial<ReportTotal>): Reply<ReportTotal[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getReportTotalList.action',
      params: {
        ...fields('reportTotal', reportTotal, ['type', 'frDate', 'toDate']),
        'reportTotal.ordering': ' reportTotal.startDate ASC ',
      },
      read: asList(ReportTotal),
    });
  }

  // The sales of related companies. The operations with "Cust" are for a period, the others for a day.

  calculateRelSalesReportDailyReportTotalWithSales(reportTotal: Partial<ReportTotal>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculateRelSalesReportDailyReportTotalWithSales.action',
      params: fields('reportTotal', reportTotal, ['startDate', 'endDate']),
      read: asOutcome,
    });
  }

  getRelSalesReceivingTotalList(reportTotal: Partial<ReportTotal>): Reply<ReportTotal[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getRelSalesReportTotalList.action',
      params: fields('reportTotal', reportTotal, ['reportOwner', 'frDate', 'toDate', 'ordering']),
      read: asList(ReportTotal),
    });
  }

  calculateRelSalesReportCustReportTotalWithSales(reportTotal: Partial<ReportTotal>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculateRelSalesReportCustReportTotalWithSales.action',
      params: fields('reportTotal', reportTotal, ['startDate', 'endDate']),
      read: asOutcome,
    });
  }

  getRelSalesReportTotalListForCust(reportTotal: Partial<ReportTotal>): Reply<ReportTotal[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getRelSalesReportTotalListForCust.action',
      params: {
        ...fields('reportTotal', reportTotal, ['reportOwner', 'ordering']),
        ...periodFields('reportTotal', reportTotal),
      },
      read: asList(ReportTotal),
    });
  }

  calculateRelSalesReportDailySalesProdTotal(reportProd: Partial<ReportProd>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculateRelSalesReportDailySalesProdTotal.action',
      params: fields('reportProd', reportProd, ['startDate', 'endDate']),
      read: asOutcome,
    });
  }

  getRelSalesReportProdList(reportProd: Partial<ReportProd>): Reply<ReportProd[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getRelSalesReportProdList.action',
      params: fields('reportProd', reportProd, ['reportOwner', 'frDate', 'toDate', 'ordering']),
      read: asList(ReportProd),
    });
  }

  calculateRelSalesReportCustSalesProdTotal(reportProd: Partial<ReportProd>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculateRelSalesReportCustSalesProdTotal.action',
      params: fields('reportProd', reportProd, ['startDate', 'endDate']),
      read: asOutcome,
    });
  }

  getRelSalesReportProdListForCust(reportProd: Partial<ReportProd>): Reply<ReportProd[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getRelSalesReportProdListForCust.action',
      params: {
        ...fields('reportProd', reportProd, ['reportOwner', 'ordering']),
        ...periodFields('reportProd', reportProd),
      },
      read: asList(ReportProd),
    });
  }

  calculateRelSalesReportDailyStaffSalesTotal(reportSales: Partial<ReportSales>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculateRelSalesReportDailyStaffSalesTotal.action',
      params: fields('reportSales', reportSales, ['startDate', 'endDate']),
      read: asOutcome,
    });
  }

  getRelSalesReportStaffSalesList(reportSales: Partial<ReportSales>): Reply<ReportSales[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getRelSalesReportStaffSalesList.action',
      params: fields('reportSales', reportSales, ['toId', 'frDate', 'toDate', 'ordering']),
      read: asList(ReportSales),
    });
  }

  calculateRelSalesReportCustStaffSalesTotal(reportSales: Partial<ReportSales>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculateRelSalesReportCustStaffSalesTotal.action',
      params: fields('reportSales', reportSales, ['startDate', 'endDate']),
      read: asOutcome,
    });
  }

  getRelSalesReportStaffSalesListForCust(reportSales: Partial<ReportSales>): Reply<ReportSales[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getRelSalesReportStaffSalesListForCust.action',
      params: {
        ...fields('reportSales', reportSales, ['toId', 'ordering']),
        ...periodFields('reportSales', reportSales),
      },
      read: asList(ReportSales),
    });
  }
}

/** The lists for a period take its dates under the names that its calculation has for them. */
function periodFields(alias: string, { frDate, toDate }: BaseEntity): Params {
  return fields(alias, { startDate: frDate, endDate: toDate }, ['startDate', 'endDate']);
}

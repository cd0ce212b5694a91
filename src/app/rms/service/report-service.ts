import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { Stmt } from '@app/fms/entity/stmt';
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
}

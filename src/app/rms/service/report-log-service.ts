import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOptional } from '@app/core/util/readers';
import { ReportLog } from '../entity/report-log';

const QUERY_FIELDS = ['reportLogId', 'type', 'reportOwner', 'startDate', 'owner'] as const;

/** The daily figures of the system's use. */
@Injectable({ providedIn: 'root' })
export class ReportLogService {
  private readonly _requestService = inject(RequestService);

  /** Null for a day without a log. */
  getReportLogByAttr(reportLog: Partial<ReportLog>): Reply<ReportLog | null> {
    return this._requestService.requestByPostWithToken({
      url: 'log/getReportLogByAttr.action',
      params: fields('reportLog', reportLog, [...QUERY_FIELDS]),
      read: asOptional(ReportLog),
    });
  }

  getAllDayAuditLogList(reportLog: Partial<ReportLog>): Reply<ReportLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'log/getAllDayAuditLogList.action',
      params: fields('reportLog', reportLog, [...QUERY_FIELDS, ...PERIOD_AND_PAGING]),
      read: asList(ReportLog),
    });
  }

  /** Has the figures of the day `logDate` worked out again. */
  checkingAllDayAuditLog(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'log/checkingAllDayAuditLog.action',
      params,
      read: asMessage,
    });
  }

  calculateAllDayAuditLogData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'log/calculateAllDayAuditLogData.action',
      params,
      read: asMessage,
    });
  }
}

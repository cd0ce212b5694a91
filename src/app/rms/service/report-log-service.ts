import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOptional } from '@app/core/util/readers';
import { ReportLog } from '../entity/report-log';

const QUERY_FIELDS = ['reportLogId', 'type', 'reportOwner', 'startDate', 'owner'] as const;

/** The daily figures of the system's use. */
@Injectable({ providedIn: 'root' })
export class ReportLogService extends ActionService {
  /** Null for a day without a log. */
  getReportLogByAttr = (reportLog: Partial<ReportLog>) =>
    this.ask(
      'log/getReportLogByAttr.action',
      asOptional(ReportLog),
      fields('reportLog', reportLog, [...QUERY_FIELDS]),
    );

  getAllDayAuditLogList = (reportLog: Partial<ReportLog>) =>
    this.ask(
      'log/getAllDayAuditLogList.action',
      asList(ReportLog),
      fields('reportLog', reportLog, [...QUERY_FIELDS, ...PERIOD_AND_PAGING]),
    );

  /** Has the figures of the day `logDate` worked out again. */
  checkingAllDayAuditLog = (params: Params) =>
    this.ask('log/checkingAllDayAuditLog.action', asMessage, params);
  calculateAllDayAuditLogData = (params: Params) =>
    this.ask('log/calculateAllDayAuditLogData.action', asMessage, params);
}

/*
 * Has the server total the time that staff spent on a project and lists the rows, once for
 * attendance and once for jobs. All four requests build their filter in `queryFields`, so a
 * calculation and its list cover the same project and days when they are given the same
 * `reportTime`.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Params } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { ReportTime } from '../entity/report-time';

/** The time that the staff has spent on a project. */
@Injectable({ providedIn: 'root' })
export class PrjReportService extends ActionService {
  calculatePrjAttendanceTimeTotal = (reportTime: Partial<ReportTime>) =>
    this.ask('report/calculatePrjAttendanceTimeTotal.action', asMessage, queryFields(reportTime));

  getPrjAttendanceReportTimeList = (reportTime: Partial<ReportTime>) =>
    this.ask(
      'report/getPrjAttendanceReportTimeList.action',
      asList(ReportTime),
      queryFields(reportTime),
    );

  calculatePrjJobTimeTotal = (reportTime: Partial<ReportTime>) =>
    this.ask('report/calculatePrjJobTimeTotal.action', asMessage, queryFields(reportTime));
  getPrjJobReportTimeList = (reportTime: Partial<ReportTime>) =>
    this.ask('report/getPrjJobReportTimeList.action', asList(ReportTime), queryFields(reportTime));
}

function queryFields(reportTime: Partial<ReportTime>): Params {
  // Other fields of the row, such as `frName`, aren't posted, so setting one doesn't narrow the
  // result.
  return fields('reportTime', reportTime, ['reportOwner', 'startDate', 'endDate']);
}

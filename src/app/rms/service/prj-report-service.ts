import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Params } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { ReportTime } from '../entity/report-time';

/** The time that the staff has spent on a project. */
@Injectable({ providedIn: 'root' })
export class PrjReportService {
  private readonly _requestService = inject(RequestService);

  calculatePrjAttendanceTimeTotal(reportTime: Partial<ReportTime>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculatePrjAttendanceTimeTotal.action',
      params: queryFields(reportTime),
      read: asMessage,
    });
  }

  getPrjAttendanceReportTimeList(reportTime: Partial<ReportTime>): Reply<ReportTime[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getPrjAttendanceReportTimeList.action',
      params: queryFields(reportTime),
      read: asList(ReportTime),
    });
  }

  calculatePrjJobTimeTotal(reportTime: Partial<ReportTime>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculatePrjJobTimeTotal.action',
      params: queryFields(reportTime),
      read: asMessage,
    });
  }

  getPrjJobReportTimeList(reportTime: Partial<ReportTime>): Reply<ReportTime[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getPrjJobReportTimeList.action',
      params: queryFields(reportTime),
      read: asList(ReportTime),
    });
  }
}

function queryFields(reportTime: Partial<ReportTime>): Params {
  return fields('reportTime', reportTime, ['reportOwner', 'startDate', 'endDate']);
}

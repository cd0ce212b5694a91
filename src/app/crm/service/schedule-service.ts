import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { dateTime, fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Schedule } from '../entity/schedule';

/** The planned working times of the staff. */
@Injectable({ providedIn: 'root' })
export class ScheduleService {
  private readonly _requestService = inject(RequestService);

  /** Takes the start and the end as times of the schedule's day. */
  saveSchedule(schedule: Schedule): Reply {
    return this._requestService.requestByPostWithToken({
      url: schedule.scheduleId
        ? 'schedule/updateSchedule.action'
        : 'schedule/createSchedule.action',
      params: {
        ...fields('schedule', schedule, [
          'scheduleId',
          'staffId',
          'type',
          'name',
          'crtDate',
          'bizDate',
          'descri',
        ]),
        'schedule.startDate': dateTime(schedule.bizDate, schedule.startDate),
        'schedule.endDate': dateTime(schedule.bizDate, schedule.endDate),
      },
      read: asOutcome,
    });
  }

  getScheduleById(scheduleId: Id): Reply<Schedule> {
    return this._requestService.requestByPostWithToken({
      url: 'schedule/getScheduleById.action',
      params: { scheduleId },
      read: asRecord(Schedule),
    });
  }

  getScheduleByAttr(schedule: Partial<Schedule>): Reply<Schedule> {
    return this._requestService.requestByPostWithToken({
      url: 'schedule/getScheduleByAttr.action',
      params: fields('schedule', schedule, ['scheduleId', 'staffId']),
      read: asRecord(Schedule),
    });
  }

  getScheduleList(query: Partial<Schedule>): Reply<Schedule[]> {
    return this._requestService.requestByPostWithToken({
      url: 'schedule/getScheduleList.action',
      params: fields('schedule', query, ['scheduleId', 'staffId', ...PERIOD_AND_PAGING]),
      read: asList(Schedule),
    });
  }

  /** Approves the schedules. */
  enableScheduleList(scheduleIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'schedule/enableScheduleList.action',
      params: { scheduleIdList },
      read: asMessage,
    });
  }

  /** Rejects the schedules. */
  disableScheduleList(scheduleIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'schedule/disableScheduleList.action',
      params: { scheduleIdList },
      read: asMessage,
    });
  }

  deleteScheduleListByStat(scheduleIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'schedule/deleteScheduleListByStat.action',
      params: { scheduleIdList },
      read: asMessage,
    });
  }

  /** Plans a period for several staff members by the company's work schedules. */
  createStaffWorkSchedule(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'schedule/createStaffWorkSchedule.action',
      params,
      read: asMessage,
    });
  }
}

/*
 * Saves, finds, approves and deletes the planned working times of staff. saveSchedule picks its
 * action by `scheduleId`: a set id updates, while undefined or 0 is falsy and creates. The start
 * and the end don't go through `fields` with the rest; `dateTime` combines each with `bizDate`, so
 * a changed day moves both. The bulk methods send their ids as `scheduleIdList`, and
 * createStaffWorkSchedule passes the caller's parameters on unchanged.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { dateTime, fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Schedule } from '../entity/schedule';

/** The planned working times of the staff. */
@Injectable({ providedIn: 'root' })
export class ScheduleService extends ActionService {
  /** Takes the start and the end as times of the schedule's day. */
  saveSchedule = (schedule: Schedule) =>
    this.ask(
      schedule.scheduleId ? 'schedule/updateSchedule.action' : 'schedule/createSchedule.action',
      asOutcome,
      {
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
    );

  getScheduleById = (scheduleId: Id) =>
    this.ask('schedule/getScheduleById.action', asRecord(Schedule), { scheduleId });

  /**
   * Looks a schedule up by its id, its staff member or both; other properties aren't sent.
   */
  getScheduleByAttr = (schedule: Partial<Schedule>) =>
    this.ask(
      'schedule/getScheduleByAttr.action',
      asRecord(Schedule),
      fields('schedule', schedule, ['scheduleId', 'staffId']),
    );

  /**
   * Takes the two ids of getScheduleByAttr, plus the shared period and paging names, and reads a
   * list instead of one record.
   */
  getScheduleList = (query: Partial<Schedule>) =>
    this.ask(
      'schedule/getScheduleList.action',
      asList(Schedule),
      fields('schedule', query, ['scheduleId', 'staffId', ...PERIOD_AND_PAGING]),
    );

  /** Approves the schedules. */
  enableScheduleList = (scheduleIdList: Ids) =>
    this.ask('schedule/enableScheduleList.action', asMessage, { scheduleIdList });

  /** Rejects the schedules. */
  disableScheduleList = (scheduleIdList: Ids) =>
    this.ask('schedule/disableScheduleList.action', asMessage, { scheduleIdList });
  deleteScheduleListByStat = (scheduleIdList: Ids) =>
    this.ask('schedule/deleteScheduleListByStat.action', asMessage, { scheduleIdList });

  /** Plans a period for several staff members by the company's work schedules. */
  createStaffWorkSchedule = (params: Params) =>
    this.ask('schedule/createStaffWorkSchedule.action', asMessage, params);
}

import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { dateTime, fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRawText, asRecord } from '@app/core/util/readers';
import { Attendance } from '../entity/attendance';

function decisionFields(attendance: Attendance): Params {
  return {
    ...fields('attendance', attendance, [
      'attendanceId',
      'workDay',
      'workHours',
      'overtime',
      'paidType',
    ]),
    'rmk.rmk1': attendance.rmk,
  };
}

/** The working days that the staff have recorded, and their approval. */
@Injectable({ providedIn: 'root' })
export class AttendanceService {
  private readonly _requestService = inject(RequestService);

  /** Takes the start and the end as times of the attendance's day. */
  saveAttendanceWithPayItm(attendance: Attendance): Reply {
    return this._requestService.requestByPostWithToken({
      url: attendance.attendanceId
        ? 'attendance/updateAttendanceWithPayItm.action'
        : 'attendance/createAttendanceWithPayItm.action',
      params: {
        ...fields('attendance', attendance, [
          'attendanceId',
          'projectId',
          'staffId',
          'overtime',
          'paidType',
          'startFileUrl',
          'endFileUrl',
          'startLoc',
          'endLoc',
          'payItmIdList',
          'rmk',
        ]),
        'attendance.startDate': dateTime(attendance.bizDate, attendance.startDate),
        'attendance.endDate': dateTime(attendance.bizDate, attendance.endDate),
      },
      read: asMessage,
    });
  }

  /** By its id, or else by staff member and day. The server refuses where there is none. */
  getAttendanceByAttr(attendance: Partial<Attendance>): Reply<Attendance> {
    return this._requestService.requestByPostWithToken({
      url: 'attendance/getAttendanceByAttr.action',
      params: fields('attendance', { ...new Attendance(), ...attendance }, [
        'attendanceId',
        'staffId',
        'bizDate',
      ]),
      read: asRecord(Attendance),
    });
  }

  /** The attendance with the figures that its approver is to confirm. */
  getAutoCalculateAttendance(attendanceId: Id): Reply<Attendance> {
    return this._requestService.requestByPostWithToken({
      url: 'attendance/getAutoCalculateAttendance.action',
      params: { attendanceId },
      read: asRecord(Attendance),
    });
  }

  getAttendanceList(query: Partial<Attendance>): Reply<Attendance[]> {
    return this._requestService.requestByPostWithToken({
      url: 'attendance/getAttendanceList.action',
      params: fields('attendance', query, ['attendanceId', 'staffId', ...PERIOD_AND_PAGING]),
      read: asList(Attendance),
    });
  }

  deleteAttendanceListByStat(attendanceIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'attendance/deleteAttendanceListByStat.action',
      params: { attendanceIdList },
      read: asMessage,
    });
  }

  approveAttendance(attendance: Attendance): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'attendance/approveAttendance.action',
      params: decisionFields(attendance),
      read: asMessage,
    });
  }

  rejectAttendance(attendance: Attendance): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'attendance/rejectAttendance.action',
      params: decisionFields(attendance),
      read: asMessage,
    });
  }

  createOrUpdateAttendanceBySchedule(scheduleId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'attendance/createOrUpdateAttendanceBySchedule.action',
      params: { 'schedule.scheduleId': scheduleId },
      read: asMessage,
    });
  }

  /** Answers the photo's path, which the next save gives to the attendance. */
  uploadAttendancePhoto(file: File): Reply<string> {
    return this._requestService.uploadFileWithToken({
      url: 'file/uploadAttendancePhoto.action',
      file,
      read: asRawText,
    });
  }
}

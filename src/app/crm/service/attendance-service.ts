import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { dateTime, fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRawText, asRecord } from '@app/core/util/readers';
import { Attendance } from '../entity/attendance';
import { decisionFields } from '../util/decision-fields';

const decision = decisionFields<Attendance>('attendance', [
  'attendanceId',
  'workDay',
  'workHours',
  'overtime',
  'paidType',
]);

/** The working days that the staff have recorded, and their approval. */
@Injectable({ providedIn: 'root' })
export class AttendanceService extends ActionService {
  /** Takes the start and the end as times of the attendance's day. */
  saveAttendanceWithPayItm = (attendance: Attendance) =>
    this.ask(
      attendance.attendanceId
        ? 'attendance/updateAttendanceWithPayItm.action'
        : 'attendance/createAttendanceWithPayItm.action',
      asMessage,
      {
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
    );

  /** By its id, or else by staff member and day. The server refuses where there is none. */
  getAttendanceByAttr = (attendance: Partial<Attendance>) =>
    this.ask(
      'attendance/getAttendanceByAttr.action',
      asRecord(Attendance),
      fields('attendance', { ...new Attendance(), ...attendance }, [
        'attendanceId',
        'staffId',
        'bizDate',
      ]),
    );

  /** The attendance with the figures that its approver is to confirm. */
  getAutoCalculateAttendance = (attendanceId: Id) =>
    this.ask('attendance/getAutoCalculateAttendance.action', asRecord(Attendance), {
      attendanceId,
    });

  getAttendanceList = (query: Partial<Attendance>) =>
    this.ask(
      'attendance/getAttendanceList.action',
      asList(Attendance),
      fields('attendance', query, ['attendanceId', 'staffId', ...PERIOD_AND_PAGING]),
    );

  deleteAttendanceListByStat = (attendanceIdList: Ids) =>
    this.ask('attendance/deleteAttendanceListByStat.action', asMessage, { attendanceIdList });
  approveAttendance = (attendance: Attendance, auditId: Id) =>
    this.ask('attendance/approveAttendance.action', asMessage, decision(attendance, auditId));
  rejectAttendance = (attendance: Attendance, auditId: Id) =>
    this.ask('attendance/rejectAttendance.action', asMessage, decision(attendance, auditId));

  createOrUpdateAttendanceBySchedule = (scheduleId: Id) =>
    this.ask('attendance/createOrUpdateAttendanceBySchedule.action', asMessage, {
      'schedule.scheduleId': scheduleId,
    });

  /** Answers the photo's path, which the next save gives to the attendance. */
  uploadAttendancePhoto = (file: File) =>
    this.upload('file/uploadAttendancePhoto.action', asRawText, file);
}

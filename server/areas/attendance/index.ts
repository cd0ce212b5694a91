/*
 * Puts the attendance area together as one domain. Action groups carry the first part of the path
 * that clients call, such as attendance/approveAttendance, so a group may join two modules, and
 * payroll and file appear here beside attendance itself.
 */
import { Domain } from '@server/areas/domain';
import { attendanceActions, attendancePhotoActions } from './attendances';
import { demo } from './demo';
import { jobPhotoActions, jobUploadActions } from './job-photos';
import { jobActions } from './jobs';
import { attendanceKinds } from './kinds';
import { attendancePayItemActions } from './pay-items';
import { planningActions } from './planning';
import { scheduleActions } from './schedules';
import * as tables from './tables';

export const attendanceDomain: Domain = {
  actions: {
    attendance: [attendanceActions],
    schedule: [scheduleActions, planningActions],
    prj: [jobActions, jobPhotoActions],
    payroll: [attendancePayItemActions],
    file: [attendancePhotoActions, jobUploadActions],
  },
  tables,
  documents: attendanceKinds,
  demo,
};

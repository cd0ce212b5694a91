import { preset } from '@screens/base/navigation/preset';
import { staffFilter } from '@screens/shared/screens';

export const screens = {
  AttendanceAudit: () => import('./attendance/attendance-audit').then((m) => m.AttendanceAudit),
  AttendanceCreate: () => import('./attendance/attendance-create').then((m) => m.AttendanceCreate),
  AttendanceDetail: () => import('./attendance/attendance-detail').then((m) => m.AttendanceDetail),
  AttendanceFilter: staffFilter,
  AttendanceMgt: () => import('./attendance/attendance-mgt').then((m) => m.AttendanceMgt),
  PrjJobCreate: () => import('./job/prj-job-create').then((m) => m.PrjJobCreate),
  PrjJobDetail: () => import('./job/prj-job-detail').then((m) => m.PrjJobDetail),
  PrjJobFilter: () => import('./job/prj-job-filter').then((m) => m.PrjJobFilter),
  PrjJobMgt: () => import('./job/prj-job-mgt').then((m) => m.PrjJobMgt),
  ScheduleCreate: () => import('./schedule/schedule-create').then((m) => m.ScheduleCreate),
  ScheduleDetail: () => import('./schedule/schedule-detail').then((m) => m.ScheduleDetail),
  /** Offers the days of this year and the next. */
  ScheduleFilter: preset(staffFilter, {
    get min() {
      return `${new Date().getFullYear()}-01-01`;
    },
    get max() {
      return `${new Date().getFullYear() + 1}-12-31`;
    },
  }),
  ScheduleMgt: () => import('./schedule/schedule-mgt').then((m) => m.ScheduleMgt),
};

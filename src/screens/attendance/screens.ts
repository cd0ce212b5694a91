/*
 * Maps screen names to the functions that supply their components. Apart from the two staff
 * filters, each entry calls `code()` only when it is used and picks its class from the module that
 * this yields. The staff filters build on the shared one, and the schedule's adds its own bounds
 * for the dates.
 */
import { code } from '@screens/base/navigation/code';
import { preset } from '@screens/base/navigation/preset';
import { staffFilter } from '@screens/shared/screens';

export const screens = {
  AttendanceAudit: () => code().then((m) => m.AttendanceAudit),
  AttendanceCreate: () => code().then((m) => m.AttendanceCreate),
  AttendanceDetail: () => code().then((m) => m.AttendanceDetail),
  AttendanceFilter: staffFilter,
  AttendanceMgt: () => code().then((m) => m.AttendanceMgt),
  PrjJobCreate: () => code().then((m) => m.PrjJobCreate),
  PrjJobDetail: () => code().then((m) => m.PrjJobDetail),
  PrjJobFilter: () => code().then((m) => m.PrjJobFilter),
  PrjJobMgt: () => code().then((m) => m.PrjJobMgt),
  ScheduleCreate: () => code().then((m) => m.ScheduleCreate),
  ScheduleDetail: () => code().then((m) => m.ScheduleDetail),
  /** Offers the days of this year and the next. */
  ScheduleFilter: preset(staffFilter, {
    // A getter works out the year when it is read, whereas a plain value would be fixed as soon as
    // this module is loaded.
    get min() {
      return `${new Date().getFullYear()}-01-01`;
    },
    get max() {
      return `${new Date().getFullYear() + 1}-12-31`;
    },
  }),
  ScheduleMgt: () => code().then((m) => m.ScheduleMgt),
};

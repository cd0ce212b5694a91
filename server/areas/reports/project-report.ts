/*
 * Works out how long each staff member worked on a project, from attendances or from jobs, and
 * what an hour or a day of theirs costs. A calculation stores its rows in `projectTimes` under the
 * source, the project and the posted span, and a listing only reads back the rows of that same
 * key. So a list stays empty until its exact span has been calculated, and shows later changes to
 * the work only after another calculation.
 */
import { differenceInMinutes } from 'date-fns/differenceInMinutes';
import { parseISO } from 'date-fns/parseISO';
import { FuncParam } from '@app/core/entity/func-param';
import { groupBy } from '@app/core/entity/group-by';
import { round, sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { SalaryType } from '@app/crm/entity/staff-attr';
import { ReportTime } from '@app/rms/entity/report-time';
import { Hours } from '@server/areas/attendance/hours';
import { attendances, prjJobs } from '@server/areas/attendance/tables';
import { prjs } from '@server/areas/projects/tables';
import { PAY_READERS } from '@server/areas/right-groups';
import { staffJobs } from '@server/areas/staff/tables';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { nameOfUser } from '@server/channel/users';
import { Page, Store } from '@server/store/store';
import { daysIn, postedSpan } from './span';
import { projectTimes } from './tables';

/** Works out a project's rows for some days, one for each staff member. */
type Times = (store: Store, prjId: number, days: Page) => Partial<ReportTime>[];

const SOURCES = { attendances: attendanceTimes, jobs: jobTimes } satisfies Record<string, Times>;
type Source = keyof typeof SOURCES;

export const projectReportActions: Area = requireRight([FuncParam.PRJ], {
  calculatePrjAttendanceTimeTotal: calculate('attendances'),
  getPrjAttendanceReportTimeList: listTimes('attendances'),
  calculatePrjJobTimeTotal: calculate('jobs'),
  getPrjJobReportTimeList: listTimes('jobs'),
});

function calculate(source: Source): Action {
  return (call) => {
    const { store } = call;
    const report = { source, ...postedReport(call) };
    // Clears what an earlier run stored for the same source, project and span; without this, a
    // second run would list everybody twice. Rows of other spans stay.
    store.delete(projectTimes, report);
    for (const row of SOURCES[source](store, report.reportOwner, daysIn(report))) {
      store.insert(projectTimes, { ...row, ...report });
    }
    return 'Update successfully';
  };
}

/** The cost of an hour or a day is somebody's pay, so it reads as 0 for who may not know that. */
function listTimes(source: Source): Action {
  return (call) => {
    const criteria = { source, ...postedReport(call) };
    const rows = call.store.find(projectTimes, criteria, { ordering: 'frName' });
    if (hasRight(call, FuncParam.SALARY_REPORT, ...PAY_READERS)) return { ReportTime: rows };
    return { ReportTime: rows.map((row) => ({ ...row, hourCost: 0, dayCost: 0 })) };
  };
}

function postedReport(call: Call) {
  // A form without a project ends here, before a calculation has deleted anything.
  const reportOwner =
    call.field('reportTime.reportOwner', prjs) || refuse('The project was not found');
  return { reportOwner, ...postedSpan(call, 'reportTime') };
}

/** Approved attendances cost what a payroll pays: hours or days, and overtime at its multiple. */
function attendanceTimes(store: Store, projectId: number, days: Page) {
  const approved = { projectId, stat: StatusParam.ATTENDANCE_APPROVED };
  return byStaff(store.find(attendances, approved, days)).map(([staffId, worked]) => {
    const { isHourly, ...staff } = staffOf(store, staffId);
    // Half an hour of overtime at a multiple of 1.5 counts as 0.75 hours. It is added for both
    // kinds of pay, so somebody paid by the month can have 2 days and 1.5 hours.
    const overtime = sumOf(worked, (day) => day.overtime * day.paidType);
    const hours = isHourly ? sumOf(worked, (day) => day.workHours) : 0;
    const workDays = isHourly ? 0 : sumOf(worked, (day) => day.workDay);
    // Minutes run from start to end, whatever part of them is paid: 09:00 to 18:30 gives 570 even
    // if `workHours` is 8.
    const mins = sumOf(worked, minutesOf);
    return { ...staff, mins, hours: round(hours + overtime, 4), days: round(workDays, 2) };
  });
}

/** A job counts once it is closed, on the day that it began. */
function jobTimes(store: Store, prjId: number, days: Page) {
  const closed = { prjId, stat: StatusParam.COMMON_FINISH };
  return byStaff(store.find(prjJobs, closed, days)).map(([staffId, done]) => {
    const mins = sumOf(done, minutesOf);
    return { ...staffOf(store, staffId), mins, hours: round(mins / 60, 2) };
  });
}

function byStaff<R extends { staffId: number }>(rows: R[]): [number, R[]][] {
  return [...groupBy(rows, ({ staffId }) => staffId)];
}

/**
 * For somebody without a row in `staffJobs`, both costs are undefined and `isHourly` is false, so
 * their attendances count as days.
 */
function staffOf(store: Store, userId: number) {
  const { salaryType, salaryHour, salaryDay } = store.first(staffJobs, { userId }) ?? {};
  return {
    frName: nameOfUser(store, userId),
    hourCost: salaryHour,
    dayCost: salaryDay,
    isHourly: salaryType === SalaryType.HOURS,
  };
}

/**
 * Gives whole minutes and drops the seconds left over.
 */
function minutesOf({ startDate, endDate }: Hours): number {
  return differenceInMinutes(parseISO(endDate), parseISO(startDate));
}

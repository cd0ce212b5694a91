import { cents, round, sumOf } from '@app/core/entity/money';
import { ReportTime } from '@app/rms/entity/report-time';

/** Both have at most two decimals, so that the rows add up to what is shown below them. */
export interface HoursAndCost {
  hours: number;
  cost: number;
}

/** The time of each staff member on a project, and the sums. */
export interface TimeSheet extends HoursAndCost {
  rows: (HoursAndCost & { name?: string })[];
}

export const EMPTY_SHEET: TimeSheet = { rows: [], hours: 0, cost: 0 };

/** The hours shown are those of being present, while the cost is for the time that is paid. */
export function attendanceSheet(times: ReportTime[]): TimeSheet {
  const rows = times.map(({ frName, mins, hours, hourCost, days, dayCost }) => ({
    name: frName,
    hours: round(mins / 60, 2),
    cost: cents(hours * hourCost + days * dayCost),
  }));
  return { rows, ...totalOf(rows) };
}

export function jobSheet(times: ReportTime[]): TimeSheet {
  const rows = times.map(({ frName, hours, hourCost }) => ({
    name: frName,
    hours: round(hours, 2),
    cost: cents(hours * hourCost),
  }));
  return { rows, ...totalOf(rows) };
}

export function totalOf(parts: HoursAndCost[]): HoursAndCost {
  const hours = sumOf(parts, (part) => part.hours);
  return { hours: round(hours, 2), cost: cents(sumOf(parts, (part) => part.cost)) };
}

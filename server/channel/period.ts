import { dayAfter } from '@server/store/days';
import { Page } from '@server/store/store';
import { Call } from './call';
import { refuse } from './refusal';

/** The longest term of a contract or of a depreciation. */
const MOST_MONTHS = 600;

/** Refuses a period whose first or last day is missing, or that ends before it starts. */
export function checkPeriod(first?: string, last?: string): void {
  if (!first || !last) refuse('Please select the start date and the end date');
  if (last < first) refuse('The end date is before the start date');
}

/** The same for a period that is gone through day by day, which must not hold up the server. */
export function checkYearAtMost(first: string, last: string): void {
  checkPeriod(first, last);
  if (last >= dayAfter(first, 366)) refuse('Please select a period of at most one year');
}

export function isMonthCount(months: number): boolean {
  return months >= 1 && months <= MOST_MONTHS;
}

export function checkMonthCount(months: number): void {
  if (!isMonthCount(months)) {
    refuse('Please enter from 1 to {{count}} months', { count: MOST_MONTHS });
  }
}

/** Each day of a period of at most a year. */
export function daysOf(first: string, last: string): string[] {
  checkYearAtMost(first, last);
  const days = [];
  for (let day = first; day <= last; day = dayAfter(day, 1)) days.push(day);
  return days;
}

/** The days and the order that a report asks for. Unlike a list, it posts the day after its last. */
export function reportPage(call: Call, table: { alias: string }): Page {
  const { frDate, toDate = '', ordering } = call.page(table);
  return { frDate, toDate: dayAfter(toDate, -1), ordering };
}

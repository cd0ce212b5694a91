import { Call } from '@server/channel/call';
import { checkPeriod } from '@server/channel/period';
import { dayAfter } from '@server/store/days';
import { Page } from '@server/store/store';

/** The days from `startDate` until before `endDate`. */
export interface Span {
  startDate: string;
  endDate: string;
}

/** The span that a form gives under these two names. Refuses one without a day in it. */
export function postedSpan(call: Call, alias: string, start = 'startDate', end = 'endDate'): Span {
  const startDate = call.field(`${alias}.${start}`, 'day');
  const endDate = call.field(`${alias}.${end}`, 'day');
  checkPeriod(startDate, dayAfter(endDate, -1));
  return { startDate, endDate };
}

/** The first and the last day of a span, as a query takes them. */
export function daysIn({ startDate, endDate }: Span): Page {
  return { frDate: startDate, toDate: dayAfter(endDate, -1) };
}

// Imported one by one, since loading the whole library slows the server's start.
import { addMonths } from 'date-fns/addMonths';
import { endOfMonth } from 'date-fns/endOfMonth';
import { format } from 'date-fns/format';
import { getISODay } from 'date-fns/getISODay';
import { parseISO } from 'date-fns/parseISO';
import { subHours } from 'date-fns/subHours';
import { today } from '@app/core/entity/today';

export { dayAfter } from '@app/core/entity/day-after';

/** The present time as the records write it. */
export function now(): string {
  return hoursAgo(0);
}

export function hoursAgo(hours: number): string {
  return format(subHours(new Date(), hours), 'yyyy-MM-dd HH:mm');
}

/** The same day so many months later, or the last of that month if it is shorter. */
export function dayAfterMonths(day: string, months: number): string {
  return format(addMonths(parseISO(day), months), 'yyyy-MM-dd');
}

/** The first day of a day's month, or of the month that comes so many later. */
export function monthStart(day: string, months = 0): string {
  return `${dayAfterMonths(day, months).slice(0, 7)}-01`;
}

/** The last day of a day's month, or of the month that comes so many later. */
export function monthEnd(day: string, months = 0): string {
  return format(endOfMonth(addMonths(parseISO(day), months)), 'yyyy-MM-dd');
}

/** From 1 for Monday to 7 for Sunday. */
export function weekdayOf(day: string): number {
  return getISODay(parseISO(day));
}

/** The day itself, or today if it is still to come. */
export function notAfterToday(day: string): string {
  return day < today() ? day : today();
}

import { refuse } from '@server/channel/refusal';

/** The hours of a whole working day for which there is no schedule. */
export const USUAL_DAY = 8;

/** When something starts and ends, each as "2026-03-02 09:00:00". */
export interface Hours {
  startDate: string;
  endDate: string;
}

export function hasTime(dateTime = ''): boolean {
  return dateTime.includes(' ');
}

/** The minutes since the day began. */
export function minuteOf(dateTime: string): number {
  return Number(dateTime.slice(11, 13)) * 60 + Number(dateTime.slice(14, 16));
}

/** The day of a start and an end. Refuses them unless they are two times of one day, in order. */
export function dayOf({ startDate = '', endDate = '' }: Partial<Hours>): string {
  if (!hasTime(startDate) || !hasTime(endDate)) refuse('Please enter the date and both times');
  const day = startDate.slice(0, 10);
  if (!endDate.startsWith(day)) refuse('The start and the end must be on the same day');
  if (minuteOf(endDate) < minuteOf(startDate)) refuse('The end time must be after the start time');
  return day;
}

// Imported one by one, since loading the whole library slows the server's start.
import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

/** The day that comes so many days later; an empty text if the first one is none. */
export function dayAfter(day: string, days: number): string {
  const later = addDays(parseISO(day), days);
  return isValid(later) ? format(later, 'yyyy-MM-dd') : '';
}

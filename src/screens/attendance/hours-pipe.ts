import { Pipe, PipeTransform } from '@angular/core';
import { getDayFromDB, getTimeWithoutSecondFromDB } from '@app/core/util/data-converter';

interface Hours {
  bizDate: string;
  startDate?: string;
  endDate?: string;
}

/** The day of a stored attendance or schedule and its two times, as their forms hold them. */
export function dayAndTimes({ bizDate, startDate, endDate }: Hours): Required<Hours> {
  return {
    bizDate: getDayFromDB(bizDate),
    startDate: getTimeWithoutSecondFromDB(startDate),
    endDate: getTimeWithoutSecondFromDB(endDate),
  };
}

/** "09:00 ~ 18:00" */
@Pipe({ name: 'hours' })
export class HoursPipe implements PipeTransform {
  transform(hours: Hours): string {
    const { startDate, endDate } = dayAndTimes(hours);
    return `${startDate} ~ ${endDate}`;
  }
}

import { Pipe, PipeTransform } from '@angular/core';
import {
  floatToMoneyText,
  getDisplayDayFromDB,
  getPhotoUrl,
  getTimeWithoutSecondFromDB,
  ServerText,
} from './data-converter';

@Pipe({ name: 'money' })
export class MoneyPipe implements PipeTransform {
  readonly transform = floatToMoneyText;
}

@Pipe({ name: 'day' })
export class DayPipe implements PipeTransform {
  readonly transform = getDisplayDayFromDB;
}

/** "28-02-2024 10:15" */
@Pipe({ name: 'dateTime' })
export class DateTimePipe implements PipeTransform {
  transform(value: ServerText): string {
    return `${getDisplayDayFromDB(value)} ${getTimeWithoutSecondFromDB(value)}`.trim();
  }
}

@Pipe({ name: 'photo' })
export class PhotoPipe implements PipeTransform {
  readonly transform = getPhotoUrl;
}

import { Pipe, PipeTransform } from '@angular/core';
import { floatToMoneyText, getDisplayDayFromDB, getPhotoUrl } from './data-converter';

@Pipe({ name: 'money' })
export class MoneyPipe implements PipeTransform {
  readonly transform = floatToMoneyText;
}

@Pipe({ name: 'day' })
export class DayPipe implements PipeTransform {
  readonly transform = getDisplayDayFromDB;
}

@Pipe({ name: 'photo' })
export class PhotoPipe implements PipeTransform {
  readonly transform = getPhotoUrl;
}

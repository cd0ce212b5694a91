import { __decorate } from 'tslib';
import { Pipe } from '@angular/core';
import {
  floatToMoneyText,
  getDisplayDayFromDB,
  getTimeWithoutSecondFromDB,
} from './data-converter';
let MoneyPipe = class MoneyPipe {
  transform = floatToMoneyText;
};
MoneyPipe = __decorate([Pipe({ name: 'money' })], MoneyPipe);
export { MoneyPipe };
let DayPipe = class DayPipe {
  transform = getDisplayDayFromDB;
};
DayPipe = __decorate([Pipe({ name: 'day' })], DayPipe);
export { DayPipe };
/** "28-02-2024 10:15" */
let DateTimePipe = class DateTimePipe {
  transform(value) {
    return `${getDisplayDayFromDB(value)} ${getTimeWithoutSecondFromDB(value)}`.trim();
  }
};
DateTimePipe = __decorate([Pipe({ name: 'dateTime' })], DateTimePipe);
export { DateTimePipe };

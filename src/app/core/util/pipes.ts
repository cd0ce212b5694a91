import { Pipe, PipeTransform } from '@angular/core';
import { priceText } from '../entity/money';
import { remarkMarkup } from '../entity/remark-markup';
import { floatToMoneyText, getDayFromDB, getDisplayDayFromDB, getPhotoUrl } from './data-converter';

@Pipe({ name: 'money' })
export class MoneyPipe implements PipeTransform {
  readonly transform = floatToMoneyText;
}

@Pipe({ name: 'price' })
export class PricePipe implements PipeTransform {
  readonly transform = priceText;
}

/** "2024-02-28" */
@Pipe({ name: 'isoDay' })
export class IsoDayPipe implements PipeTransform {
  readonly transform = getDayFromDB;
}

/** "28-02-2024" */
@Pipe({ name: 'day' })
export class DayPipe implements PipeTransform {
  readonly transform = getDisplayDayFromDB;
}

/** "5 / box", or "5" for a product without a unit. */
@Pipe({ name: 'per' })
export class PerPipe implements PipeTransform {
  transform(amount?: number | string, unit?: string) {
    return unit ? `${amount} / ${unit}` : amount;
  }
}

/** For `innerHTML`, which Angular sanitises once more. */
@Pipe({ name: 'remark' })
export class RemarkPipe implements PipeTransform {
  transform(remark?: string) {
    return remarkMarkup(remark ?? '');
  }
}

@Pipe({ name: 'photo' })
export class PhotoPipe implements PipeTransform {
  readonly transform = getPhotoUrl;
}

import { Directive } from '@angular/core';
import { cents, sumOf } from '@app/core/entity/money';
import { today } from '@app/core/entity/today';
import { getStringDateOffDays, getThisMonStartEndDate } from '@app/core/util/data-converter';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Total } from '@screens/shared/document/total-list';
import { DateRange } from '@screens/shared/list/date-filter';

/** The days as reports ask for them: `toDate` is the first day that doesn't count. */
export function reportRange(firstDay: string, lastDay: string): DateRange {
  return { frDate: firstDay, toDate: getStringDateOffDays(lastDay, -1) };
}

/** The rows of a day or a period, and their total. */
@Directive()
export abstract class ReportBase<T extends object> extends WholeListPage<T> {
  protected abstract readonly title: string;
  /** The day of a report that has no period. */
  bizDate = today();
  startDate = getThisMonStartEndDate()[0];
  /** The last day that counts. */
  endDate = today();

  /** What a row adds to the total. */
  protected abstract rowAmount(row: T): number;

  protected get range(): DateRange {
    return reportRange(this.startDate, this.endDate);
  }

  protected get total(): number {
    return cents(sumOf(this.rows ?? [], (row) => this.rowAmount(row)));
  }

  protected get totals(): Total[] {
    return [{ text: 'Total', amount: this.total }];
  }
}

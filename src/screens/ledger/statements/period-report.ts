/*
 * Gives a report a range of dates. The user's choice is kept as a code, which `datesOf` looks up
 * in `PERIODS` and turns into `currStmt`, the range that requests carry. To change the period, set
 * `currAction` first and then call `changeCurrReportData`, which derives the dates and reads the
 * report anew.
 */
import { Directive } from '@angular/core';
import { today } from '@app/core/entity/today';
import {
  getDayFromDB,
  getLastMonStartEndDate,
  getLastQuarterStartEndDate,
  getLastYearStartEndDate,
  getStringDateOffDays,
  getThisMonStartEndDate,
  getThisQuarterStartEndDate,
  getThisYearStartEndDate,
  Period,
} from '@app/core/util/data-converter';
import { ReportPage } from './report-page';

/**
 * `days` is a function, so the dates are worked out at each choice and not once when the module
 * loads. The codes must differ, since `datesOf` takes the first match.
 */
export const PERIODS = [
  { code: 1, text: 'Last 30 Days', days: () => lastDays(30) },
  { code: 2, text: 'Last 60 Days', days: () => lastDays(60) },
  { code: 3, text: 'Last 90 Days', days: () => lastDays(90) },
  { code: 4, text: 'This Month', days: getThisMonStartEndDate },
  { code: 5, text: 'This Quarter', days: getThisQuarterStartEndDate },
  { code: 6, text: 'This Year', days: getThisYearStartEndDate },
  { code: 7, text: 'Last Month', days: getLastMonStartEndDate },
  { code: 8, text: 'Last Quarter', days: getLastQuarterStartEndDate },
  { code: 9, text: 'Last Year', days: getLastYearStartEndDate },
];

/** A report over one of the `PERIODS`, which its `period-select` chooses. */
@Directive()
export abstract class PeriodReport<T extends object> extends ReportPage<T> {
  /** The code of the chosen period. */
  currAction = PERIODS[0].code;
  /**
   * Must stay below `currAction`, since fields are initialised in order.
   */
  protected currStmt = datesOf(this.currAction);

  changeCurrReportData(): Promise<void> {
    this.currStmt = datesOf(this.currAction);
    return this.generateReportData();
  }

  /** The period as a PDF's address has it. */
  protected get reportDateList(): string {
    // `toDate` ends in a time, so only its day is taken: first day, underscore, last day.
    return `${this.currStmt.frDate}_${getDayFromDB(this.currStmt.toDate)}`;
  }
}

/**
 * Makes a range include its last day, up to the last second.
 */
export function endOfDay(day: string): string {
  return `${day} 23:59:59`;
}

function datesOf(period: number): { frDate: string; toDate: string } {
  // The `!` relies on a code from `PERIODS`; any other would throw here.
  const [first, last] = PERIODS.find(({ code }) => code === period)!.days();
  return { frDate: first, toDate: endOfDay(last) };
}

function lastDays(count: number): Period {
  return [getStringDateOffDays(today(), count), today()];
}

import { Directive } from '@angular/core';
import { cents, sumOf } from '@app/core/entity/money';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { getStringDateOffDays, getThisMonStartEndDate } from '@app/core/util/data-converter';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Total } from '@screens/shared/document/total-list';
import { DateRange } from '@screens/shared/list/date-filter';

export interface SummaryRow<T> {
  /** The first of the records that the row adds up. */
  record: T;
  name?: string;
  /** Stands below the name. */
  detail?: string;
  /** In the company's currency. */
  amount: number;
}

/** The field of a query that names the company itself: it issues sales, and receives purchases. */
export type OwnSide = 'frId' | 'toId';

/** Asks for the records of some days, and adds them up in rows. */
@Directive()
export abstract class SummaryReport<T> extends WholeListPage<SummaryRow<T>> {
  protected abstract readonly title: string;
  startDate = '';
  /** The last day that counts. */
  endDate = '';

  protected abstract read(): Reply<T[]>;
  protected abstract processReportData(records: T[]): SummaryRow<T>[];
  /** Without it the rows can't be tapped. */
  gotoReportDetail?(record: T): unknown;

  override ionViewWillEnter(): void {
    const shown = [this.startDate, this.endDate].join();
    this.initViewData();
    if (shown !== [this.startDate, this.endDate].join()) this.loader.clear();
    super.ionViewWillEnter();
  }

  /** Sets the days with which every visit begins. */
  protected initViewData(): void {
    [this.startDate, this.endDate] = getThisMonStartEndDate();
  }

  protected async fetch(): Reply<SummaryRow<T>[]> {
    return success(this.processReportData(await dataOf(this.read())));
  }

  /** The days as reports ask for them: `toDate` is the first day that doesn't count. */
  protected get range(): DateRange {
    return { frDate: this.startDate, toDate: getStringDateOffDays(this.endDate, -1) };
  }

  protected get owner(): number {
    return this.shareDataService.userSession.owner;
  }

  protected get totals(): Total[] {
    const { rows } = this;
    return rows ? [{ text: 'Total', amount: cents(sumOf(rows, ({ amount }) => amount)) }] : [];
  }
}

/** The records that share a key, the groups in the order in which their keys first occur. */
export function groupsOf<T>(records: T[], keyOf: (record: T) => unknown): T[][] {
  const groups = new Map<unknown, T[]>();
  for (const record of records) {
    const group = groups.get(keyOf(record));
    if (group) group.push(record);
    else groups.set(keyOf(record), [record]);
  }
  return [...groups.values()];
}

import { Directive } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { getThisMonStartEndDate } from '@app/core/util/data-converter';
import { ReportBase } from '../report-base';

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
export abstract class SummaryReportBase<T> extends ReportBase<SummaryRow<T>> {
  protected abstract getCurrReportDateList(): Reply<T[]>;
  protected abstract processReportData(records: T[]): SummaryRow<T>[];
  /** Without it the rows can't be tapped. */
  gotoReportDetail?(record: T): unknown;

  override ionViewWillEnter(): void {
    const shown = [this.startDate, this.endDate].join();
    this.initViewData();
    if (shown !== [this.startDate, this.endDate].join()) this.loader.clear();
    super.ionViewWillEnter();
  }

  /** Sets the period with which every visit begins. */
  protected initViewData(): void {
    [this.startDate, this.endDate] = getThisMonStartEndDate();
  }

  protected fetch(): Reply<SummaryRow<T>[]> {
    return mapReply(this.getCurrReportDateList(), (records) => this.processReportData(records));
  }

  protected rowAmount({ amount }: SummaryRow<T>): number {
    return amount;
  }

  protected get owner(): number {
    return this.shareDataService.userSession.owner;
  }
}

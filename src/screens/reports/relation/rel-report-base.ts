import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, mapReply, Reply } from '@app/core/entity/result';
import { today } from '@app/core/entity/today';
import { LanguageService } from '@app/core/service/language-service';
import { getStringDateOffDays, getThisMonStartEndDate } from '@app/core/util/data-converter';
import { LookupService } from '@app/erp/service/lookup-service';
import { ReportService } from '@app/rms/service/report-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { preload } from '@screens/base/loading/loader';

/** What is calculated: the days from `startDate` until before `endDate`. */
export interface Span {
  startDate: string;
  endDate: string;
}

/** What is listed: the same days under other names. */
export interface ListedDays {
  frDate: string;
  toDate: string;
}

/**
 * A report on what related companies sold, which the server first calculates and then lists.
 * A daily report calculates whenever it gets a day; a stage report only when the user says so.
 */
@Directive()
export abstract class RelReportBase<T extends object> extends WholeListPage<T> {
  protected readonly reportService = inject(ReportService);
  private readonly lookupService = inject(LookupService);
  private readonly language = inject(LanguageService);
  private readonly withOwner = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.REL_REPORT_WITH_OWMER,
  );
  /** The calculation that has to succeed before the rows are listed. */
  private dueCalculation?: Span;

  abstract readonly title: string;
  /** Whether it covers `startDate` to `endDate`, and not the one `bizDate`. */
  readonly isStage: boolean = false;
  bizDate = today();
  startDate = getThisMonStartEndDate()[0];
  endDate = today();
  /** The chosen relation; 0 for all of them. */
  currEntId = 0;
  readonly relSupplierList = preload(() => this.initRelationData());

  protected abstract calculate(span: Span): Reply;
  protected abstract list(days: ListedDays): Reply<T[]>;

  override refresh(): Promise<void> {
    return this.isStage ? this.load() : this.calculateCurrReport();
  }

  calculateCurrReport(): Promise<void> {
    this.dueCalculation = this.span;
    return this.load();
  }

  async changeCurrReportDate(): Promise<void> {
    this.dueCalculation = undefined;
    if (this.isStage) this.loader.clear();
    else await this.calculateCurrReport();
  }

  changeCurrRelData(): Promise<void> {
    return this.load();
  }

  protected async fetch(): Reply<T[]> {
    const { span, dueCalculation } = this;
    if (dueCalculation) await dataOf(this.calculate(dueCalculation));
    // Meanwhile the user may have asked for another one.
    if (this.dueCalculation === dueCalculation) this.dueCalculation = undefined;
    return this.list({ frDate: span.startDate, toDate: span.endDate });
  }

  private get span(): Span {
    const [startDate, lastDay] = this.isStage
      ? [this.startDate, this.endDate]
      : [this.bizDate, this.bizDate];
    return { startDate, endDate: getStringDateOffDays(lastDay, -1) };
  }

  private initRelationData() {
    const name = this.withOwner ? 'S_K_DATA_RELENT_WITH_OWNER_LIST' : 'S_K_DATA_RELENT_LIST';
    const all = { entId: 0, name: this.language.text('Relations') };
    return mapReply(this.lookupService.get(name), (relations) => [all, ...relations]);
  }
}

import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, mapReply, Reply } from '@app/core/entity/result';
import { LanguageService } from '@app/core/service/language-service';
import { LookupService } from '@app/erp/service/lookup-service';
import { ReportService } from '@app/rms/service/report-service';
import { preload } from '@screens/base/loading/loader';
import { DateRange } from '@screens/shared/list/date-filter';
import { ReportBase, reportRange } from '../report-base';

/** What is calculated: the days from `startDate` until before `endDate`. */
export interface Span {
  startDate: string;
  endDate: string;
}

/**
 * A report on what related companies sold, which the server first calculates and then lists.
 * A daily report calculates whenever it gets a day; a stage report only when the user says so.
 */
@Directive()
export abstract class RelReportBase<T extends object> extends ReportBase<T> {
  protected readonly reportService = inject(ReportService);
  private readonly lookupService = inject(LookupService);
  private readonly language = inject(LanguageService);
  private readonly withOwner = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.REL_REPORT_WITH_OWMER,
  );
  /** The latest calculation that was asked for, and the latest that has succeeded. */
  private readonly calculation = { asked: 0, done: 0 };

  /** Whether it covers `startDate` to `endDate`, and not the one `bizDate`. */
  readonly isStage: boolean = false;
  /** The chosen relation; 0 for all of them. */
  currEntId = 0;
  readonly relSupplierList = preload(() => this.initRelationData());

  protected abstract calculate(span: Span): Reply;
  protected abstract list(range: DateRange): Reply<T[]>;

  override refresh(): Promise<void> {
    return this.isStage ? this.load() : this.calculateCurrReport();
  }

  calculateCurrReport(): Promise<void> {
    this.calculation.asked++;
    return this.load();
  }

  /** For the day alone: a changed period waits for "Calculate". */
  changeCurrReportDate(): Promise<void> {
    return this.calculateCurrReport();
  }

  changeCurrRelData(): Promise<void> {
    return this.load();
  }

  /** A calculation that failed or was overtaken is made again before anything is listed. */
  protected async fetch(): Reply<T[]> {
    const { range, calculation } = this;
    const { asked, done } = calculation;
    if (done < asked) {
      await dataOf(this.calculate({ startDate: range.frDate, endDate: range.toDate }));
      calculation.done = asked;
    }
    return this.list(range);
  }

  protected override get range(): DateRange {
    return this.isStage ? super.range : reportRange(this.bizDate, this.bizDate);
  }

  private initRelationData() {
    const name = this.withOwner ? 'S_K_DATA_RELENT_WITH_OWNER_LIST' : 'S_K_DATA_RELENT_LIST';
    const all = { entId: 0, name: this.language.text('Relations') };
    return mapReply(this.lookupService.get(name), (relations) => [all, ...relations]);
  }
}

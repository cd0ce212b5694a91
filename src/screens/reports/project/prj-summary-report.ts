import { Component, inject } from '@angular/core';
import { dataOf, mapReply, Reply } from '@app/core/entity/result';
import { today } from '@app/core/entity/today';
import { getStringDateOffDays, getThisMonStartEndDate } from '@app/core/util/data-converter';
import { LookupService } from '@app/erp/service/lookup-service';
import { PrjService } from '@app/pms/service/prj-service';
import { ReportTime } from '@app/rms/entity/report-time';
import { PrjReportService } from '@app/rms/service/prj-report-service';
import { Loader, preload } from '@screens/base/loading/loader';
import { SessionPage } from '@screens/base/page/session-page';
import { FormChoice } from '@screens/shared/form/form-choice';
import { DetailNote } from '@screens/shared/page/detail-note';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { ReportDate } from '@screens/shared/report/report-date';
import { FigureLine } from '../figure-line';
import {
  attendanceSheet,
  EMPTY_SHEET,
  HoursAndCost,
  jobSheet,
  TimeSheet,
  totalOf,
} from './time-sheet';

/** The hours and the cost of one project's attendances and jobs in a period. */
@Component({
  selector: 'prj-summary-report',
  imports: [kit, DetailNote, FigureLine, FooterBar, FormChoice, ReportDate],
  templateUrl: './prj-summary-report.html',
})
export class PrjSummaryReport extends SessionPage {
  private readonly prjService = inject(PrjService);
  private readonly prjReportService = inject(PrjReportService);
  private readonly lookupService = inject(LookupService);

  /** The chosen project; 0 for none. */
  prjId = 0;
  startDate = getThisMonStartEndDate()[0];
  endDate = today();
  protected readonly prjList = preload(() => this.lookupService.getActiveProjects());
  protected readonly currPrj = new Loader(() =>
    this.prjService.getPrjByAttr({ prjId: this.prjId }),
  );
  protected readonly blocks = [
    {
      title: 'Attendances',
      open: (sheet: TimeSheet) => this.navigation.modal('PrjAttendanceReport', { sheet }),
      loader: new Loader(() => this.calculateCurrPrjAttendanceCost(this.query)),
    },
    {
      title: 'Jobs',
      open: (sheet: TimeSheet) => this.navigation.modal('PrjJobReport', { sheet }),
      loader: new Loader(() => this.calculateCurrPrjJobCost(this.query)),
    },
  ];

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    if (this.prjId) void this.currPrj.load();
  }

  changeCurrPrjData(): Promise<void> {
    this.clearFigures();
    this.currPrj.clear();
    return this.currPrj.load();
  }

  async calculateCurrReport(): Promise<void> {
    this.clearFigures();
    if (this.prjId) await Promise.all(this.blocks.map(({ loader }) => loader.load()));
  }

  /** The figures of one project or period must not pass for those of another. */
  protected clearFigures(): void {
    for (const { loader } of this.blocks) loader.clear();
  }

  protected sheetOf(loader: Loader<TimeSheet>): TimeSheet {
    return loader.value ?? EMPTY_SHEET;
  }

  /** Undefined while a block has failed, since half a total would mislead. */
  protected get total(): HoursAndCost | undefined {
    if (this.blocks.some(({ loader }) => loader.error)) return undefined;
    return totalOf(this.blocks.map(({ loader }) => this.sheetOf(loader)));
  }

  private get query(): Partial<ReportTime> {
    const { prjId: reportOwner, startDate, endDate } = this;
    return { reportOwner, startDate, endDate: getStringDateOffDays(endDate, -1) };
  }

  private async calculateCurrPrjAttendanceCost(query: Partial<ReportTime>): Reply<TimeSheet> {
    await this.awaitCalculation(this.prjReportService.calculatePrjAttendanceTimeTotal(query));
    return mapReply(this.prjReportService.getPrjAttendanceReportTimeList(query), attendanceSheet);
  }

  private async calculateCurrPrjJobCost(query: Partial<ReportTime>): Reply<TimeSheet> {
    await this.awaitCalculation(this.prjReportService.calculatePrjJobTimeTotal(query));
    return mapReply(this.prjReportService.getPrjJobReportTimeList(query), jobSheet);
  }

  /** Shows the message of a success. A refusal fails the block's load. */
  private async awaitCalculation(reply: Reply): Promise<void> {
    await dataOf(reply);
    const { message } = await reply;
    if (message) void this.dialogs.showSuccess(message);
  }
}

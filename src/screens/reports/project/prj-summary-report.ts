/*
 * Calculates what a project's attendances and jobs cost in a period, in two blocks that load, fail
 * and can be retried independently. `calculateCurrReport` stores the request in `query`, empties
 * both blocks and starts their loaders. Each loader has the server calculate, then fetches the
 * resulting rows as a `TimeSheet`, which feeds the total and the detail lists. Changing the
 * project empties the blocks until the next calculation.
 */
import { Component, inject } from '@angular/core';
import { dataOf, mapReply, Reply } from '@app/core/entity/result';
import { today } from '@app/core/entity/today';
import { getThisMonStartEndDate } from '@app/core/util/data-converter';
import { LookupService } from '@app/erp/service/lookup-service';
import { PrjService } from '@app/pms/service/prj-service';
import { ReportTime } from '@app/rms/entity/report-time';
import { PrjReportService } from '@app/rms/service/prj-report-service';
import { Loader, preload } from '@screens/base/loading/loader';
import { SessionPage } from '@screens/base/page/session-page';
import { FormChoice } from '@screens/shared/form/form-choice';
import { DetailNote } from '@screens/shared/page/detail-note';
import { reportRange } from '../report-base';
import { reportKit } from '../report-kit';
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
  imports: [reportKit, DetailNote, FormChoice],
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
  /** What "Calculate" last asked for, so that a block that is tried again matches the other. */
  private query: Partial<ReportTime> = {};
  protected readonly prjList = preload(() => this.lookupService.getActiveProjects());
  /**
   * Reads `prjId` when it loads, not when it is created, so set the id before calling `load`.
   */
  protected readonly currPrj = new Loader(() =>
    this.prjService.getPrjByAttr({ prjId: this.prjId }),
  );
  protected readonly blocks = [
    {
      title: 'Attendances',
      // The loaded sheet itself is handed on, so the list shows the same figures as the block
      // without another request.
      open: (sheet: TimeSheet) => this.gotoReportAttendanceDetail(sheet),
      loader: new Loader(() => this.calculateCurrPrjAttendanceCost(this.query)),
    },
    {
      title: 'Jobs',
      open: (sheet: TimeSheet) => this.gotoReportJobDetail(sheet),
      loader: new Loader(() => this.calculateCurrPrjJobCost(this.query)),
    },
  ];

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    // On entering, only the project is fetched again. The figures stay as they were.
    if (this.prjId) void this.currPrj.load();
  }

  changeCurrPrjData(): Promise<void> {
    // Clearing comes before the request, so that the former project's data isn't on show while the
    // new one loads.
    this.clearFigures();
    this.currPrj.clear();
    return this.currPrj.load();
  }

  async calculateCurrReport(): Promise<void> {
    const { frDate, toDate } = reportRange(this.startDate, this.endDate);
    // Must be set before the loaders start, since they read it. Dates edited later don't affect it
    // until the next calculation.
    this.query = { reportOwner: this.prjId, startDate: frDate, endDate: toDate };
    this.clearFigures();
    // Without a project it stops at the cleared blocks. Otherwise both load at the same time.
    if (this.prjId) await Promise.all(this.blocks.map(({ loader }) => loader.load()));
  }

  gotoReportAttendanceDetail(attendanceReportTime: TimeSheet) {
    return this.navigation.modal('PrjAttendanceReport', { attendanceReportTime });
  }

  gotoReportJobDetail(jobReportTime: TimeSheet) {
    return this.navigation.modal('PrjJobReport', { jobReportTime });
  }

  /** The figures of one project or period must not pass for those of another. */
  private clearFigures(): void {
    for (const { loader } of this.blocks) loader.clear();
  }

  protected sheetOf(loader: Loader<TimeSheet>): TimeSheet {
    // A block that has no sheet yet counts as zero hours and zero cost.
    return loader.value ?? EMPTY_SHEET;
  }

  /** Undefined while a block has failed, since half a total would mislead. */
  protected get total(): HoursAndCost | undefined {
    if (this.blocks.some(({ loader }) => loader.error)) return undefined;
    // Adds the rounded sums of the blocks: 8 and 3.5 hours make 11.5, and 100.00 and 70.00 make
    // 170.00.
    return totalOf(this.blocks.map(({ loader }) => this.sheetOf(loader)));
  }

  private async calculateCurrPrjAttendanceCost(query: Partial<ReportTime>): Reply<TimeSheet> {
    // The list is requested only once the calculation has succeeded, and with the same query. Side
    // by side, the rows could be read before they are calculated.
    await this.awaitCalculation(this.prjReportService.calculatePrjAttendanceTimeTotal(query));
    return mapReply(this.prjReportService.getPrjAttendanceReportTimeList(query), attendanceSheet);
  }

  private async calculateCurrPrjJobCost(query: Partial<ReportTime>): Reply<TimeSheet> {
    await this.awaitCalculation(this.prjReportService.calculatePrjJobTimeTotal(query));
    // The same two steps as for attendances, but `jobSheet` takes the cost from hours alone,
    // without days.
    return mapReply(this.prjReportService.getPrjJobReportTimeList(query), jobSheet);
  }

  /** Shows the message of a success. A refusal fails the block's load. */
  private async awaitCalculation(reply: Reply): Promise<void> {
    // Throws on a refusal, so the line after it is reached only on success. Awaiting the same
    // promise twice sends no second request.
    await dataOf(reply);
    const { message } = await reply;
    if (message) void this.dialogs.showSuccess(message);
  }
}

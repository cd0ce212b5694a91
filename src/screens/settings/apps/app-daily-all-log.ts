/*
 * Shows the usage log of one day, at first today's, and can have it calculated anew. The chosen
 * day is kept in `bizDate`, which both the reading and the calculation use. So a new day has to be
 * stored there before anything is loaded.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { ReportLog } from '@app/rms/entity/report-log';
import { ReportLogService } from '@app/rms/service/report-log-service';
import { DetailPage } from '@screens/base/page/detail-page';
import { FormText } from '@screens/shared/form/form-text';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';

/** How much the system was used on one day. */
@Component({
  selector: 'app-daily-all-log',
  imports: [kit, DetailLine, FormText],
  templateUrl: './app-daily-all-log.html',
})
export class AppDailyAllLog extends DetailPage<ReportLog> {
  private readonly reportLogService = inject(ReportLogService);
  protected bizDate = today();

  /** The date field gives an empty text while a day is being typed. */
  async changeDay(day: string): Promise<void> {
    if (!day) return;
    this.bizDate = day;
    // Drops the former day's log before the new one is asked for.
    this.loader.clear();
    await this.load();
  }

  /**
   * Has the chosen day calculated, then loads the log to show the result.
   */
  calcaluteAppDailyAllLog(): Promise<void> {
    return this.changeAndLoad(
      this.reportLogService.checkingAllDayAuditLog({ logDate: this.bizDate }),
    );
  }

  protected read(): Reply<ReportLog> {
    const { owner } = this.shareDataService.userSession;
    const log = this.reportLogService.getReportLogByAttr({
      owner,
      reportOwner: owner,
      type: TypeParam.REPORTLOG_T_ALL_DAY,
      startDate: this.bizDate,
    });
    // A day without a log gives an empty `ReportLog`, so the page has a record to show.
    return mapReply(log, (found) => found ?? new ReportLog());
  }
}

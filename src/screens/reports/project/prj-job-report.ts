/*
 * Shows a job sheet handed over by the project report, in the same template as the attendances.
 */
import { Component } from '@angular/core';
import { Needed } from '@screens/base/navigation/params';
import { SessionPage } from '@screens/base/page/session-page';
import { reportKit } from '../report-kit';
import { TimeSheet } from './time-sheet';

/** The rows behind the jobs of the project report. */
@Component({
  selector: 'prj-job-report',
  imports: [reportKit],
  templateUrl: './prj-time-list.html',
})
export class PrjJobReport extends SessionPage {
  protected readonly title = 'Jobs';
  /**
   * Has to match the key that `gotoReportJobDetail` passes to the modal.
   */
  jobReportTime!: Needed<TimeSheet>;

  protected get sheet(): TimeSheet {
    return this.jobReportTime;
  }
}

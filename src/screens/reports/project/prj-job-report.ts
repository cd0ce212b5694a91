import { Component } from '@angular/core';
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
  jobReportTime!: TimeSheet;

  protected get sheet(): TimeSheet {
    return this.jobReportTime;
  }
}

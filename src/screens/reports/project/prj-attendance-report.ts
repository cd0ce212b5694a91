/*
 * Shows an attendance sheet that the caller has already loaded, and requests nothing itself.
 */
import { Component } from '@angular/core';
import { Needed } from '@screens/base/navigation/params';
import { SessionPage } from '@screens/base/page/session-page';
import { reportKit } from '../report-kit';
import { TimeSheet } from './time-sheet';

/** The rows behind the attendances of the project report. */
@Component({
  selector: 'prj-attendance-report',
  imports: [reportKit],
  templateUrl: './prj-time-list.html',
})
export class PrjAttendanceReport extends SessionPage {
  protected readonly title = 'Attendances';
  /**
   * The project report passes the sheet under this very name, so rename both together.
   */
  attendanceReportTime!: Needed<TimeSheet>;

  /**
   * Gives the template, shared with the jobs, one name to read.
   */
  protected get sheet(): TimeSheet {
    return this.attendanceReportTime;
  }
}

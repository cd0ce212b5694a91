import { Component } from '@angular/core';
import { SessionPage } from '@screens/base/page/session-page';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { FigureLine } from '../figure-line';
import { TimeSheet } from './time-sheet';

/** The rows behind the attendances of the project report. */
@Component({
  selector: 'prj-attendance-report',
  imports: [kit, FigureLine, FooterBar],
  templateUrl: './prj-time-list.html',
})
export class PrjAttendanceReport extends SessionPage {
  protected readonly title = 'Attendances';
  sheet!: TimeSheet;
}

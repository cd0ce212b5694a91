/*
 * Shows the payrolls of the days that were handed over, with a button that opens them as one PDF.
 * Fetching and rows come from `SalaryReportBase`, and the button works on the rows already loaded.
 * So the PDF covers the payrolls on screen, without a second query.
 */
import { Component, inject } from '@angular/core';
import { downloadOutline } from 'ionicons/icons';
import { FileOpener } from '@app/core/device/file-opener';
import { commaList } from '@app/core/util/fields';
import { PrintService } from '@app/erp/service/print-service';
import { reportKit } from '../report-kit';
import { SalaryReportBase } from './salary-report-base';
import { SummaryList } from './summary-list';

/** The payrolls of one month, which are printed as one list. */
@Component({
  selector: 'salary-monthly-detail',
  imports: [reportKit, SummaryList],
  template: `
    <screen-page [heading]="title">
      <icon-button
        end
        [icon]="icons.downloadOutline"
        label="Download"
        (click)="gotoPrintPayroll()"
      />
      <summary-list [screen]="this" />
    </screen-page>
  `,
})
export class SalaryMonthlyDetail extends SalaryReportBase {
  private readonly fileOpener = inject(FileOpener);
  private readonly printService = inject(PrintService);
  protected readonly title = 'Salary Summary';
  protected readonly icons = { downloadOutline };

  /**
   * The inherited method would put this month's days in place of the parameters on every visit.
   */
  protected override initViewData(): void {
    // Its days are the parameters that it was opened with.
  }

  async gotoPrintPayroll(): Promise<void> {
    // Before the first load `rows` may be undefined, which counts as no payrolls.
    const payrollIdList = commaList((this.rows ?? []).map(({ record }) => record.payrollId));
    if (!payrollIdList) return;
    const address = this.printService.getPayrollListData(payrollIdList);
    await this.run(this.fileOpener.open(address, 'payroll_list.pdf'));
  }
}

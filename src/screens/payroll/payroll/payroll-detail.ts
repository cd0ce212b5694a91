/*
 * Loads one payroll by its id for a detail page and offers it as a PDF. Entering the page leads to
 * the base class's own enter step, for which `read` supplies the record. The print action doesn't
 * use the loaded record: it asks the print service with the id alone.
 */
import { Component, inject } from '@angular/core';
import { downloadOutline } from 'ionicons/icons';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Payroll } from '@app/crm/entity/payroll';
import { PayrollService } from '@app/crm/service/payroll-service';
import { PrintService } from '@app/erp/service/print-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DetailLine } from '@screens/shared/page/detail-line';
import { DetailNote } from '@screens/shared/page/detail-note';
import { kit } from '@screens/shared/page/kit';
import { withMonth } from '../monthly-form';
import { PayrollLines } from './payroll-lines';

@Component({
  selector: 'payroll-detail',
  templateUrl: './payroll-detail.html',
  imports: [ApprovalBar, DetailLine, DetailNote, DocumentHead, kit, PayrollLines],
})
export class PayrollDetail extends DetailPage<Payroll> {
  private readonly payrollService = inject(PayrollService);
  private readonly printService = inject(PrintService);

  payrollId: Needed<Id>;
  protected readonly icons = { downloadOutline };
  /**
   * A template sees only members of its class, so the imported constants are repeated as fields.
   */
  protected readonly AUDITREL_T_PAYROLL = TypeParam.AUDITREL_T_PAYROLL;
  protected readonly COMMON_ACTIVE = StatusParam.COMMON_ACTIVE;

  override ionViewWillEnter(): void {
    // Without an id there is nothing to read, so the page closes and the base class's enter step
    // is skipped.
    if (this.payrollId) super.ionViewWillEnter();
    else void this.close();
  }

  protected read(): Reply<Payroll> {
    // The payroll form applies `withMonth` to its record too, so both screens show the same shape.
    return mapReply(this.payrollService.getPayrollById(this.payrollId), withMonth);
  }

  gotoPrintPayroll(): Promise<void> {
    const { payrollId } = this;
    return this.openPdf(this.printService.getPayrollData({ payrollId }), 'payroll_detail.pdf');
  }
}

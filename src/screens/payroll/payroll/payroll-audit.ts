/*
 * Lets an approver approve or reject one payroll with a remark, in the popup template that
 * approvals share. `prepare` gives the base class a payroll to work on, and `approve` and `reject`
 * send the one they are handed, together with `auditId`, to the payroll service.
 */
import { Component, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Payroll } from '@app/crm/entity/payroll';
import { PayrollService } from '@app/crm/service/payroll-service';
import { Needed } from '@screens/base/navigation/params';
import { AuditPopup } from '@screens/shared/approval/audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'payroll-audit',
  templateUrl: '../../shared/approval/audit-popup.html',
  imports: [formKit, kit],
})
export class PayrollAudit extends AuditPopup<Payroll> {
  private readonly payrollService = inject(PayrollService);

  auditPayroll!: Needed<Payroll>;

  /** A copy, since the detail goes on showing the record's own remark. */
  protected prepare(): Reply<Payroll> {
    // The spread is shallow: `rmk` can be typed over freely, but nested objects are still shared
    // with the payroll passed in.
    return answer({ ...this.auditPayroll, rmk: '' });
  }

  protected approve(payroll: Payroll): Reply {
    return this.payrollService.approvePayroll(payroll, this.auditId);
  }

  protected reject(payroll: Payroll): Reply {
    return this.payrollService.rejectPayroll(payroll, this.auditId);
  }
}

/*
 * Fills the shared audit popup for leave requests. The base popup supplies the template and
 * auditId, and this class supplies the figures, the record to edit and the two service calls. What
 * the approver changes in the record goes to the server with the decision.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Leve } from '@app/crm/entity/leve';
import { LeveService } from '@app/crm/service/leve-service';
import { Needed } from '@screens/base/navigation/params';
import { AuditPopup, Figure } from '@screens/shared/approval/audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** Approves or rejects a leave request, with the days that the server has counted for it. */
@Component({
  selector: 'leave-audit',
  imports: [formKit, kit],
  templateUrl: '../shared/approval/audit-popup.html',
})
export class LeaveAudit extends AuditPopup<Leve> {
  private readonly leveService = inject(LeveService);

  leveId: Needed<Id>;
  protected override readonly figures: Figure<Leve>[] = [
    { label: 'Leave Days', name: 'days' },
    { label: 'Paid Days', name: 'paidDays' },
    { label: 'Unpaid Days', name: 'notPaidDays' },
  ];

  protected prepare(): Reply<Leve> {
    const counted = this.leveService.getLeveWithLeveDaysById(this.leveId);
    // The request's own remark is blanked in the copy, so that the approver starts with an empty
    // one. The applicant's text must not turn up as the approver's.
    return mapReply(counted, (leve) => ({ ...leve, rmk: '' }));
  }

  protected approve(leve: Leve): Reply {
    return this.leveService.approveLeve(leve, this.auditId);
  }

  protected reject(leve: Leve): Reply {
    return this.leveService.rejectLeve(leve, this.auditId);
  }
}

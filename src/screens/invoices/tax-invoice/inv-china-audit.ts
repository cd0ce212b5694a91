/*
 * Sends the decision on a tax invoice to the matching call of transAuditService. RemarkAuditPopup
 * supplies the service and the rest of the popup, and the template is shared with other approvals.
 */
import { Component } from '@angular/core';
import { Audit } from '@app/crm/entity/audit';
import { RemarkAuditPopup } from '@screens/shared/approval/remark-audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** Approves or rejects a tax invoice. */
@Component({
  selector: 'inv-china-audit',
  templateUrl: '../../shared/approval/audit-popup.html',
  imports: [formKit, kit],
})
export class InvChinaAudit extends RemarkAuditPopup {
  protected approve(audit: Audit) {
    return this.transAuditService.approveInvChinaAudit(audit);
  }

  protected reject(audit: Audit) {
    return this.transAuditService.rejectInvChinaAudit(audit);
  }
}

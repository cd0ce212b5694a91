/*
 * Fills in the two decisions that the shared remark popup leaves open for an order. Each method
 * returns the service's reply without awaiting it, so the outcome or the failure reaches the
 * caller.
 */
import { Component } from '@angular/core';
import { Audit } from '@app/crm/entity/audit';
import { RemarkAuditPopup } from '@screens/shared/approval/remark-audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** Approves or rejects an order. */
@Component({
  selector: 'order-audit',
  templateUrl: '../../shared/approval/audit-popup.html',
  imports: [formKit, kit],
})
export class OrderAudit extends RemarkAuditPopup {
  protected approve(audit: Audit) {
    return this.transAuditService.approveProdTransAudit(audit);
  }

  protected reject(audit: Audit) {
    return this.transAuditService.rejectProdTransAudit(audit);
  }
}

import { Component } from '@angular/core';
import { Audit } from '@app/crm/entity/audit';
import { auditKit, AuditPopup } from '@screens/shared/approval/audit-popup';

/** Approves or rejects an order. */
@Component({
  selector: 'order-audit',
  templateUrl: '../../shared/approval/audit-popup.html',
  imports: [auditKit],
})
export class OrderAudit extends AuditPopup {
  protected approve(audit: Audit) {
    return this.transAuditService.approveProdTransAudit(audit);
  }

  protected reject(audit: Audit) {
    return this.transAuditService.rejectProdTransAudit(audit);
  }
}

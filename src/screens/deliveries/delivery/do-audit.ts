/*
 * Plugs the product transfer calls of transAuditService into the shared remark popup, whose
 * template it reuses. Both methods return the service's reply as it comes, so what follows a
 * decision is left to the caller.
 */
import { Component } from '@angular/core';
import { Audit } from '@app/crm/entity/audit';
import { RemarkAuditPopup } from '@screens/shared/approval/remark-audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** Approves or rejects a delivery order or a goods receipt. */
@Component({
  selector: 'do-audit',
  templateUrl: '../../shared/approval/audit-popup.html',
  imports: [formKit, kit],
})
export class DOAudit extends RemarkAuditPopup {
  protected approve(audit: Audit) {
    return this.transAuditService.approveProdTransfAudit(audit);
  }

  protected reject(audit: Audit) {
    return this.transAuditService.rejectProdTransfAudit(audit);
  }
}

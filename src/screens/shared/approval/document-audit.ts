/*
 * Approves or rejects by calling the `TransAuditService` method whose name is held in `approval`
 * or `rejection`, so one popup serves many kinds of document. Both names must be set before a
 * decision is sent.
 */
import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Audit } from '@app/crm/entity/audit';
import { TransAuditService } from '@app/oms/service/trans-audit-service';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { RemarkAuditPopup } from './remark-audit-popup';

/**
 * Narrows the names to methods beginning with `approve` or `reject`, so a misspelt one fails to
 * compile.
 */
type Operation = Extract<keyof TransAuditService, `approve${string}` | `reject${string}`>;

/** Approves or rejects a document by the two operations that the screen's name presets. */
@Component({
  selector: 'document-audit',
  templateUrl: './audit-popup.html',
  imports: [formKit, kit],
})
export class DocumentAudit extends RemarkAuditPopup {
  approval!: Operation;
  rejection!: Operation;

  protected approve(audit: Audit): Reply {
    return this.transAuditService[this.approval](audit);
  }

  protected reject(audit: Audit): Reply {
    return this.transAuditService[this.rejection](audit);
  }
}

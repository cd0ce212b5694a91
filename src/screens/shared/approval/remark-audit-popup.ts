import { Directive } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Audit } from '@app/crm/entity/audit';
import { AuditPopup } from './audit-popup';

/** A decision that takes only a remark. Its template is `audit-popup.html`. */
@Directive()
export abstract class RemarkAuditPopup extends AuditPopup {
  protected prepare(step: Audit): Reply<Audit> {
    return answer({ ...step, rmk: '' });
  }
}

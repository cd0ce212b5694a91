/*
 * Lists the approval steps of the session's user, whatever their status. `fetch` supplies the
 * rows, and the inherited methods tell which of them have a detail and open it.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Audit } from '@app/crm/entity/audit';
import { HRAuditService } from '@app/crm/service/hr-audit-service';
import { kit } from '@screens/shared/page/kit';
import { AuditBase } from './audit-base';
import { AuditRow } from './audit-row';

/** All approval steps of the signed-in user, the decided ones too. */
@Component({
  selector: 'audit-list',
  imports: [AuditRow, kit],
  template: `
    <screen-page heading="Audit List">
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader">
        <audit-row
          *row="loader; let audit"
          [audit]="audit"
          [hasDetail]="hasDetail(audit)"
          (click)="gotoAuditDetail(audit)"
        />
      </record-list>
    </screen-page>
  `,
})
export class AuditList extends AuditBase {
  private readonly hrAuditService = inject(HRAuditService);

  protected fetch(): Reply<Audit[]> {
    // The session is read at each fetch, not once at the start, so a reload asks for the user and
    // owner of that moment.
    const { user: auditor, owner } = this.shareDataService.userSession;
    return this.hrAuditService.getAuditList({ auditor, owner });
  }
}

/*
 * Lists the steps that wait for the user, from the badge or from the server, and narrows them by
 * kind.
 */
import { Component, inject } from '@angular/core';
import { funnelOutline } from 'ionicons/icons';
import { answer, Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { Audit } from '@app/crm/entity/audit';
import { MessageBadge } from '@app/erp/service/message-badge';
import { kit } from '@screens/shared/page/kit';
import { AuditBase } from './audit-base';
import { AuditRow } from './audit-row';

/** The approval steps that wait for the signed-in user. */
@Component({
  selector: 'pending-audit-list-for-user',
  imports: [AuditRow, kit],
  templateUrl: './pending-audit-list-for-user.html',
})
export class PendingAuditListForUser extends AuditBase {
  private readonly badge = inject(MessageBadge);
  protected readonly icons = { funnelOutline };
  /**
   * A pull must first change `action`, so it goes through `refreshAuditList`.
   */
  protected readonly refresher = { load: () => this.refreshAuditList() };
  /** `ACTION_T_READ_LOCAL` shows the steps that were loaded last, until the list is pulled. */
  action?: number;

  protected fetch(): Reply<Audit[]> {
    const { badge } = this;
    const isLocal = this.action === SystemParam.ACTION_T_READ_LOCAL;
    return isLocal ? answer(badge.auditList) : badge.updateCurrUserAuditData();
  }

  protected async showFilter(): Promise<void> {
    const kind = await this.navigation.modal('AuditFilter');
    // Undefined means that no kind was chosen, while 0 is the choice of all. Without loaded rows
    // there is nothing to narrow.
    if (kind === undefined || !this.rows) return;
    this.loader.clear();
    // Filters the badge's whole list, so one choice does not cut into the next.
    this.loader.value = this.badge.auditList.filter(({ type }) => !kind || type === kind);
  }

  private refreshAuditList(): Promise<void> {
    // Otherwise `fetch` would answer from the badge again.
    this.action = SystemParam.ACTION_T_READ_SERVE;
    return this.refresh();
  }
}

import { Component, inject } from '@angular/core';
import { dataOf, success } from '@app/core/entity/result';
import { Activity } from '@app/erp/entity/activity';
import { typeLabel } from '@app/erp/entity/type-labels';
import { MessageBadge } from '@app/erp/service/message-badge';
import { preload } from '@screens/base/loading/loader';
import { ActivityBadges } from '@screens/shared/document/activity-badges';
import { kit } from '@screens/shared/page/kit';
import { ActivityBase } from './activity-base';

/** The approvals and tasks of the signed-in user. */
@Component({
  selector: 'message-list',
  imports: [ActivityBadges, kit],
  templateUrl: './message-list.html',
})
export class MessageList extends ActivityBase {
  protected readonly badge = inject(MessageBadge);
  /** The badge keeps the lists, since notifications update them too. */
  protected readonly loader = preload(async () => {
    const replies = [this.badge.updateAuditActivityData(), this.badge.updateTodoActivityData()];
    await Promise.all(replies.map(dataOf));
    return success(true);
  });

  protected get groups(): { title: string; rows: Activity[] }[] {
    return [
      { title: 'Audit List', rows: this.badge.auditActivityList },
      { title: 'To Do List', rows: this.badge.todoActivityList },
    ].filter(({ rows }) => rows.length);
  }

  /** Each notice to audit has an open step. Some kinds, such as quotations, open only from that. */
  protected gotoPendingAudits(): void {
    void this.navigation.push('PendingAuditListForUser');
  }

  protected kindOf({ type }: Activity): string {
    return typeLabel('activity', type);
  }
}

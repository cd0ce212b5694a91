import { Component, inject } from '@angular/core';
import { Activity } from '@app/erp/entity/activity';
import { activityStatusKind } from '@app/erp/entity/status-labels';
import { typeLabel } from '@app/erp/entity/type-labels';
import { MessageBadge } from '@app/erp/service/message-badge';
import { SessionPage } from '@screens/base/page/session-page';
import { openDocument } from '@screens/shared/document/open-document';
import { kit } from '@screens/shared/page/kit';
import { PullRefresh } from '@screens/shared/page/pull-refresh';

/** The approvals and tasks of the signed-in user. */
@Component({
  selector: 'message-list',
  imports: [PullRefresh, kit],
  templateUrl: './message-list.html',
})
export class MessageList extends SessionPage {
  protected readonly badge = inject(MessageBadge);
  protected readonly statusKind = activityStatusKind;

  protected get groups(): { title: string; rows: Activity[] }[] {
    return [
      { title: 'Audit List', rows: this.badge.auditActivityList },
      { title: 'To Do List', rows: this.badge.todoActivityList },
    ].filter(({ rows }) => rows.length);
  }

  protected kindOf({ type }: Activity): string {
    return typeLabel('activity', type);
  }

  protected open(activity: Activity): void {
    if (!openDocument(this.navigation, activity)) void this.dialogs.alert('No Data');
  }
}

/*
 * Fills the notice list with the documents that the badge service holds for approval. The base
 * class does the loading, the reminder and the filtering; this class tells it where to load from,
 * where the last result is kept and how to word the reminder.
 */
import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Activity } from '@app/erp/entity/activity';
import { AUDIT_REMINDER } from '@app/erp/service/message-badge';
import { kit } from '@screens/shared/page/kit';
import { ActivityList } from './activity-list';
import { ActivityRow } from './activity-row';

/** The documents that wait for the signed-in user's approval. */
@Component({
  selector: 'activity-audit',
  imports: [ActivityRow, kit],
  templateUrl: './activity-list.html',
})
export class ActivityAudit extends ActivityList {
  protected readonly title = 'Audit List';
  protected readonly reminder = { id: AUDIT_REMINDER, text: 'Audit things' };

  protected get sharedList(): Activity[] {
    // A getter, because the list in the badge service can be replaced by a later load; a field
    // would hold on to the old array.
    return this.badge.auditActivityList;
  }

  protected loadingActivityData(): Reply<Activity[]> {
    return this.badge.updateAuditActivityData();
  }
}

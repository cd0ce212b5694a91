/*
 * Lists the to-dos that the badge holds, or the longer list with approved documents once this
 * screen has loaded that itself.
 */
import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Activity } from '@app/erp/entity/activity';
import { TODO_REMINDER } from '@app/erp/service/message-badge';
import { kit } from '@screens/shared/page/kit';
import { ActivityList } from './activity-list';
import { ActivityRow } from './activity-row';

/** The signed-in user's to-dos. When it loads by itself, it also lists their approved documents. */
@Component({
  selector: 'activity-todo',
  imports: [ActivityRow, kit],
  templateUrl: './activity-list.html',
})
export class ActivityTodo extends ActivityList {
  protected readonly title = 'To Do List';
  protected readonly reminder = { id: TODO_REMINDER, text: 'Todo things' };

  /**
   * Stays undefined until a load of this screen ends, and so tells `sharedList` which list to
   * give.
   */
  private withApproved?: Activity[];

  protected get sharedList(): Activity[] {
    // With `??`, a loaded but empty list still counts as loaded and does not fall back to the
    // badge's.
    return this.withApproved ?? this.badge.todoActivityList;
  }

  protected async loadingActivityData(): Reply<Activity[]> {
    const result = await this.badge.updateApprovedTodoActivityData();
    this.withApproved = result.data;
    return result;
  }

  /**
   * Counts the badge's to-dos only, since approved documents in the list no longer wait for the
   * user.
   */
  protected override countWaiting(): number {
    return this.badge.todoActivityList.length;
  }
}

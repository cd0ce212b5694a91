/*
 * Shows the signed-in user's to-do notices as a page of rows. The badge's to-do request fills the
 * loader, and the inherited methods decide whether a row leads to a detail and open it on a tap.
 */
import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Activity } from '@app/erp/entity/activity';
import { TODO_REMINDER } from '@app/erp/service/message-badge';
import { tradeScreens } from '@screens/shared/document/open-document';
import { kit } from '@screens/shared/page/kit';
import { ActivityBase } from './activity-base';
import { ActivityRow } from './activity-row';

/** The signed-in user's to-dos, as the root of a tab of their own. No screen opens it. */
@Component({
  selector: 'activity-mgt',
  imports: [ActivityRow, kit],
  template: `
    <screen-page heading="To Do List">
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader">
        <activity-row
          *row="loader; let activity"
          [activity]="activity"
          [hasDetail]="hasDetail(activity)"
          (click)="gotoActivityDetail(activity)"
        />
      </record-list>
    </screen-page>
  `,
})
export class ActivityMgt extends ActivityBase {
  protected override readonly screens = tradeScreens;
  /**
   * Has the same id and text as the reminder of `ActivityTodo`, so both to-do lists stand for one
   * reminder.
   */
  protected readonly reminder = { id: TODO_REMINDER, text: 'Todo things' };

  /**
   * Asks for the to-dos alone, where `ActivityTodo` uses the request that adds approved documents.
   */
  protected loadingActivityData(): Reply<Activity[]> {
    return this.badge.updateTodoActivityData();
  }
}

/*
 * Draws one activity as a list row with its kind, reference, optional note, amount and status
 * badges. The activity's type drives both the translated label and the choice between a tappable
 * and a plain row. The row handles no tap itself; that is left to the list around it.
 */
import { Component, Input } from '@angular/core';
import { byCode } from '@app/core/entity/code';
import { Activity } from '@app/erp/entity/activity';
import { typeLabel } from '@app/erp/entity/type-labels';
import { ActivityBadges } from '@screens/shared/document/activity-badges';
import { kit } from '@screens/shared/page/kit';
import { activityScreens } from './activity-screens';

/** The row of a document in a list of activities. */
@Component({
  selector: 'activity-item',
  imports: [ActivityBadges, kit],
  template: `
    <ion-item [button]="hasDetail" [detail]="false">
      <ion-label>
        <p>{{ kind | translate }}</p>
        <h3 class="ref">{{ activity.ref }}</h3>
        @if (note) {
          <p>{{ note }}</p>
        }
      </ion-label>
      <div slot="end">
        @if (activity.curr || amount) {
          <strong class="amount">{{ activity.curr }} {{ amount | money }}</strong>
        }
        <activity-badges [type]="activity.type" [statuses]="activity" />
      </div>
    </ion-item>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class ActivityItem {
  @Input({ required: true }) activity!: Activity;
  @Input({ required: true }) amount?: number;
  @Input() note = '';

  /**
   * Uses the same table as the code that opens documents, so a row looks tappable exactly when its
   * type has a screen there: a sales order finds 'OrderDetail' and gives true.
   */
  protected get hasDetail(): boolean {
    return !!byCode(activityScreens, this.activity.type);
  }

  protected get kind(): string {
    return typeLabel('activity', this.activity.type);
  }
}

import { Component, Input } from '@angular/core';
import { byCode } from '@app/core/entity/code';
import { Activity } from '@app/erp/entity/activity';
import { activityStatus2Kind, activityStatusKind } from '@app/erp/entity/status-labels';
import { typeLabel } from '@app/erp/entity/type-labels';
import { isOpenable } from '@screens/shared/document/open-document';
import { kit } from '@screens/shared/page/kit';
import { activityScreens } from './activity-screens';

/** The row of a document in a list of activities. */
@Component({
  selector: 'activity-item',
  imports: [kit],
  template: `
    <ion-item [button]="hasDetail" [detail]="false">
      <ion-label>
        <p>{{ kind | translate }}</p>
        <h3>{{ activity.ref }}</h3>
        @if (note) {
          <p>{{ note }}</p>
        }
      </ion-label>
      <div slot="end">
        <span class="amount">{{ activity.curr }} {{ amount | money }}</span>
        <div class="badges">
          @if (statusKind; as kind) {
            <status-badge [kind]="kind" [code]="activity.custStat1" />
          }
          @if (status2Kind; as kind) {
            <status-badge [kind]="kind" [code]="activity.custStat2" />
          }
        </div>
      </div>
    </ion-item>
  `,
  styles: `
    .badges {
      display: flex;
      flex-wrap: wrap;
      justify-content: end;
      gap: 4px;
    }
  `,
})
export class ActivityItem {
  @Input({ required: true }) activity!: Activity;
  @Input({ required: true }) amount?: number;
  @Input() note = '';

  protected get hasDetail(): boolean {
    return isOpenable(byCode(activityScreens, this.activity.type));
  }

  protected get kind(): string {
    return typeLabel('activity', this.activity.type);
  }

  protected get statusKind() {
    return activityStatusKind(this.activity.type);
  }

  protected get status2Kind() {
    return activityStatus2Kind(this.activity.type);
  }
}

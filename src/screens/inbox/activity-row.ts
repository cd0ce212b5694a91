/*
 * Draws one notice as a list item, with its kind, reference, partner, badges, remark and date. The
 * parent decides through `hasDetail` whether the item looks and acts like a button; the row itself
 * opens nothing.
 */
import { Component, Input } from '@angular/core';
import { oneOf } from '@app/core/entity/code';
import { TypeParam } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { typeLabel } from '@app/erp/entity/type-labels';
import { ActivityBadges } from '@screens/shared/document/activity-badges';
import { kit } from '@screens/shared/page/kit';

/**
 * Notices of these two kinds concern time, so their row never shows an amount.
 */
const isAboutTime = oneOf(TypeParam.ACTIVITY_T_LEAVE, TypeParam.ACTIVITY_T_ATTENDANCE);

/** The row of a notice. */
@Component({
  selector: 'activity-row',
  imports: [ActivityBadges, kit],
  template: `
    <ion-item [button]="hasDetail" [detail]="hasDetail">
      <ion-label>
        <h3>
          {{ kind | translate }}: <span class="ref">{{ activity.ref }}</span>
        </h3>
        <p>{{ activity.entName }}</p>
        <div class="ends">
          <activity-badges [type]="activity.type" [statuses]="activity" />
          @if (hasAmount) {
            <strong class="amount">{{ activity.curr }} {{ activity.mny1 | money }}</strong>
          }
        </div>
        @if (activity.rmk) {
          <p class="lines">{{ activity.rmk }}</p>
        }
        <p class="amount">{{ activity.crtDate | day }}</p>
      </ion-label>
    </ion-item>
  `,
  styles: `
    .item .ends > .badges {
      justify-content: start;
    }
    .ends {
      margin-top: 4px;
    }
    p.amount {
      text-align: end;
    }
  `,
})
export class ActivityRow {
  @Input({ required: true }) activity!: Activity;
  @Input({ required: true }) hasDetail!: boolean;

  /** A delivery's notice comes without currency and amount. */
  protected get hasAmount(): boolean {
    const { type, curr, mny1 } = this.activity;
    // Either value is enough: with `curr` 'USD' and `mny1` 0 the amount is shown, and with no
    // currency and 0 it is not. A leave notice gives false even if `mny1` is 50.
    return !isAboutTime(type) && !!(curr || mny1);
  }

  /**
   * Gives the untranslated label; the template passes it through `translate`.
   */
  protected get kind(): string {
    return typeLabel('activity', this.activity.type);
  }
}

import { Component, Input } from '@angular/core';
import { Code, oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { isPendingOrRejected } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { activityStatus2Kind, activityStatusKind } from '@app/erp/entity/status-labels';
import { StatusBadge } from '../page/status-badge';

const { COMMON_UNACTIVE } = StatusParam;

const isPersonal = oneOf(
  Type.ACTIVITY_T_LEAVE,
  Type.ACTIVITY_T_ATTENDANCE,
  Type.ACTIVITY_T_CLAIM,
  Type.ACTIVITY_T_PAYROLL,
  Type.ACTIVITY_T_FUND,
);

/**
 * The two badges of the document behind a notice or a bookmark: its status, then its second status.
 * While the document waits for approval or is rejected, the second badge says so instead. A
 * cancelled order has only the first, as in its list.
 */
@Component({
  selector: 'activity-badges',
  imports: [StatusBadge],
  host: { class: 'badges' },
  template: `
    @if (statusKind(type); as kind) {
      <status-badge [kind]="kind" [code]="statuses.custStat1" />
    }
    @if (isPendingOrRejected(statAudit)) {
      <status-badge kind="audit" [code]="statAudit" />
    } @else if (!isCancelled(statuses.custStat1) && status2Kind(type); as kind) {
      <status-badge [kind]="kind" [code]="statuses.custStat2" />
    }
  `,
})
export class ActivityBadges {
  /** An `ACTIVITY_T_` code. */
  @Input({ required: true }) type: Code;
  @Input({ required: true }) statuses!: Pick<Activity, 'custStat1' | 'custStat2' | 'statAudit'>;
  protected readonly statusKind = activityStatusKind;
  protected readonly status2Kind = activityStatus2Kind;
  protected readonly isPendingOrRejected = isPendingOrRejected;
  protected readonly isCancelled = oneOf(StatusParam.TRANS_CANCEL);

  /** A personal document is rejected in its own status, whose other codes differ from kind to kind. */
  protected get statAudit(): number | undefined {
    const { custStat1, statAudit } = this.statuses;
    return isPersonal(this.type) && custStat1 === COMMON_UNACTIVE ? custStat1 : statAudit;
  }
}

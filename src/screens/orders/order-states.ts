import { Component, inject, Input } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { StatusBadge } from '@screens/shared/page/status-badge';
import { OrderActions } from './order-actions';

/**
 * The badges of an order: its approval status, its status and its payment status. A cancelled order
 * shows only that, since nobody is to approve or pay it any more.
 */
@Component({
  selector: 'order-states',
  imports: [ApprovalBadge, StatusBadge],
  host: { class: 'badges' },
  template: `
    @let side = actions.sideOf(order);
    @let isLive = order.stat !== TRANS_CANCEL;
    @if (isLive) {
      <approval-badge [code]="order.statAudit" />
    }
    <status-badge [kind]="side.kind" [code]="order.stat" />
    @if (isLive && side.money) {
      <status-badge [kind]="side.money" [code]="order.statMny" />
    }
  `,
})
export class OrderStates {
  @Input({ required: true }) order!: ProdTrans;
  protected readonly actions = inject(OrderActions);
  protected readonly TRANS_CANCEL = StatusParam.TRANS_CANCEL;
}

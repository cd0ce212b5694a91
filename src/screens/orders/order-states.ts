import { Component, inject, Input } from '@angular/core';
import { Code, oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { StatusKind } from '@app/erp/entity/status-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { StatusBadge } from '@screens/shared/page/status-badge';
import { OrderActions } from './order-actions';

const { TRANS_PO, TRANS_CANCEL, TRANS_DELETE, MNY_CREATE } = StatusParam;
const isDraftOrOver = oneOf(TRANS_PO, TRANS_CANCEL, TRANS_DELETE);
const isMoneyless = oneOf(MNY_CREATE);

/**
 * The badges of an order: the approval status until it is approved, then the order status, and the
 * payment status from the first invoice on.
 */
@Component({
  selector: 'order-states',
  imports: [StatusBadge],
  template: `
    @for (state of states; track state.kind) {
      <status-badge [kind]="state.kind" [code]="state.code" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      justify-content: flex-end;
      gap: 4px;
    }
  `,
})
export class OrderStates {
  @Input({ required: true }) order!: ProdTrans;
  private readonly actions = inject(OrderActions);

  protected get states(): { kind: StatusKind; code: Code }[] {
    const { stat, statMny, statAudit, mnyInv } = this.order;
    const { kind, money } = this.actions.sideOf(this.order);
    const state = { kind, code: stat };
    if (isDraftOrOver(stat)) return [state];
    if (!this.actions.isSent(this.order)) return [{ kind: 'audit', code: statAudit }];
    if (!money || (isMoneyless(statMny) && !mnyInv)) return [state];
    return [state, { kind: money, code: statMny }];
  }
}

import { Component, EventEmitter, inject, Output } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { SessionPage } from '../base/session-page';
import { Draft } from '../customer/member-documents';
import { OrderActions } from '../order/order-actions';
import { bizActions } from './menu';
import { MenuRights, ReadyTile } from './menu-rights';
import { TileGrid } from './tile-grid';

/** Starts a business document. Its screen covers the tabs. */
@Component({
  selector: 'biz-action-popover',
  imports: [TileGrid],
  template: `<tile-grid [tiles]="tiles" tint="blue" (pick)="create($event)" />`,
})
export class BizActionPopover extends SessionPage {
  private readonly orderActions = inject(OrderActions);
  private readonly mnyTransService = inject(MnyTransService);
  protected readonly tiles = inject(MenuRights).tilesOf(bizActions);
  @Output() readonly done = new EventEmitter<void>();

  /** By the screen that goes on with it. */
  private readonly drafts: Record<string, () => Draft> = {
    Purchase: () => this.orderActions.create(TypeParam.PRODTRANS_T_P),
    Sale: () => this.orderActions.create(TypeParam.PRODTRANS_T_S),
    SaleToRel: () => this.orderActions.create(TypeParam.PRODTRANS_T_S_REL),
    Quotation: () => this.orderActions.create(TypeParam.PRODTRANS_T_Q),
    Payment: () => this.mnyTransService.gotoMnyTransPaymentWithoutPayee(),
    PaymentReceiving: () => this.mnyTransService.gotoMnyTransReceivingWithoutPayer(),
  };

  protected async create({ screen }: ReadyTile): Promise<void> {
    const draft = await this.run(this.drafts[screen]());
    if (!draft) return;
    const { prodTransId, mnyTransId } = draft;
    const params: object = { isNew: true, ...(prodTransId ? { prodTransId } : { mnyTransId }) };
    await this.navigation.root.push(screen, params);
    this.done.emit();
  }
}

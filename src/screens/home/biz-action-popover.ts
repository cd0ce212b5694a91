/*
 * Offers the tiles the user has rights to and turns a tap into a new draft. The tapped tile's
 * screen name selects the request that creates the draft, and the same name is then used to open
 * the editing screen with the draft's id. Listeners hear that the menu is done only after that.
 */
import { Component, EventEmitter, inject, Output } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { OrderDrafts } from '@app/oms/service/order-drafts';
import { SessionPage } from '@screens/base/page/session-page';
import { MenuRights } from '@screens/shared/menu/menu-rights';
import { Tile } from '@screens/shared/menu/tile';
import { TileGrid } from '@screens/shared/menu/tile-grid';
import { bizActions, DraftForm } from './menu';

/** Starts a business document. Its screen covers the tabs. */
@Component({
  selector: 'biz-action-popover',
  imports: [TileGrid],
  template: `<tile-grid [tiles]="tiles" tint="blue" (pick)="create($event)" />`,
})
export class BizActionPopover extends SessionPage {
  private readonly orderDrafts = inject(OrderDrafts);
  private readonly mnyTransService = inject(MnyTransService);
  protected readonly tiles = inject(MenuRights).tilesOf({ tiles: bizActions });
  @Output() readonly done = new EventEmitter<void>();

  /** Keyed by the screen that edits the draft. */
  private readonly createDraft: Record<
    DraftForm,
    () => Reply<{ prodTransId?: number; mnyTransId?: number }>
  > = {
    // The record type demands an entry for each DraftForm, so a new kind of draft doesn't compile
    // until its request is added here.
    Purchase: () => this.orderDrafts.create(TypeParam.PRODTRANS_T_P),
    Sale: () => this.orderDrafts.create(TypeParam.PRODTRANS_T_S),
    SaleToRel: () => this.orderDrafts.create(TypeParam.PRODTRANS_T_S_REL),
    Quotation: () => this.orderDrafts.create(TypeParam.PRODTRANS_T_Q),
    Payment: () => this.mnyTransService.gotoMnyTransPaymentWithoutPayee(),
    PaymentReceiving: () => this.mnyTransService.gotoMnyTransReceivingWithoutPayer(),
  };

  protected async create({ screen }: Tile<DraftForm>): Promise<void> {
    const draft = await this.run(this.createDraft[screen]());
    // Without a draft there is nothing to edit: the menu stays open and "done" isn't emitted, so
    // the user can try again.
    if (!draft) return;
    const { prodTransId, mnyTransId } = draft;
    // Order drafts come back with a prodTransId, payment drafts with a mnyTransId. A reply with
    // prodTransId 7 opens its screen with { prodTransId: 7, isNew: true }.
    const document = prodTransId ? { prodTransId } : { mnyTransId };
    await this.navigation.root.push(screen, { ...document, isNew: true });
    this.done.emit();
  }
}

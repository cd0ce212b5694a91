import { Component, EventEmitter, inject, Output } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { SessionPage } from '../base/session-page';
import { bizActions } from './menu';
import { MenuRights, ReadyTile } from './menu-rights';
import { TileGrid } from './tile-grid';

/** The id of a new document, under the name by which its screen takes it. */
type Draft = Reply<{ prodTransId?: number; mnyTransId?: number }>;

/** Starts a business document. Its screen covers the tabs. */
@Component({
  selector: 'biz-action-popover',
  imports: [TileGrid],
  template: `<tile-grid [tiles]="tiles" tint="blue" (pick)="create($event)" />`,
})
export class BizActionPopover extends SessionPage {
  private readonly prodTransService = inject(ProdTransService);
  private readonly mnyTransService = inject(MnyTransService);
  protected readonly tiles = inject(MenuRights).tilesOf(bizActions);
  @Output() readonly done = new EventEmitter<void>();

  /** By the screen that goes on with it. */
  private readonly drafts: Record<string, () => Draft> = {
    Purchase: () => this.order(TypeParam.PRODTRANS_T_P, 0, this.company),
    Sale: () => this.order(TypeParam.PRODTRANS_T_S, this.company, 0),
    SaleToRel: () => this.order(TypeParam.PRODTRANS_T_S_REL, this.company, 0),
    Quotation: () => this.order(TypeParam.PRODTRANS_T_Q, this.company, 0),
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

  private get company(): number {
    return this.shareDataService.userSession.owner;
  }

  /** An order runs from who sells to who buys; the other company is chosen later. */
  private order(transType: number, frId: number, toId: number): Draft {
    return this.prodTransService.createDefaultProdTrans({ transType, frId, toId });
  }
}

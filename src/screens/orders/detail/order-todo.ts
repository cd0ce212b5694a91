import { Component, inject, Input } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { isSalesTrans, isSupplierPurchaseTrans } from '@app/erp/entity/type-labels';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { Requester } from '@screens/base/page/requester';
import { isOpenable, openDocument, openScreen } from '@screens/shared/document/open-document';
import { PickingChoice } from '@screens/shared/document/picking-choice';
import { kit } from '@screens/shared/page/kit';
import { OrderActions } from '../order-actions';
import { Todo } from './todo-finder';
import { todoTexts } from './todo-texts';

/** The open tasks of an order, each with its button. */
@Component({
  selector: 'order-todo',
  templateUrl: './order-todo.html',
  imports: [kit],
  providers: [PickingChoice],
})
export class OrderTodo extends Requester {
  private readonly invService = inject(InvService);
  private readonly pickingChoice = inject(PickingChoice);
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly isPicking = inject(FuncService).checkCurrWebSiteFuncByVal(FuncParam.WAREHOUSE);
  private readonly shareDataService = inject(ShareDataService);
  private readonly actions = inject(OrderActions);
  @Input({ required: true }) screen!: { load(): Promise<void> };
  @Input({ required: true }) order!: ProdTrans;
  @Input({ required: true }) todos!: Todo[];
  protected readonly isOpenable = isOpenable;

  protected get words() {
    return todoTexts(this.isPurchase, this.shareDataService.checkTransForChina());
  }

  // The order itself

  protected start({ task }: Todo): Promise<void> {
    const { prodTransId: transId } = this.order;
    return task === 'invoice'
      ? this.write(this.invService.createInvWithItmsByTrans({ transId }))
      : this.write(this.prodTransfService.createDOWithItmsByTrans(transId));
  }

  /** Opens the editor of the invoice or delivery that the server has created. */
  private async write(draft: Reply<Partial<Inv & ProdTransf>>): Promise<void> {
    const { invId, prodTransfId } = (await this.run(draft)) ?? {};
    if (invId) openScreen(this.navigation, 'InvWithDO', { invId });
    if (prodTransfId) await this.navigation.push('DOWithInv', { prodTransfId, isNew: true });
  }

  // Its invoices

  protected openInvoice({ invId }: Inv): void {
    openDocument(this.navigation, 'InvDetail', invId);
  }

  protected openAmount({ amt = 0, amtRcvd = 0 }: Inv): number {
    return amt - amtRcvd;
  }

  protected pay({ invId }: Inv): void {
    openScreen(this.navigation, 'InvPayment', { invId });
  }

  // Its deliveries

  protected openDelivery({ prodTransfId }: ProdTransf): void {
    openDocument(this.navigation, 'DODetail', prodTransfId);
  }

  protected invoice(delivery: ProdTransf): Promise<void> {
    return this.write(this.invService.createInvWithItmsByDO(delivery));
  }

  protected stepOf(delivery: ProdTransf): 'Delivery' | 'Picking' | 'Receiving' {
    if (this.isSupplied || (this.isPicking && this.isPurchase)) return 'Receiving';
    const isSale = isSalesTrans(this.order.transType);
    return isSale && this.isToPick(delivery) ? 'Picking' : 'Delivery';
  }

  protected async deliver(delivery: ProdTransf): Promise<void> {
    const { prodTransfId } = delivery;
    if (this.isPicking && this.isPurchase) {
      await this.navigation.push('DOReceiving', { prodTransfId });
    } else if (this.isToPick(delivery)) {
      await this.pickingChoice.showWarehouseListUI(delivery);
    } else {
      const delivered = await this.run(this.prodTransfService.delyProdTransfList(prodTransfId));
      if (delivered) await this.screen.load();
    }
  }

  /** Goods that leave a warehouse are picked there first. */
  private isToPick({ stat }: ProdTransf): boolean {
    return this.isPicking && stat !== StatusParam.PRODTRANSF_PICKED;
  }

  /** Whether this is a purchase from an ordinary supplier, not a distributor's. */
  private get isSupplied(): boolean {
    return isSupplierPurchaseTrans(this.order.transType);
  }

  private get isPurchase(): boolean {
    return this.actions.isPurchase(this.order);
  }
}

/*
 * Shows what is still to be done with an order and carries out the task whose button is pressed.
 * The parent supplies the order, the amount left to invoice, the loaded tasks and the texts, while
 * rights and the warehouse feature are looked up here. New invoices and deliveries are created on
 * the server first and then opened by the id that comes back. A delivery is received, picked or
 * marked as delivered, depending on the order's side, the feature and the delivery's state.
 */
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { car, cash } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { Id } from '@app/core/util/fields';
import { isSalesTrans } from '@app/erp/entity/type-labels';
import { Inv, openAmount } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { Loader } from '@screens/base/loading/loader';
import { Requester } from '@screens/base/page/requester';
import { PickingChoice } from '@screens/shared/document/picking-choice';
import { kit } from '@screens/shared/page/kit';
import { OrderActions } from '../order-actions';
import { TodoTexts } from '../todo-texts';
import { Todos } from './todo-finder';
import { TodoRow } from './todo-row';

/** The open tasks of an order, each with its button. */
@Component({
  selector: 'order-todo',
  templateUrl: './order-todo.html',
  imports: [kit, TodoRow],
  providers: [PickingChoice],
  styles: `
    .card ~ .empty {
      display: none;
    }
  `,
})
export class OrderTodo extends Requester {
  private readonly invService = inject(InvService);
  private readonly pickingChoice = inject(PickingChoice);
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly funcService = inject(FuncService);
  private readonly actions = inject(OrderActions);

  @Input({ required: true }) order!: ProdTrans;
  @Input({ required: true }) orderPendingInvMny!: number;
  @Input({ required: true }) loader!: Loader<Todos>;
  @Input({ required: true }) texts!: TodoTexts;
  @Input({ required: true }) invEdit_f!: boolean;
  /** The user wants an invoice for the whole order. */
  @Output() readonly createInv = new EventEmitter<void>();
  @Output() readonly changed = new EventEmitter<void>();

  protected readonly icons = { car, cash };
  protected readonly openAmount = openAmount;
  /**
   * Read once when the component is built, so a right that changes later shows only after the
   * screen is opened again.
   */
  protected readonly payEdit_f = this.funcService.checkCurrUserFuncByVal(FuncParam.PAYEDIT);
  protected readonly doCreate_f = this.funcService.checkCurrUserFuncByVal(FuncParam.DOCREATE);
  private readonly f_warehouse = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.WAREHOUSE);

  // Invoices

  protected async gotoCreateInvByDO(prodTransf: ProdTransf): Promise<void> {
    const inv = await this.run(this.invService.createInvWithItmsByDO(prodTransf));
    // Without an invoice in the result there is no id to open, so the user stays here.
    if (inv) await this.navigation.push('InvWithDO', { invId: inv.invId, isNew: true });
  }

  protected gotoInvDetail({ invId }: Inv): Promise<void> {
    return this.navigation.push('InvDetail', { invId });
  }

  protected gotoPaymentInv({ invId }: Inv): Promise<void> {
    return this.navigation.push('InvPayment', { invId });
  }

  // Deliveries

  protected async gotoCreateDO(): Promise<void> {
    const reply = this.prodTransfService.createDOWithItmsByTrans(this.order.prodTransId);
    // The empty object lets a request without a result fall through to the check below instead of
    // failing on the destructuring.
    const { prodTransfId } = (await this.run(reply)) ?? {};
    if (prodTransfId) await this.navigation.push('DOWithInv', { prodTransfId, isNew: true });
  }

  protected gotoDODetail(prodTransfId: Id): void {
    void this.navigation.push('DODetail', { prodTransfId });
  }

  protected getToDOActionName(prodTransf: ProdTransf): string {
    // Must come first: a purchase is received whether or not the company has warehouses.
    if (this.isPurchase) return 'Receiving';
    // The label can differ from the path taken. An order that is neither a purchase nor a sale by
    // its type says 'Delivery', even where the tap leads to picking.
    return isSalesTrans(this.order.transType) && this.isToPick(prodTransf) ? 'Picking' : 'Delivery';
  }

  protected async gotoDlvyDO(prodTransf: ProdTransf): Promise<void> {
    const { prodTransfId } = prodTransf;
    // With warehouses, a purchase goes to the receiving screen and other goods are picked, unless
    // that is done already. What remains is moved at once: all orders without warehouses, and
    // picked goods. So a purchase never reaches the picking branch.
    if (this.f_warehouse && this.isPurchase) {
      await this.navigation.push('DOReceiving', { prodTransfId });
    } else if (this.isToPick(prodTransf)) {
      await this.pickingChoice.showWarehouseListUI(prodTransf);
    } else {
      await this.delyProdTransf(prodTransf);
    }
  }

  private async delyProdTransf({ prodTransfId }: ProdTransf): Promise<void> {
    // Emitted only after a result, so a failed request doesn't make the parent reload.
    if (await this.run(this.prodTransfService.delyProdTransfList(prodTransfId)))
      this.changed.emit();
  }

  /** Goods that leave a warehouse are picked there first. */
  private isToPick({ stat }: ProdTransf): boolean {
    // Without the warehouse feature nothing is picked, whatever the state.
    return this.f_warehouse && stat !== StatusParam.PRODTRANSF_PICKED;
  }

  /**
   * Asks the shared actions instead of the type alone, as one type can be a purchase for one party
   * and a sale for the other.
   */
  private get isPurchase(): boolean {
    return this.actions.isPurchase(this.order);
  }
}

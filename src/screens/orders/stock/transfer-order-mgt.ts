/*
 * Fits the shared stock order list to transfers by giving it the order type, the form to open, the
 * way to make a draft and the actions on a row. Cancelling and delivering take the same path: the
 * request is sent, and its reply goes to `change` together with the status that the order gets.
 */
import { Component } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { OrderStates } from '../order-states';
import { StockOrderList, stockOrderListKit } from './stock-order-list';

/** The orders that hand goods over to a related company. */
@Component({
  selector: 'transfer-order-mgt',
  templateUrl: './transfer-order-mgt.html',
  imports: [OrderStates, stockOrderListKit],
})
export class TransferOrderMgt extends StockOrderList {
  protected readonly transType = TypeParam.PRODTRANS_T_TRANSFER;
  protected readonly editor = 'TransferToRel';
  override readonly options = this.optionsWith({
    text: 'Delivered',
    // An arrow function keeps `this` on the page when the list runs the action.
    run: (order) => this.doneProdTrans(order),
  });

  protected createDraft() {
    return this.prodTransService.createTransferProdTrans();
  }

  protected gotoOrderDetail({ prodTransId }: ProdTrans): void {
    void this.navigation.push('TransferOrderDetail', { prodTransId });
  }

  protected cancelProdTrans(order: ProdTrans): Promise<void> {
    const reply = this.prodTransService.cancelProdTransList(order.prodTransId);
    return this.change(order, reply, { stat: StatusParam.TRANS_CANCEL });
  }

  /**
   * Takes the order straight to finished, with no status in between.
   */
  private doneProdTrans(order: ProdTrans): Promise<void> {
    const reply = this.prodTransService.processTransferProdTransList(order.prodTransId);
    return this.change(order, reply, { stat: StatusParam.TRANS_FINISH });
  }
}

/*
 * Serves build and decompose orders with one list, choosing between paired service calls by
 * isBuild. Drafts and processing differ by kind, while cancelling uses the same call for both.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Needed } from '@screens/base/navigation/params';
import { StockOrderList, stockOrderListKit } from './stock-order-list';

/** The build or the decompose orders. */
@Component({
  selector: 'process-order-list',
  templateUrl: './process-order-list.html',
  imports: [stockOrderListKit],
})
export class ProcessOrderList extends StockOrderList {
  title!: Needed<string>;
  transType!: Needed<number>;
  editor!: Needed<'ProdBuild' | 'ProdDecompose'>;
  /**
   * No show is given, since optionsWith sets it. The transType is still unset when this field is
   * built, so the kind is read only when the option runs.
   */
  override readonly options = this.optionsWith({
    text: 'Process',
    color: 'danger',
    run: (order) => this.processProdTrans(order),
  });

  protected createDraft() {
    return this.isBuild
      ? this.prodTransService.createBuildProdTrans()
      : this.prodTransService.createDecomposeProdTrans();
  }

  protected cancelProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndLoad(this.prodTransService.cancelProdTransList(prodTransId));
  }

  private processProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    const reply = this.isBuild
      ? this.prodTransService.processBuildProdTransList(prodTransId)
      : this.prodTransService.processDecomposeProdTransList(prodTransId);
    return this.changeAndLoad(reply);
  }

  private get isBuild(): boolean {
    // Any other transType is treated as decompose, so a wrong preset would not be noticed here.
    return this.transType === TypeParam.PRODTRANS_T_BUILD;
  }
}

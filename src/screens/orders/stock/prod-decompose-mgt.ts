/*
 * Fixes the process order list to decompose orders, opening them in the ProdDecompose form.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProcessOrderList } from './process-order-list';
import { stockOrderListKit } from './stock-order-list';

@Component({
  selector: 'prod-decompose-mgt',
  templateUrl: './process-order-list.html',
  imports: [stockOrderListKit],
})
export class ProdDecomposeMgt extends ProcessOrderList {
  protected readonly title = 'Decompose List';
  protected readonly transType = TypeParam.PRODTRANS_T_DECOMPOSE;
  protected readonly editor = 'ProdDecompose';

  /**
   * Asks for a decompose draft directly, without the choice by isBuild that the parent makes. The
   * inherited gotoNewOrder calls this and opens the result.
   */
  protected createDraft() {
    return this.prodTransService.createDecomposeProdTrans();
  }

  protected processProdTrans({ prodTransId }: ProdTrans) {
    return this.prodTransService.processDecomposeProdTransList(prodTransId);
  }
}

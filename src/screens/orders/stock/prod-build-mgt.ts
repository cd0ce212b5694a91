/*
 * Fixes the process order list to build orders, opening them in the ProdBuild form.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProcessOrderList } from './process-order-list';
import { stockOrderListKit } from './stock-order-list';

@Component({
  selector: 'prod-build-mgt',
  templateUrl: './process-order-list.html',
  imports: [stockOrderListKit],
})
export class ProdBuildMgt extends ProcessOrderList {
  protected readonly title = 'Build List';
  protected readonly transType = TypeParam.PRODTRANS_T_BUILD;
  protected readonly editor = 'ProdBuild';

  /**
   * Asks for a build draft directly, without the choice by isBuild that the parent makes. The
   * inherited gotoNewOrder calls this and opens the result.
   */
  protected createDraft() {
    return this.prodTransService.createBuildProdTrans();
  }

  protected processProdTrans({ prodTransId }: ProdTrans) {
    return this.prodTransService.processBuildProdTransList(prodTransId);
  }
}

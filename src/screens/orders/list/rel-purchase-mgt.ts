/*
 * Narrows the shared order list to distributor purchases, the PRODTRANS_T_P_REL kind.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { OrderList, orderListKit } from './order-list';

/** The list of distributor purchases, as buyer and as supplier. */
@Component({
  selector: 'rel-purchase-mgt',
  templateUrl: './order-list.html',
  imports: [orderListKit],
})
export class RelPurchaseMgt extends OrderList {
  readonly title = 'Distribute Purchase List';
  /**
   * Rows of this kind can differ in wording: OrderActions.sideOf presents one whose frId is this
   * company as a sale, and the others as purchases.
   */
  readonly transType = TypeParam.PRODTRANS_T_P_REL;
  private readonly purchaseFromRel = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.PURCHASE_FROM_REL,
  );
  override readonly mayAdd = this.purchaseFromRel;
}

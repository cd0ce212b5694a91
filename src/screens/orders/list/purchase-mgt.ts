/*
 * Narrows the shared order list to purchases: the inherited fetch and mayAdd both read the
 * transType set here.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { OrderList, orderListKit } from './order-list';

/** The list of purchase orders. */
@Component({
  selector: 'purchase-mgt',
  templateUrl: './order-list.html',
  imports: [orderListKit],
})
export class PurchaseMgt extends OrderList {
  readonly title = 'Purchase List';
  readonly transType = TypeParam.PRODTRANS_T_P;
}

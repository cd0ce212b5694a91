/*
 * Narrows the shared order list to sales, which the inherited fetch requests by the transType set
 * here.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { OrderList, orderListKit } from './order-list';

/** The list of sales orders. */
@Component({
  selector: 'sales-mgt',
  templateUrl: './order-list.html',
  imports: [orderListKit],
})
export class SalesMgt extends OrderList {
  readonly title = 'Sales List';
  readonly transType = TypeParam.PRODTRANS_T_S;
}

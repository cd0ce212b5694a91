/*
 * Narrows the shared order list to quotations, whose side has no money, so their pending amount is
 * always 0.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { OrderList, orderListKit } from './order-list';

/** The list of quotations. */
@Component({
  selector: 'quotation-mgt',
  templateUrl: './order-list.html',
  imports: [orderListKit],
})
export class QuotationMgt extends OrderList {
  readonly title = 'Quotation List';
  readonly transType = TypeParam.PRODTRANS_T_Q;
}

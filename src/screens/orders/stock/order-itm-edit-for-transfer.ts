/*
 * Adapts the product and quantity line to transfer orders, with a picker and a creating call of
 * their own.
 */
import { Component } from '@angular/core';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { QuantityItmEdit } from './quantity-itm-edit';

/** A line of a transfer order. */
@Component({
  selector: 'order-itm-edit-for-transfer',
  templateUrl: './quantity-itm-edit.html',
  imports: [formKit, kit],
})
export class OrderItmEditForTransfer extends QuantityItmEdit {
  protected readonly picker = 'ProdSelector';

  protected create(line: ProdTransItm) {
    // The order is passed along with the line, so prodTrans must be set by then.
    return this.prodTransItmService.createProdTransItmForTransfer(this.prodTrans, line);
  }
}

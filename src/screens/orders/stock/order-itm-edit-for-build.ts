/*
 * Adapts the product and quantity line to build and decompose orders. It names the picker that the
 * inherited gotoSelectProd opens, and has the service create the line for the current prodTrans.
 */
import { Component } from '@angular/core';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { QuantityItmEdit } from './quantity-itm-edit';

/** A line of a build or decompose order. */
@Component({
  selector: 'order-itm-edit-for-build',
  templateUrl: './quantity-itm-edit.html',
  imports: [formKit, kit],
})
export class OrderItmEditForBuild extends QuantityItmEdit {
  protected readonly picker = 'ProdSelectorForBuild';

  protected create(line: ProdTransItm) {
    return this.prodTransItmService.createProdTransItmForBuild(this.prodTrans, line);
  }
}

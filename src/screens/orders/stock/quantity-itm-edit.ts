/*
 * Lets the user choose the product of an order line in a picker that the subclass names.
 */
import { Directive } from '@angular/core';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { prodName } from '@app/pms/entity/prod-name';
import { OrderLineForm } from '../form/order-line-form';

/** A line that is a product and a quantity. Its template is `quantity-itm-edit.html`. */
@Directive()
export abstract class QuantityItmEdit extends OrderLineForm {
  protected abstract readonly picker: 'ProdSelector' | 'ProdSelectorForBuild';

  async gotoSelectProd(line: ProdTransItm): Promise<void> {
    const prod = await this.navigation.modal(this.picker, { prodTrans: this.prodTrans });
    // Without a choice the line stays as it was.
    if (!prod) return;
    const { prodId, prodAttrId } = prod;
    // The given line itself is changed, and a quantity of 5 entered earlier goes back to 1.
    Object.assign(line, { prodId, prodAttrId, prodName: prodName(prod), qty: 1 });
  }
}

import { Component } from '@angular/core';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { stockOrderKit, StockOrderPage } from './stock-order-page';

/** The form of an order that turns products back into their parts. */
@Component({
  selector: 'prod-decompose',
  templateUrl: './process-order-page.html',
  imports: [stockOrderKit],
})
export class ProdDecompose extends StockOrderPage {
  protected readonly title = 'Product Decompose';
  protected readonly lineEditor = 'OrderItmEditForBuild';

  protected submit(order: ProdTrans) {
    return this.prodTransService.confirmDecomposeProdTrans(order);
  }
}

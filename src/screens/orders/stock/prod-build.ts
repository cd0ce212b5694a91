import { Component } from '@angular/core';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { stockOrderKit, StockOrderPage } from './stock-order-page';

/** The form of an order that makes products of their parts. */
@Component({
  selector: 'prod-build',
  templateUrl: './process-order-page.html',
  imports: [stockOrderKit],
})
export class ProdBuild extends StockOrderPage {
  protected readonly title = 'Product Build';
  protected readonly lineEditor = 'OrderItmEditForBuild';

  protected submit(order: ProdTrans) {
    return this.prodTransService.confirmBuildProdTrans(order);
  }
}

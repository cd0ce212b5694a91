import { Component } from '@angular/core';
import { Needed } from '@screens/base/navigation/params';
import { OrderDraft } from '../form/order-page';
import { stockOrderKit, StockOrderPage } from './stock-order-page';

/** The form of an order that makes products of their parts, or turns them back into these. */
@Component({
  selector: 'process-order-page',
  templateUrl: './process-order-page.html',
  imports: [stockOrderKit],
})
export class ProcessOrderPage extends StockOrderPage {
  isBuild!: Needed<boolean>;
  protected readonly lineEditor = 'OrderItmEditForBuild';

  protected get title(): string {
    return this.isBuild ? 'Product Build' : 'Product Decompose';
  }

  protected submit({ order }: OrderDraft) {
    return this.isBuild
      ? this.prodTransService.confirmBuildProdTrans(order)
      : this.prodTransService.confirmDecomposeProdTrans(order);
  }
}

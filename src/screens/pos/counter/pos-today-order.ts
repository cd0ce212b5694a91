/*
 * Lists the orders of today that are delivered and paid, on the shared counter list. A row leads
 * to the order's detail by its id alone, while the Print option hands the whole order to a
 * `Receipts` instance that the component itself provides.
 */
import { Component, inject } from '@angular/core';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';
import { soldToday } from '../queries';
import { CounterOrderList } from './counter-order-list';
import { Receipts } from './receipts';

@Component({
  selector: 'pos-today-order',
  templateUrl: './counter-order-list.html',
  imports: [kit],
  providers: [Receipts],
})
export class POSTodayOrder extends CounterOrderList {
  private readonly receipts = inject(Receipts);
  protected readonly title = 'Today Order';
  protected override showTable = false;
  protected override closeButton = true;
  protected override open? = (order: ProdTrans) => this.gotoProdTransDetail(order);
  override readonly options: RowOption<ProdTrans>[] = [
    { text: 'Print', run: (order) => this.gotoPrintOrderReceipt(order) },
  ];

  /**
   * A getter rather than a field, so that each access works out the dates again and a screen kept
   * open past midnight doesn't hold on to yesterday's.
   */
  protected get filter() {
    return soldToday();
  }

  private gotoProdTransDetail({ prodTransId }: ProdTrans): Promise<void> {
    return this.navigation.push('OrderDetail', { prodTransId });
  }

  private gotoPrintOrderReceipt(order: ProdTrans): Promise<void> {
    return this.receipts.printOrderReceipt(order);
  }
}

/*
 * Adapts the order screen to rental sales, sharing its template and overriding only what differs.
 * Invoices and the approval part are switched off, the classification is always shown, and the
 * options come down to ending the sale and printing it. Loading, cancelling and deleting are
 * inherited.
 */
import { Component, inject } from '@angular/core';
import { PrintService } from '@app/erp/service/print-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { RowOption } from '@screens/base/list/row-option';
import { endingOptions } from '@screens/shared/document/ending-options';
import { TodoTexts, todoTexts } from '../todo-texts';
import { isDraftOrCancelled, OrderDetail, orderDetailKit } from './order-detail';

/** A sale that the server has made of a service order. It isn't edited or approved here. */
@Component({
  selector: 'rental-sales-detail',
  templateUrl: './order-detail.html',
  imports: [orderDetailKit],
})
export class RentalSalesDetail extends OrderDetail {
  private readonly printService = inject(PrintService);

  protected override readonly showsInvoices = false;
  protected override readonly alwaysClassified = true;

  /**
   * Replaces the inherited list instead of adding to it, so an option added to the base class
   * doesn't appear here.
   */
  override readonly options: RowOption<ProdTrans>[] = [
    ...endingOptions({
      cancel: () => this.cancalCurrProdTrans(),
      delete: () => this.deleteCurrProdTrans(),
    }),
    {
      text: 'Print or Email',
      // A draft or cancelled sale has no paper to print.
      show: ({ stat }) => !isDraftOrCancelled(stat),
      run: (order) => this.gotoPrintOrder(order),
    },
  ];

  protected override get showAudit(): boolean {
    return false;
  }

  /** The same in every country. */
  protected override get texts(): TodoTexts {
    // The fixed `false` picks the wording that isn't the Chinese one, while the side still decides
    // between purchase and sale.
    return todoTexts(this.side.kind === 'purchase', false);
  }

  protected override gotoPrintOrder(order: ProdTrans): Promise<void> {
    return this.openPdf(this.printService.getRentalSalesData(order), 'rental_order_detail.pdf');
  }
}

/*
 * Configures PricedOrderPage for buying. The party 'Supplier' makes isPurchase true there, so the
 * chosen company is stored as frId and the shipping warehouse is sent with the form.
 */
import { Component } from '@angular/core';
import { OrderFormConfig } from './order-form-config';
import { orderKit, PricedOrderPage } from './priced-order-page';

/** The form of a purchase order. */
@Component({
  selector: 'purchase',
  templateUrl: './priced-order-page.html',
  imports: [orderKit],
})
export class Purchase extends PricedOrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Purchase',
    party: 'Supplier',
    selectParty: (order) => this.gotoSelectSupplier(order),
    terms: { dueDate: 'Payment Date', termDays: true },
    warehouse: true,
  };
}

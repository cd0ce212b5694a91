/*
 * Configures PricedOrderPage for a sale. A newly picked customer is stored as toId, and then its
 * usual pay mode, terms and currency are applied.
 */
import { Component } from '@angular/core';
import { OrderFormConfig } from './order-form-config';
import { orderKit, PricedOrderPage } from './priced-order-page';

/** The form of a sales order. */
@Component({
  selector: 'sale',
  templateUrl: './priced-order-page.html',
  imports: [orderKit],
})
export class Sale extends PricedOrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Sale',
    party: 'Customer',
    selectParty: (order) => this.gotoSelectCustomer(order),
    terms: { dueDate: 'Payment Date', termDays: true },
  };
}

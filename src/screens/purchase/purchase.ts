/*
 * Sets up the shared order page for buying from a supplier, with a payment date, term days and a
 * warehouse. The behaviour and the template come from the order page.
 */
import { Component } from '@angular/core';
import { OrderKind } from '../order/order-kind';
import { orderKit, OrderPage } from '../order/order-page';

/** What the company buys from a supplier. */
@Component({
  selector: 'purchase',
  templateUrl: '../order/order-page.html',
  styleUrl: '../order/order-page.css',
  imports: [orderKit],
})
export class Purchase extends OrderPage {
  protected readonly kind: OrderKind = {
    title: 'Purchase',
    party: 'Supplier',
    picker: 'SupplierSelector',
    terms: { dueDate: 'Payment Date', termDays: true },
    warehouse: true,
  };
}

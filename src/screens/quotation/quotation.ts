/*
 * Sets up the shared order page for an offer to a customer. Its due date is labelled as the
 * expiry, and it asks for no term days.
 */
import { Component } from '@angular/core';
import { OrderKind } from '../order/order-kind';
import { orderKit, OrderPage } from '../order/order-page';

/** What the company offers a customer. */
@Component({
  selector: 'quotation',
  templateUrl: '../order/order-page.html',
  styleUrl: '../order/order-page.css',
  imports: [orderKit],
})
export class Quotation extends OrderPage {
  protected readonly kind: OrderKind = {
    title: 'Quotation',
    party: 'Customer',
    picker: 'CustomerSelector',
    terms: { dueDate: 'Expired Date' },
    settled: ['amtType'],
  };
}

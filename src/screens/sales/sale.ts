/*
 * Sets up the shared order page for sales: customers are picked with `CustomerSelector`, and the
 * terms offer a payment date and the term in days.
 */
import { Component } from '@angular/core';
import { OrderKind } from '../order/order-kind';
import { orderKit, OrderPage } from '../order/order-page';

/** What the company sells to a customer. */
@Component({
  selector: 'sale',
  templateUrl: '../order/order-page.html',
  styleUrl: '../order/order-page.css',
  imports: [orderKit],
})
export class Sale extends OrderPage {
  protected readonly kind: OrderKind = {
    title: 'Sale',
    party: 'Customer',
    picker: 'CustomerSelector',
    terms: { dueDate: 'Payment Date', termDays: true },
  };
}

/*
 * Sets up the shared order page for buying from a distributor's supplier. Unlike `Purchase`, it
 * names no terms and no warehouse, and it lists `amtType` as settled.
 */
import { Component } from '@angular/core';
import { OrderKind } from '../order/order-kind';
import { orderKit, OrderPage } from '../order/order-page';

/** What the company buys to distribute it. */
@Component({
  selector: 'rel-purchase',
  templateUrl: '../order/order-page.html',
  styleUrl: '../order/order-page.css',
  imports: [orderKit],
})
export class RelPurchase extends OrderPage {
  protected readonly kind: OrderKind = {
    title: 'Purchase',
    party: 'Supplier',
    picker: 'DistributorSupplierSelector',
    settled: ['amtType'],
  };
}

import { Component } from '@angular/core';
import { OrderKind } from '../order/order-kind';
import { orderKit, OrderPage } from '../order/order-page';

/** What the company sells to one that it is related to. */
@Component({
  selector: 'sale-to-rel',
  templateUrl: '../order/order-page.html',
  styleUrl: '../order/order-page.css',
  imports: [orderKit],
})
export class SaleToRel extends OrderPage {
  protected readonly kind: OrderKind = {
    title: 'Sale To Relation',
    party: 'Customer',
    picker: 'PartnerSelector',
    settled: ['payType', 'dueDate', 'termDays'],
  };
}

import { Component } from '@angular/core';
import { OrderFormConfig } from './order-form-config';
import { orderKit, OrderPage } from './order-page';

/** The form of a sales order. */
@Component({
  selector: 'sale',
  templateUrl: './order-page.html',
  styleUrl: './order-page.css',
  imports: [orderKit],
})
export class Sale extends OrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Sale',
    party: 'Customer',
    picker: 'CustomerSelector',
    terms: { dueDate: 'Payment Date', termDays: true },
  };
}

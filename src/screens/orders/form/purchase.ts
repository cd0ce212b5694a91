import { Component } from '@angular/core';
import { OrderFormConfig } from './order-form-config';
import { orderKit, OrderPage } from './order-page';

/** The form of a purchase order. */
@Component({
  selector: 'purchase',
  templateUrl: './order-page.html',
  styleUrl: './order-page.css',
  imports: [orderKit],
})
export class Purchase extends OrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Purchase',
    party: 'Supplier',
    picker: 'SupplierSelector',
    terms: { dueDate: 'Payment Date', termDays: true },
    warehouse: true,
  };
}

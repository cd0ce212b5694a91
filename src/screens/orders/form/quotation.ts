import { Component } from '@angular/core';
import { OrderFormConfig } from './order-form-config';
import { orderKit, OrderPage } from './order-page';

/** The form of a quotation. */
@Component({
  selector: 'quotation',
  templateUrl: './order-page.html',
  styleUrl: './order-page.css',
  imports: [orderKit],
})
export class Quotation extends OrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Quotation',
    party: 'Customer',
    picker: 'CustomerSelector',
    terms: { dueDate: 'Expired Date' },
    lockedOnSubmit: ['amtType'],
  };
}

import { Component } from '@angular/core';
import { OrderFormConfig } from './order-form-config';
import { orderKit, OrderPage } from './order-page';

/** The form of a sale to a related company. */
@Component({
  selector: 'sale-to-rel',
  templateUrl: './order-page.html',
  styleUrl: './order-page.css',
  imports: [orderKit],
})
export class SaleToRel extends OrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Sale To Relation',
    party: 'Customer',
    picker: 'PartnerSelector',
    lockedOnSubmit: ['payType', 'dueDate', 'termDays'],
  };
}

/*
 * Configures PricedOrderPage for a quotation, whose chosen customer is stored as toId. The
 * lockedOnSubmit fields are handed to headForm on submit, while a plain Save passes no such list.
 */
import { Component } from '@angular/core';
import { OrderFormConfig } from './order-form-config';
import { orderKit, PricedOrderPage } from './priced-order-page';

/** The form of a quotation. */
@Component({
  selector: 'quotation',
  templateUrl: './priced-order-page.html',
  imports: [orderKit],
})
export class Quotation extends PricedOrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Quotation',
    party: 'Customer',
    selectParty: (order) => this.gotoSelectCustomer(order),
    inclusiveText: '',
    terms: { dueDate: 'Expired Date' },
    lockedOnSubmit: ['amtType'],
  };
}

/*
 * Configures PricedOrderPage for selling to a related company. Its picker stores the buyer and
 * refreshes the form, without applying the buyer's usual terms and currency as gotoSelectCustomer
 * does.
 */
import { Component } from '@angular/core';
import { OrderFormConfig } from './order-form-config';
import { orderKit, PricedOrderPage } from './priced-order-page';

/** The form of a sale to a related company. */
@Component({
  selector: 'sale-to-rel',
  templateUrl: './priced-order-page.html',
  imports: [orderKit],
})
export class SaleToRel extends PricedOrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Sale To Relation',
    party: 'Customer',
    selectParty: (order) => this.gotoSelectPartner(order),
    lineName: 'prodName',
    lockedOnSubmit: ['payType', 'dueDate', 'termDays'],
  };
}

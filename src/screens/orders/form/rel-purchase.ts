import { Component } from '@angular/core';
import { OrderFormConfig } from './order-form-config';
import { orderKit, OrderPage } from './order-page';

/** The form of a distributor's purchase order. */
@Component({
  selector: 'rel-purchase',
  templateUrl: './order-page.html',
  styleUrl: './order-page.css',
  imports: [orderKit],
})
export class RelPurchase extends OrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Purchase',
    party: 'Supplier',
    picker: 'DistributorSupplierSelector',
    lockedOnSubmit: ['amtType'],
  };
}

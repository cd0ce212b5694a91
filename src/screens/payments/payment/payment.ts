import { Component } from '@angular/core';
import { PaymentBase, paymentKit } from './payment-base';
import { PAYMENT, PaymentSide } from './payment-sides';

/** Pays the invoices of a supplier. */
@Component({
  selector: 'payment',
  templateUrl: './payment-base.html',
  styleUrl: './payment-base.css',
  imports: [paymentKit],
})
export class Payment extends PaymentBase {
  protected readonly side: PaymentSide = PAYMENT;
}

/*
 * Sets the shared list to PAYMENT, where the company is in frId, and begins a new payment as a
 * draft whose payee is chosen in the form.
 */
import { Component } from '@angular/core';
import { mnyTransListKit } from '../mny-trans-list';
import { PaymentList } from './payment-list';
import { PAYMENT } from './payment-sides';

/** What the company has paid to its suppliers. */
@Component({
  selector: 'payment-mgt',
  templateUrl: './payment-list.html',
  imports: [mnyTransListKit],
})
export class PaymentMgt extends PaymentList {
  protected readonly side = PAYMENT;

  protected createDraft() {
    return this.mnyTransService.gotoMnyTransPaymentWithoutPayee();
  }
}

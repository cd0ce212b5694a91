import { Component } from '@angular/core';
import { PaymentList, paymentListKit } from './payment-list';
import { PAYMENT } from './payment-sides';

/** What the company has paid to its suppliers. */
@Component({
  selector: 'payment-mgt',
  templateUrl: './payment-list.html',
  imports: [paymentListKit],
})
export class PaymentMgt extends PaymentList {
  protected readonly side = PAYMENT;

  protected createDraft() {
    return this.mnyTransService.gotoMnyTransPaymentWithoutPayee();
  }
}

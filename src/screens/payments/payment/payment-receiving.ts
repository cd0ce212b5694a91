/*
 * Sets the shared form to RECEIPT and lists what the chosen customer still owes the company.
 */
import { Component } from '@angular/core';
import { Loader } from '@screens/base/loading/loader';
import { PaymentBase, paymentKit } from './payment-base';
import { PaymentSide, RECEIPT } from './payment-sides';

/** Receives the money for the invoices of a customer. */
@Component({
  selector: 'payment-receiving',
  templateUrl: './payment-base.html',
  styleUrl: './payment-base.css',
  imports: [paymentKit],
})
export class PaymentReceiving extends PaymentBase {
  protected readonly side: PaymentSide = RECEIPT;
  readonly currInvList = new Loader(() => this.loadingPayerPendingPaidInvList());

  private loadingPayerPendingPaidInvList() {
    // The company is the seller and comes first. The payer is read at each load, so a change of
    // customer takes effect.
    return this.findOpenInvoices(this.owner, this.record?.payment.frId);
  }
}

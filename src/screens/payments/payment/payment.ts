/*
 * Sets the shared form to PAYMENT and lists what the company still owes the chosen supplier.
 */
import { Component } from '@angular/core';
import { Loader } from '@screens/base/loading/loader';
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
  readonly currInvList = new Loader(() => this.loadingPayeePendingPaidInvList());

  private loadingPayeePendingPaidInvList() {
    // Money runs against the direction of the invoice: the payee in toId is the seller, so it
    // comes first.
    return this.findOpenInvoices(this.record?.payment.toId, this.owner);
  }
}

/*
 * Sets the shared list to RECEIPT, where the company is in toId, and begins a new receipt as a
 * draft whose payer is chosen in the form.
 */
import { Component } from '@angular/core';
import { mnyTransListKit } from '../mny-trans-list';
import { PaymentList } from './payment-list';
import { RECEIPT } from './payment-sides';

/** What the company has received from its customers. */
@Component({
  selector: 'payment-receiving-mgt',
  templateUrl: './payment-list.html',
  imports: [mnyTransListKit],
})
export class PaymentReceivingMgt extends PaymentList {
  protected readonly side = RECEIPT;

  protected createDraft() {
    return this.mnyTransService.gotoMnyTransReceivingWithoutPayer();
  }
}

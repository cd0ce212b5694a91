/*
 * Lists the counter orders whose statMny is MNY_WATTING_PAYMENT, using the same base class and
 * template as the list of held orders.
 */
import { Component } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { kit } from '@screens/shared/page/kit';
import { CounterOrderList } from './counter-order-list';

@Component({
  selector: 'pos-pending-payment-order',
  templateUrl: './counter-order-list.html',
  imports: [kit],
})
export class POSPendingPaymentOrder extends CounterOrderList {
  protected readonly title = 'Pending Payment';
  protected readonly filter = { statMny: StatusParam.MNY_WATTING_PAYMENT };
}

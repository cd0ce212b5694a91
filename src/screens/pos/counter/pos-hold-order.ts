/*
 * Lists the counter orders whose stat is TRANS_KEEP; the class itself supplies only a heading and
 * a filter to CounterOrderList.
 */
import { Component } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { kit } from '@screens/shared/page/kit';
import { CounterOrderList } from './counter-order-list';

@Component({ selector: 'pos-hold-order', templateUrl: './counter-order-list.html', imports: [kit] })
export class POSHoldOrder extends CounterOrderList {
  protected readonly title = 'Hold Order';
  protected readonly filter = { stat: StatusParam.TRANS_KEEP };
}

/*
 * Shows the counter orders whose status is TRANS_PO, through the list template and base class that
 * it shares with the screen of today's orders. Tables are shown, and `open` stays undefined.
 */
import { Component } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { kit } from '@screens/shared/page/kit';
import { CounterOrderList } from './counter-order-list';

@Component({
  selector: 'pos-placing-order',
  templateUrl: './counter-order-list.html',
  imports: [kit],
})
export class POSPlacingOrder extends CounterOrderList {
  protected readonly title = 'Placing Order';
  protected readonly filter = { stat: StatusParam.TRANS_PO };
  protected override showTable = true;
  protected override open?: (order: ProdTrans) => Promise<void> = undefined;
}

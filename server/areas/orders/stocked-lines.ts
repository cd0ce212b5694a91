import { SystemParam } from '@app/core/entity/system-param';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
import { skipPicking } from '@server/areas/deliveries/picking';
import { deliveries } from '@server/areas/deliveries/tables';
import { Call } from '@server/channel/call';
import { isIncomingTransfer } from './orders';
import { orderLines, orders } from './tables';

/**
 * Brings the order lines of which nothing has moved up to date with products that are no longer kept in
 * stock. Goods of a transfer have left its sender, and those of a billed purchase are booked as expected,
 * so these are still taken into stock.
 */
export function stopStocking(call: Call, prodId: number[]): void {
  const { store } = call;
  const untouched = { prodId, invt: SystemParam.RS_YES, deliyQty: 0 };
  for (const { prodTransItmId, prodTransId, invQty } of store.find(orderLines, untouched)) {
    const order = store.get(orders, prodTransId)!;
    const isBilledPurchase = isPurchaseTrans(order.transType) && invQty > 0;
    if (isIncomingTransfer(order) || isBilledPurchase) continue;
    store.update(orderLines, prodTransItmId, { invt: SystemParam.RS_NO });
    for (const delivery of store.find(deliveries, { transId: prodTransId })) {
      skipPicking(call, delivery);
    }
  }
}

import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Store } from '@server/store/store';
import { linesOf } from './deliveries';
import { deliveries, Delivery, deliveryLines, placements } from './tables';

/** What marks the receiving order that a goods receipt has open. It has at most one. */
export function openReceivingOrderOf({ prodTransfId: parId }: Delivery) {
  return { parId, type: TypeParam.PRODTRANSF_T_INBOUND, stat: StatusParam.PRODTRANSF_RECEIVING };
}

export function dropReceivingOrder(store: Store, receipt: Delivery): void {
  const receiving = store.first(deliveries, openReceivingOrderOf(receipt));
  if (!receiving) return;
  for (const { prodTransfItmId } of linesOf(store, receiving)) dropLine(store, prodTransfItmId);
  store.delete(deliveries, receiving.prodTransfId);
}

export function dropLine(store: Store, prodTransfItmId: number): void {
  store.delete(placements, { frId: prodTransfItmId });
  store.delete(deliveryLines, prodTransfItmId);
}

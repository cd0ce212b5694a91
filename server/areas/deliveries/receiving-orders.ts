import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { findOpenSpace, findSpace } from '@server/areas/stock/spaces';
import { Call } from '@server/channel/call';
import { findAddress } from '@server/documents/addresses';
import { Store } from '@server/store/store';
import { linesOf, UNDER_WAY } from './deliveries';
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

/** The warehouse to which a purchase is shipped, else the first one that takes goods. */
export function receivingWarehouse(store: Store, transId: number): number {
  const type = TypeParam.TRANSFADDR_T_TRANS_SHIPPING;
  const warehouseId = findAddress(store, { type, owner: transId })?.warehouseId;
  return (findOpenSpace(store, { warehouseId: warehouseId || undefined }) ?? findSpace(store, {}))
    .owner;
}

/**
 * Sends goods that have yet to arrive to another warehouse, once their order names one or other places
 * take goods. The spaces that were chosen for them are dropped.
 */
export function redirectReceipts({ store, owner: toId }: Call, transId?: number): void {
  // As long as no place takes goods, the receipts stay as they are.
  if (!findOpenSpace(store, {})) return;
  const stat = [StatusParam.PRODTRANSF_CREATE, ...UNDER_WAY];
  for (const receipt of store.find(deliveries, { transId, toId, stat })) {
    const toWarehouseId = receivingWarehouse(store, receipt.transId);
    if (toWarehouseId === receipt.toWarehouseId) continue;
    store.update(deliveries, receipt.prodTransfId, { toWarehouseId });
    const receiving = store.first(deliveries, openReceivingOrderOf(receipt));
    for (const { prodTransfItmId: frId } of receiving ? linesOf(store, receiving) : []) {
      store.delete(placements, { frId });
    }
  }
}

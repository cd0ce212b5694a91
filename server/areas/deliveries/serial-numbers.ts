/*
 * Ties serial numbers to the delivery order they leave with, and keeps them in step with the
 * picked batches. Registering a number assigns it first, picks the goods again if its batch isn't
 * covered, and then checks the result. Shipping compares the numbers with the delivery's
 * quantities, repeats the batch check and transfers the numbers out. Both paths rely on
 * findUnpicked, which sets the numbers held against the pick lines.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { totalQty } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { isProdSerialNumLogDeleteable } from '@app/core/entity/status-rules';
import { isOutgoing } from '@app/wms/entity/prod-transf';
import {
  assignSerialNumber,
  releaseSerialNumbers,
  transferOutSerialNumbers,
} from '@server/areas/stock/serial-numbers';
import { batches, serialNumbers } from '@server/areas/stock/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { listedRows } from '@server/channel/rows';
import { readDocument } from '@server/documents/access';
import { Store } from '@server/store/store';
import { isWithdrawn, linesOf } from './deliveries';
import { findPickOrder, pickedGoods } from './pick-orders';
import { pickAgain } from './picking';
import { deliveries, Delivery } from './tables';

const { PICKTRANS_CREATE, PICKTRANS_PICKED } = StatusParam;

/** The serial numbers of the pieces that leave with a delivery order. */
export const serialNumberActions: Area = {
  ...signedIn({ getProdSerialNumLogListForDeliveryOrder }),
  ...requireRight([FuncParam.PRODSERIALNUMEDIT], { registerProdSerialNumForDeliveryOrder }),
  ...requireRight([FuncParam.PRODSERIALNUM_REGISTER], {
    deleteProdSerialNumLogListForDeliveryOrder,
  }),
};

function getProdSerialNumLogListForDeliveryOrder(call: Call) {
  const { id } = readDocument(call, deliveries, call.number('prodSerialNumLog.toIdOwner'));
  return { ProdSerialNumLog: call.store.find(serialNumbers, { prodTransfId: id }) };
}

function registerProdSerialNumForDeliveryOrder(call: Call): string {
  const { id, record: delivery } = readDocument(call, deliveries, call.id(deliveries));
  // Numbers can be added to outgoing deliveries only, and no longer once they are withdrawn.
  if (!isOutgoing(delivery) || isWithdrawn(delivery.stat)) refuse('This can no longer be changed');
  // The number is assigned before the checks because they, like pickAgain, read the delivery's
  // numbers from the store.
  assignSerialNumber(call, id, linesOf(call.store, delivery));
  // Picking again starts from the scanned pieces, which may bring in the missing batch. If it
  // doesn't, the check that follows refuses the number.
  if (findUnpicked(call.store, delivery)) pickAgain(call, delivery);
  checkPickedBatches(call.store, delivery);
  // For a delivery already in this status, a late number is transferred out right away.
  if (delivery.stat === StatusParam.PRODTRANSF_DLV) transferOutSerialNumbers(call.store, id);
  return 'Save successfully';
}

function deleteProdSerialNumLogListForDeliveryOrder(call: Call): string {
  for (const { prodSerialNumLogId, prodTransfId, stat } of listedRows(call, serialNumbers)) {
    // The listed numbers may belong to different deliveries, so each row has its own delivery
    // read.
    readDocument(call, deliveries, prodTransfId);
    if (!isProdSerialNumLogDeleteable(stat)) refuse('This can no longer be changed');
    releaseSerialNumbers(call.store, prodTransfId, [prodSerialNumLogId]);
  }
  return 'Deleted';
}

/** A quantity may have been lowered since its serial numbers were registered. */
export function shipSerialNumbers(store: Store, delivery: Delivery): void {
  const { prodTransfId } = delivery;
  const held = store.find(serialNumbers, { prodTransfId });
  const lines = linesOf(store, delivery);
  for (const { prodId, prodName: name } of held) {
    const pieces = totalQty(lines.filter((line) => line.prodId === prodId));
    // Numbers and quantities are compared per product over all its lines. A total of 2.5 is
    // rounded up and allows three numbers, while a fourth is refused.
    if (held.filter((one) => one.prodId === prodId).length > Math.ceil(pieces)) {
      refuse('{{name}} has more serial numbers than pieces', { name });
    }
  }
  // Both checks come before the transfer, so numbers that don't fit are refused while they are
  // still with the delivery.
  checkPickedBatches(store, delivery);
  transferOutSerialNumbers(store, prodTransfId);
}

/** While a delivery is picked, its serial numbers have to be of the batches that leave with it. */
function checkPickedBatches(store: Store, delivery: Delivery): void {
  const unpicked = findUnpicked(store, delivery);
  if (unpicked) {
    refuse('The piece {{name}} is not among the picked goods', { name: unpicked.prodSerialNum });
  }
}

/**
 * One of a delivery's serial numbers of whose batch fewer pieces were picked. Numbers may also be
 * scanned once the goods have left, whatever their batch. So one that is empty can still have some.
 */
function findUnpicked(store: Store, delivery: Delivery) {
  const pickOrder = findPickOrder(store, delivery, [PICKTRANS_CREATE, PICKTRANS_PICKED]);
  // Without a pending or picked pick order there is nothing to compare with, and any batch will
  // do.
  if (!pickOrder) return undefined;
  const picked = pickedGoods(store, pickOrder);
  const held = store.find(serialNumbers, { prodTransfId: delivery.prodTransfId });
  return held.findLast(({ invtItmId }) => {
    const isOfBatch = (one: { invtItmId: number }) => one.invtItmId === invtItmId;
    // Three numbers of a batch with two pieces picked are too many. With 2.5 picked, rounding up
    // lets all three pass. A batch that wasn't picked has no matching pick lines, so a single
    // number exceeds it.
    const isTooMany = held.filter(isOfBatch).length > Math.ceil(totalQty(picked.filter(isOfBatch)));
    return isTooMany && store.get(batches, invtItmId)!.qtyLeft > 0;
  });
}

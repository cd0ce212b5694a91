/*
 * Moves the goods of whole deliveries in one go. The action takes each listed id through
 * pendingDelivery and hands the record to deliver, which ships or receives depending on the
 * direction. Both paths get their quantities from goodsToMove, and finishMovement runs last.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isOutgoing } from '@app/wms/entity/prod-transf';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { siteHas } from '@server/channel/rights';
import { listedIds } from '@server/channel/rows';
import { setDocumentState } from '@server/documents/changes';
import { dropPreparations } from './cancellation';
import { pendingDelivery } from './deliveries';
import { finishMovement, isFromStock, receiveGoods, shipGoods } from './movements';
import { goodsToMove } from './ordered-goods';
import { findPickOrder, pickedGoods } from './pick-orders';
import { shipSerialNumbers } from './serial-numbers';
import { deliveries, Delivery, pickOrders } from './tables';

const { PICKTRANS_PICKED, PICKTRANS_DLV } = StatusParam;

export const deliveringActions: Area = signedIn({ delyProdTransfList });

/** Moves all the goods at once. Where there are warehouses, only picked goods are delivered so. */
function delyProdTransfList(call: Call): string {
  for (const id of listedIds(call, deliveries)) deliver(call, pendingDelivery(call, id));
  return 'Update successfully';
}

/**
 * Doesn't check the delivery's state itself, so callers must pass one that is pending, as
 * pendingDelivery returns.
 */
export function deliver(call: Call, delivery: Delivery): void {
  dropPreparations(call, delivery);
  if (isOutgoing(delivery)) ship(call, delivery);
  else receive(call, delivery);
  finishMovement(call, delivery);
}

function ship(call: Call, delivery: Delivery): void {
  const pickOrder = findPickOrder(call.store, delivery, PICKTRANS_PICKED);
  const shipped = goodsToMove(call, delivery);
  // Picking is demanded only if the site has warehouses and at least one of the goods passes
  // isFromStock. A delivery with none of those ships without a pick order, and picked below is
  // then undefined.
  if (!pickOrder && siteHas(call, FuncParam.WAREHOUSE) && shipped.some(isFromStock)) {
    refuse('Please pick the goods first');
  }
  for (const goods of shipped) {
    const picked = pickOrder && pickedGoods(call.store, pickOrder, goods.prodTransfItmId);
    shipGoods(call, delivery, goods, picked);
  }
  shipSerialNumbers(call.store, delivery);
  if (pickOrder) setDocumentState(call, pickOrders, pickOrder.pickTransId, { stat: PICKTRANS_DLV });
}

function receive(call: Call, receipt: Delivery): void {
  if (siteHas(call, FuncParam.WAREHOUSE)) refuse('Please receive the goods into a warehouse');
  for (const goods of goodsToMove(call, receipt)) {
    // The whole quantity comes in as a single part that carries nothing else, so 12 units give [{
    // qty: 12 }].
    receiveGoods(call, receipt, goods, [{ qty: goods.qty }]);
  }
}

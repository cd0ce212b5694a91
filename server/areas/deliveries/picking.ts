/*
 * Decides whether a delivery order has goods to pick, and sets those goods aside on a pick order.
 * Starting to pick checks the delivery, cancels a pending pick order for another warehouse, notes
 * the new warehouse and derives a fresh pick order. The lines of that order come from the same
 * helper that fills it again when a scanned piece turns out not to be among them. Each pick line
 * joins a batch to a line of the delivery, so what was set aside can later be released from the
 * pick lines alone.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isPickTransCancelable, isPickTransDeleteable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { isOutgoing } from '@app/wms/entity/prod-transf';
import { pick, release } from '@server/areas/stock/picks';
import { placeName } from '@server/areas/stock/spaces';
import { serialNumbers, warehouses } from '@server/areas/stock/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { siteHas } from '@server/channel/rights';
import { list, one } from '@server/channel/standard-actions';
import {
  deriveDocument,
  setDocumentState,
  setListedState,
  setListedStatus,
} from '@server/documents/changes';
import { listLines } from '@server/documents/lines';
import { notAfterToday } from '@server/store/days';
import { isPending, pendingDelivery } from './deliveries';
import { isFromStock } from './movements';
import { goodsToMove, stockedLines } from './ordered-goods';
import { cancelPendingPickOrder, findPickOrder, pickedGoods } from './pick-orders';
import { deliveries, Delivery, pickLines, pickOrders } from './tables';

const { PICKTRANS_CREATE, PICKTRANS_PICKED, PICKTRANS_CANCEL, PICKTRANS_DELETE } = StatusParam;
const { PRODTRANSF_CONFIRM, PRODTRANSF_PICKED } = StatusParam;

export const PICKERS = [FuncParam.WAREHOUSE, FuncParam.DOCREATE];

export const startPickingActions: Area = signedIn({ gotoPickingByAuto });

/**
 * The three changes each have their own condition on the present status. Marking as picked is open
 * only to orders in PICKTRANS_CREATE, so a cancelled or already picked one doesn't qualify.
 */
export const pickOrderActions: Area = requireRight(PICKERS, {
  getPickTransList: list(pickOrders),
  getPickTransByAttr: one(pickOrders),
  getPickTransItmList: listLines(pickOrders, pickLines),
  donePickTransList: setListedStatus(
    pickOrders,
    PICKTRANS_PICKED,
    (stat) => stat === PICKTRANS_CREATE,
  ),
  disablePickTransList: setListedState(
    pickOrders,
    isPickTransCancelable,
    { stat: PICKTRANS_CANCEL },
    'Cancelled',
  ),
  deletePickTransListByStat: setListedState(pickOrders, isPickTransDeleteable, {
    stat: PICKTRANS_DELETE,
  }),
});

/**
 * Makes a delivery order "Picked" if none of its goods are kept in stock, or else one to be picked. This is
 * decided once it is submitted and approved, not while its quantities are typed, and again when a product's
 * "Inventory" is switched.
 */
export function updatePicking(call: Call, delivery: Delivery): void {
  const { type, stat, prodTransfId } = delivery;
  if (!isPending(delivery) || !isOutgoing(delivery) || type !== TypeParam.PRODTRANSF_T_DO) return;
  // Without the WAREHOUSE function the site has no picking step, so the status stays as it is.
  if (!siteHas(call, FuncParam.WAREHOUSE)) return;
  // One stocked line is enough to make the whole delivery one to be picked. With none, it counts
  // as picked at once, and its warehouse is reset to 0 because nothing leaves one.
  const isToPick = stockedLines(call, delivery).length > 0;
  const state = isToPick
    ? { stat: PRODTRANSF_CONFIRM }
    : { stat: PRODTRANSF_PICKED, frWarehouseId: 0 };
  // A delivery that already has the right status is left alone. So is one whose pick order is
  // picked: it would otherwise fall back to PRODTRANSF_CONFIRM while its goods are still set
  // aside.
  if (stat === state.stat || findPickOrder(call.store, delivery, PICKTRANS_PICKED)) return;
  setDocumentState(call, deliveries, prodTransfId, state);
}

/** Sets the goods of a delivery aside. A pending pick order stays, unless it is for elsewhere. */
function gotoPickingByAuto(call: Call): string {
  const delivery = pendingDelivery(call, call.id(deliveries));
  if (!isOutgoing(delivery) || delivery.stat !== PRODTRANSF_CONFIRM) {
    refuse('This can no longer be changed');
  }
  const frWarehouseId = call.field('prodTransf.frWarehouseId', warehouses);
  if (!frWarehouseId) refuse('Please select a warehouse');
  const pending = findPickOrder(call.store, delivery, PICKTRANS_CREATE);
  // Asking again for the same warehouse keeps the pending order and its batches. With warehouse 3
  // noted, posting 3 ends here, while posting 5 cancels the pending order and makes another.
  if (pending && delivery.frWarehouseId === frWarehouseId) return 'Done';
  // This has to come before the new order is made, or the delivery would have two that aren't
  // cancelled.
  cancelPendingPickOrder(call, delivery);
  call.store.update(deliveries, delivery.prodTransfId, { frWarehouseId });
  createPickOrder(call, delivery, frWarehouseId);
  return 'Done';
}

/**
 * The delivery's id is stored as transId, by which findPickOrder gets the order back. The order
 * has to exist before its lines, since they carry its id.
 */
function createPickOrder(call: Call, delivery: Delivery, frWarehouseId: number): void {
  const { prodTransfId: transId, frId, frName, toId, toName } = delivery;
  const { pickTransId } = deriveDocument(call, pickOrders, {
    transId,
    frId,
    frName,
    toId,
    toName,
    transDate: notAfterToday(delivery.transfDate),
    stat: PICKTRANS_CREATE,
  });
  // The warehouse is handed over explicitly, because the delivery was read before its warehouse
  // was updated.
  pickGoods(call, { ...delivery, frWarehouseId }, pickTransId);
}

/** Picks a delivery's goods anew, since the piece that was scanned last is none of them. */
export function pickAgain(call: Call, delivery: Delivery): void {
  const { store } = call;
  const pickOrder = findPickOrder(store, delivery, [PICKTRANS_CREATE, PICKTRANS_PICKED]);
  if (!pickOrder) return;
  const { pickTransId } = pickOrder;
  // The goods are released before the pick lines are deleted, since pickedGoods reads them from
  // those lines. The pick order itself keeps its id and status.
  release(store, pickedGoods(store, pickOrder));
  store.delete(pickLines, { pickTransId });
  pickGoods(call, delivery, pickTransId);
}

/** The pieces whose serial numbers the delivery has, and for the rest the oldest goods. */
function pickGoods(call: Call, delivery: Delivery, pickTransId: number): void {
  const { store } = call;
  const { prodTransfId, frWarehouseId: warehouseId } = delivery;
  let scanned = store.find(serialNumbers, { prodTransfId });
  for (const { prodTransfItmId, prodId, prodName, qty } of goodsToMove(call, delivery).filter(
    isFromStock,
  )) {
    // Each scanned piece is used for one line only. With three pieces of a product and lines of 2
    // and 4, the first line takes two pieces and the second gets the third, leaving other goods to
    // make up the rest. A fractional quantity is cut off here, so 2.5 takes at most two pieces.
    const ofLine = scanned.filter((piece) => piece.prodId === prodId).slice(0, qty);
    scanned = scanned.filter((piece) => !ofLine.includes(piece));
    const pieces = ofLine.map(({ invtItmId }) => invtItmId);
    // A line may be served from several batches and then gets one pick line for each portion: 5
    // pieces found as 2 and 3 give two rows with the same toId.
    for (const portion of pick(store, { prodId, qty, warehouseId, pieces })) {
      store.insert(pickLines, {
        pickTransId,
        frId: portion.batch.invtItmId,
        frName: placeName(store, portion.batch.storageSpaceId),
        toId: prodTransfItmId,
        prodName,
        qty: portion.qty,
        text2: portion.batch.batchRef,
      });
    }
  }
}

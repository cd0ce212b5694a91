/*
 * Gathers what arrives for a goods receipt, notes the storage spaces it goes to, and stocks it all
 * in one step. The first gathered line creates a receiving order that points to the receipt
 * through parId, and placements hang on the lines of that order. Finishing matches the gathered
 * lines to the receipt's goods by prodTransItmId, splits them by their placements and passes them
 * on as lots. Changes to gathered lines and placements first make sure that the receiving order is
 * still open and its receipt still pending.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { quantity, totalQty } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { isOutgoing, ProdTransf } from '@app/wms/entity/prod-transf';
import { StorageSpaceItm } from '@app/wms/entity/storage-space-itm';
import { findSpace, placeName } from '@server/areas/stock/spaces';
import { batches, storageSpaces } from '@server/areas/stock/tables';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { getRow, listedIds, listedRows } from '@server/channel/rows';
import { readDocument } from '@server/documents/access';
import { Above } from '@server/store/store';
import { linesOf, pendingDelivery } from './deliveries';
import { readDeliveryLine } from './lists';
import { finishMovement, receiveGoods } from './movements';
import { goodsOf } from './ordered-goods';
import { dropLine, dropReceivingOrder, openReceivingOrderOf } from './receiving-orders';
import { deliveries, Delivery, DeliveryLine, deliveryLines, placements } from './tables';

const { PRODTRANSF_RECEIVING, PRODTRANSF_RECEIVED } = StatusParam;

/** What has arrived of a goods receipt is gathered on a receiving order, and stocked at its end. */
export const receivingActions: Area = signedIn({
  getReceivingTransfByTransf,
  createReceivingItm,
  deleteReceivingProdTransfItmList,
  receivingProdTransf,
});

export const placementActions: Area = signedIn({
  getStorageSpaceItmList,
  addStorageSpaceItm,
  deleteStorageSpaceItmList,
});

function getReceivingTransfByTransf(call: Call): Partial<ProdTransf> {
  const { record } = readDocument(call, deliveries, call.id(deliveries));
  // An id of 0 says that nothing is being gathered yet, which is no error.
  return call.store.first(deliveries, openReceivingOrderOf(record)) ?? { prodTransfId: 0 };
}

function createReceivingItm(call: Call): Delivery {
  const { store } = call;
  const receipt = pendingDelivery(call, call.id(deliveries));
  // A delivery order is answered as if it didn't exist, since only goods that come in can be
  // received.
  if (isOutgoing(receipt)) notFound(deliveries);
  const id = call.id(deliveryLines);
  // The line is sought among the goods of this receipt, so the id of another delivery's line is
  // not found.
  const line = goodsOf(call, receipt).find((one) => one.prodTransfItmId === id);
  const { prodTransItmId, prodId, prodName, unit, qty } = line ?? notFound(deliveryLines);

  const open = openReceivingOrderOf(receipt);
  // The new order is inserted with the very fields it is sought by, so the next line finds it
  // instead of opening a second one.
  const receiving =
    store.first(deliveries, open) ?? store.insert(deliveries, { ...open, owner: call.owner });
  const { prodTransfId } = receiving;
  // Goods may arrive in parts. If 10 are expected and 4 are gathered, at most 6 more can be
  // entered.
  const gathered = totalQty(store.find(deliveryLines, { prodTransfId, prodTransItmId }));
  // The form's values are spread first, so the checked quantity and the receipt's own product
  // details take precedence over them.
  store.insert(deliveryLines, {
    ...call.record(deliveryLines),
    qty: postedQty(call, 'prodTransfItm.qty', qty - gathered, prodName),
    prodTransfId,
    prodTransItmId,
    prodId,
    prodName,
    unit,
  });
  return receiving;
}

function deleteReceivingProdTransfItmList(call: Call): string {
  for (const id of listedIds(call, deliveryLines)) {
    // The receiving order is found through the line, so it has to be looked up before the line is
    // dropped.
    const { receiving, receipt } = openLine(call, id);
    dropLine(call.store, id);
    // A receiving order doesn't outlive its last line. The next goods to arrive open a new one.
    if (!linesOf(call.store, receiving).length) dropReceivingOrder(call.store, receipt);
  }
  return 'Deleted';
}

/** Completes the goods receipt. What was given no space goes into the first one of the warehouse. */
function receivingProdTransf(call: Call): string {
  const { store } = call;
  const { receiving, receipt } = openReceiving(call, call.id(deliveries, 'receivingTransf'));
  const arrived = linesOf(store, receiving);
  // This check precedes the loop, so too large a quantity is refused before any goods are stocked.
  checkArrived(arrived, linesOf(store, receipt));
  for (const goods of goodsOf(call, receipt)) {
    // Goods of which nothing has arrived are passed on as well, with an empty list of lots.
    const lines = arrived.filter(({ prodTransItmId }) => prodTransItmId === goods.prodTransItmId);
    const lots = lines.flatMap(({ prodTransfItmId: frId, qty, batchRef, date1 }) => {
      const placed = store.find(placements, { frId });
      // A line of 10 with placements of 4 and 3 becomes three lots: 4 and 3 in their spaces, and 3
      // without one. If everything is placed, the rest is 0 and is left out. Each lot keeps the
      // batch reference and date of its line.
      const rest = { qty: quantity(qty - totalQty(placed)), storageSpaceId: undefined };
      const parts = rest.qty ? [...placed, rest] : placed;
      return parts.map(({ qty, storageSpaceId }) => ({ qty, storageSpaceId, batchRef, date1 }));
    });
    receiveGoods(call, receipt, goods, lots);
  }
  // From here on openReceiving refuses the order, so the same goods can't be received twice.
  store.update(deliveries, receiving.prodTransfId, { stat: PRODTRANSF_RECEIVED });
  finishMovement(call, receipt);
  return 'Save successfully';
}

/** The receipt's quantities may have been lowered since the goods were gathered. */
function checkArrived(arrived: DeliveryLine[], expected: DeliveryLine[]): void {
  for (const { prodTransItmId, prodName: name, qty } of expected) {
    const lines = arrived.filter((line) => line.prodTransItmId === prodTransItmId);
    // If 8 were gathered and the receipt was then lowered to 6, finishing is refused until
    // gathered lines are removed. Fewer than expected is accepted.
    if (totalQty(lines) > qty) refuse('Only {{qty}} of {{name}} left', { qty, name });
  }
}

/** Where the goods of a received line go, or else where a product lies. */
function getStorageSpaceItmList(call: Call): { StorageSpaceItm: Partial<StorageSpaceItm>[] } {
  const { store } = call;
  const frId = call.number('storageSpaceItm.frId');
  if (frId) {
    readDeliveryLine(call, frId);
    return { StorageSpaceItm: store.find(placements, { frId }) };
  }
  checkRight(call, FuncParam.DOCREATE, FuncParam.WAREHOUSE);
  const inStock = { prodId: call.number('storageSpaceItm.prodId'), qtyLeft: new Above(0) };
  // Batches that share a space are summed into one entry, so 5 and 2 left in the same space show
  // as 7. Used-up batches are left out.
  const places = store.sums(batches, ['qtyLeft'], ['storageSpaceId'], inStock);
  return {
    StorageSpaceItm: places.map(({ storageSpaceId, qtyLeft }) => ({
      storageAreaId: store.get(storageSpaces, storageSpaceId)?.storageAreaId,
      storageSpaceId,
      qty: quantity(qtyLeft),
    })),
  };
}

function addStorageSpaceItm(call: Call): string {
  const { store } = call;
  const frId = call.number('storageSpaceItm.frId');
  const { line, receipt } = openLine(call, frId);
  // The space is looked up together with the receipt's warehouse, and the ids that are stored come
  // from the space found, not from the form.
  const { storageAreaId, storageSpaceId } = findSpace(store, {
    warehouseId: receipt.toWarehouseId,
    storageSpaceId: call.number('storageSpaceItm.storageSpaceId'),
  });
  // A line of 10 with 4 and 3 already placed has room for 3 more.
  const unplaced = line.qty - totalQty(store.find(placements, { frId }));
  store.insert(placements, {
    frId,
    storageAreaId,
    storageSpaceId,
    storageSpace: placeName(store, storageSpaceId),
    qty: postedQty(call, 'storageSpaceItm.qty', unplaced, line.prodName),
  });
  return 'Save successfully';
}

function deleteStorageSpaceItmList(call: Call): string {
  for (const { storageSpaceItmId, frId } of listedRows(call, placements)) {
    // Called only for its refusal: placements of a finished receiving order have to stay.
    openLine(call, frId);
    call.store.delete(placements, storageSpaceItmId);
  }
  return 'Deleted';
}

/** A quantity of the form: more than nothing, and at most what is left. */
function postedQty(call: Call, field: string, left: number, name: string): number {
  const qty = quantity(call.field(field, 'real'));
  if (!qty) refuse('Please enter the quantity');
  // The rest falls below zero if the receipt was lowered after goods were gathered: 6 expected
  // less 8 gathered gives -2. The message then names 0 as what is left.
  const most = Math.max(0, quantity(left));
  return qty <= most ? qty : refuse('Only {{qty}} of {{name}} left', { qty: most, name });
}

interface OpenReceiving {
  receiving: Delivery;
  receipt: Delivery;
}

/** A receiving order that the caller may still change. */
function openReceiving(call: Call, prodTransfId: number): OpenReceiving {
  // Both documents have to be open: the receiving order by its own status, and the receipt it
  // points to by pendingDelivery.
  const receiving = getRow(call.store, deliveries, prodTransfId);
  if (receiving.stat !== PRODTRANSF_RECEIVING) refuse('This can no longer be changed');
  return { receiving, receipt: pendingDelivery(call, receiving.parId) };
}

/**
 * Starts from a line's id and climbs to its receiving order and receipt. A line of a delivery with
 * any status but PRODTRANSF_RECEIVING is refused on the way.
 */
function openLine(call: Call, prodTransfItmId: number): OpenReceiving & { line: DeliveryLine } {
  const line = getRow(call.store, deliveryLines, prodTransfItmId);
  return { line, ...openReceiving(call, line.prodTransfId) };
}

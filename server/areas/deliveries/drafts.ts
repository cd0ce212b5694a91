/*
 * Turns the open lines of an order into deliveries, by hand as a draft or at once as a submitted
 * one. Both ways build the head with draftHead and copy the lines with addLines, so they differ in
 * status, remark and in how the document is created. A draft can then have its quantities changed
 * until it is submitted or cancelled, and each new quantity is checked against what the order
 * still has open. Other modules call deriveDelivery and deliverRest directly, without a posted
 * form.
 */
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { isProdTransfEditable } from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { isIncomingTransfer, isRentalOrder, OpenLine } from '@server/areas/orders/orders';
import { Order, orders } from '@server/areas/orders/tables';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { postedRow } from '@server/channel/rows';
import { readDocument, writableDocument } from '@server/documents/access';
import {
  createDocument,
  deriveDocument,
  editDocument,
  setDocumentState,
  submitDocument,
} from '@server/documents/changes';
import { savePostedMemo } from '@server/documents/memo';
import { Store } from '@server/store/store';
import { linesOf } from './deliveries';
import { goodsOf, goodsToMove, orderedLines } from './ordered-goods';
import { cancelPendingPickOrder } from './pick-orders';
import { updatePicking } from './picking';
import { receivingWarehouse } from './receiving-orders';
import { deliveries, Delivery, deliveryLines } from './tables';

const { PRODTRANSF_CREATE, PRODTRANSF_CONFIRM, PRODTRANSF_CANCEL } = StatusParam;
const { PRODTRANSF_T_DO, PRODTRANSF_T_RENTAL_DO, PRODTRANSF_T_RO_TRANSFER } = TypeParam;
const { RMK_T_TRANSF } = TypeParam;

/** Writing a delivery order or a goods receipt, up to the moment when it is submitted. */
export const draftActions: Area = signedIn({
  createDOWithItmsByTrans,
  updateProdTransfItmQty,
  doneDOWithItms,
  cancelDOWithItms,
});

/** By a refusal, clients know that an order needs no further delivery. */
export const orderActions: Area = signedIn({
  checkProdTransNeedNewsDO: (call) => {
    const { id } = readDocument(call, orders, call.id(orders));
    return openLines(call, id).length ? 'Done' : refuse('No Data');
  },
});

/**
 * An empty result has two causes: the goods are all assigned to deliveries, or orderedLines found
 * that this company has nothing to move for the order. Callers treat both alike. A line may have 0
 * or less open, for instance after its order quantity was lowered, and is dropped here.
 */
function openLines(call: Call, prodTransId: number): OpenLine[] {
  return orderedLines(call, prodTransId).filter(({ qtyOpen }) => qtyOpen > 0);
}

function createDOWithItmsByTrans(call: Call): Delivery {
  const { id: transId, record } = readDocument(call, orders, call.number('prodTransf.transId'));
  const lines = openLines(call, transId);
  if (!lines.length) refuse('Nothing is left to deliver');
  const delivery = createDocument(call, deliveries, draftHead(call, record));
  addLines(call.store, delivery, lines);
  return delivery;
}

/** Submits a delivery of all that is open on an order, if anything is, whoever the caller is. */
export function deriveDelivery(
  call: Call,
  order: Order,
  lines = openLines(call, order.prodTransId),
): void {
  // An order with nothing open is normal here, so this returns quietly where
  // createDOWithItmsByTrans refuses.
  if (!lines.length) return;
  // The later keys replace those of draftHead: the remark is kept for a receipt too, and the
  // status is no longer that of a draft.
  const head = { ...draftHead(call, order), rmk: order.rmk, stat: PRODTRANSF_CONFIRM };
  addLines(call.store, deriveDocument(call, deliveries, head), lines);
}

/** Submits a delivery of what a delivered one was made for, and then left out. */
export function deliverRest(call: Call, delivery: Delivery): void {
  // Two limits apply to each line: what the order has open now, and what this delivery was asked
  // for but didn't deliver. With 9 open, 10 asked and 6 delivered, min(9, 10 - 6) gives 4. The
  // other 5 were not this delivery's task and stay open.
  const order = call.store.get(orders, delivery.transId)!;
  const delivered = linesOf(call.store, delivery);
  const rest = openLines(call, order.prodTransId).map((line) => {
    // An order line that the delivery lacks counts as 0 asked and 0 delivered, so its rest is 0
    // and the filter below drops it.
    const { qtyAsked = 0, qty = 0 } =
      delivered.find(({ prodTransItmId }) => prodTransItmId === line.prodTransItmId) ?? {};
    return { ...line, qtyOpen: Math.min(line.qtyOpen, quantity(qtyAsked - qty)) };
  });
  // The lines are passed explicitly, since the default would take everything open on the order.
  // The remark of the delivery goes in as the order's, because deriveDelivery copies it from
  // there.
  deriveDelivery(
    call,
    { ...order, rmk: delivery.rmk },
    rest.filter(({ qtyOpen }) => qtyOpen > 0),
  );
}

function draftHead(call: Call, order: Order): Partial<Delivery> {
  const { prodTransId: transId, frId, frName, toId, toName, rmk } = order;
  // The company is either the sender or the receiver of the goods. As receiver it needs a
  // warehouse to put them in, while a sale stores 0 there.
  const isSale = frId === call.owner;
  return {
    type: typeFor(order),
    transId,
    frId,
    frName,
    toId,
    toName,
    toWarehouseId: isSale ? 0 : receivingWarehouse(call.store, transId),
    transfDate: today(),
    rmk: isSale ? rmk : '',
    stat: PRODTRANSF_CREATE,
  };
}

/**
 * Sales and purchases share the last type. They are told apart by their direction, not by this
 * number.
 */
function typeFor(order: Order): number {
  if (isRentalOrder(order)) return PRODTRANSF_T_RENTAL_DO;
  return isIncomingTransfer(order) ? PRODTRANSF_T_RO_TRANSFER : PRODTRANSF_T_DO;
}

function addLines(store: Store, { prodTransfId }: Delivery, lines: OpenLine[]): void {
  // The open quantity becomes the line's qty, not the quantity ordered: of 10 ordered with 6
  // assigned, 4 are stored. It is stored twice because later edits change qty alone, and
  // deliverRest needs qtyAsked to see what was left out.
  for (const { qtyOpen: qty, ...line } of lines) {
    const { prodTransItmId, prodId, prodName, unit, batchRef, date1 } = line;
    const goods = { prodTransItmId, prodId, prodName, unit, batchRef, date1, qty, qtyAsked: qty };
    store.insert(deliveryLines, { prodTransfId, ...goods });
  }
}

function updateProdTransfItmQty(call: Call): string {
  const line = postedRow(call, deliveryLines);
  const qty = quantity(call.field('prodTransfItm.qty', 'real'));
  editDocument(call, deliveries, line.prodTransfId, (delivery) => {
    // Called for its refusal, before anything is stored. This delivery's own share counts as open,
    // so with 10 ordered and 3 on other deliveries, 7 is accepted and 8 refused. A quantity of 0
    // passes unchecked.
    goodsOf(call, delivery, [{ ...line, qty }]);
    call.store.update(deliveryLines, line.prodTransfItmId, { qty });
    cancelPendingPickOrder(call, delivery);
  });
  return 'Save successfully';
}

function doneDOWithItms(call: Call): string {
  const id = call.id(deliveries);
  submitDocument(call, deliveries, id, (delivery) => {
    // Posted fields win over stored ones, and a field that wasn't posted keeps its stored value.
    // Just these three are taken from the form.
    const { custRef, transfDate, rmk } = { ...delivery, ...call.record(deliveries) };
    if (!custRef.trim()) refuse('Please enter the reference');
    if (!transfDate) refuse('Please select the date');
    goodsToMove(call, delivery);
    call.store.update(deliveries, id, { custRef, transfDate, rmk, stat: PRODTRANSF_CONFIRM });
    savePostedMemo(call, { type: RMK_T_TRANSF, owner: id }, 'prodTransfRmk');
  });
  // Read again, because the record given to the callback dates from before the update and lacks
  // the new status and reference.
  updatePicking(call, call.store.get(deliveries, id)!);
  return 'Submitted';
}

function cancelDOWithItms(call: Call): string {
  const { id, record } = writableDocument(call, deliveries, call.id(deliveries));
  if (!isProdTransfEditable(record)) refuse('This can no longer be changed');
  setDocumentState(call, deliveries, id, { stat: PRODTRANSF_CANCEL });
  return 'Cancelled';
}

import { oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { qtyByOrderLine, QtyOfLine } from '@server/areas/orders/orders';
import { Order } from '@server/areas/orders/tables';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { writableDocument } from '@server/documents/access';
import { setDocumentState } from '@server/documents/changes';
import { isCleared } from '@server/store/codes';
import { Except, ReadonlyStore, Store } from '@server/store/store';
import { deliveries, Delivery, DeliveryLine, deliveryLines, pickOrders } from './tables';

const { PRODTRANSF_CONFIRM, PRODTRANSF_PICKED, PRODTRANSF_DLV } = StatusParam;

export const UNDER_WAY = [PRODTRANSF_CONFIRM, PRODTRANSF_PICKED];

const isUnderWay = oneOf(...UNDER_WAY);

export const isWithdrawn = oneOf(StatusParam.PRODTRANSF_CANCEL, StatusParam.PRODTRANSF_DELETE);

export function isSubmitted({ stat }: Delivery): boolean {
  return isUnderWay(stat) || stat === PRODTRANSF_DLV;
}

/** Submitted, approved where that is needed, and with goods that have yet to move. */
export function isPending(delivery: Delivery): boolean {
  return isUnderWay(delivery.stat) && isCleared(delivery);
}

/** A delivery whose goods the caller may pick, deliver or receive now. */
export function pendingDelivery(call: Call, prodTransfId: number): Delivery {
  const { record } = writableDocument(call, deliveries, prodTransfId);
  if (isPending(record)) return record;
  return refuse(
    isUnderWay(record.stat) ? 'This has to be approved first' : 'This can no longer be changed',
  );
}

export function linesOf(store: ReadonlyStore, { prodTransfId }: Delivery): DeliveryLine[] {
  return store.find(deliveryLines, { prodTransfId });
}

/** How much of each line of an order the company's submitted deliveries hold, but for one of them. */
export function assignedQty(store: ReadonlyStore, transId: number, but = 0): QtyOfLine {
  return sumByOrderLine(store, transId, [...UNDER_WAY, PRODTRANSF_DLV], but);
}

/** How much of each line of one or more orders the company has delivered or received. */
export function deliveredQty(store: ReadonlyStore, transId: number | number[]): QtyOfLine {
  return sumByOrderLine(store, transId, [PRODTRANSF_DLV]);
}

/** Has those of an order's deliveries whose goods haven't moved follow it to another company. */
export function redirectDeliveries(call: Call, order: Order): void {
  const { prodTransId: transId, frId, frName, toId, toName } = order;
  const parties = { frId, frName, toId, toName };
  const stat = [StatusParam.PRODTRANSF_CREATE, ...UNDER_WAY];
  for (const { prodTransfId } of call.store.find(deliveries, { transId, stat })) {
    setDocumentState(call, deliveries, prodTransfId, parties);
    call.store.update(pickOrders, { transId: prodTransfId }, parties);
  }
}

/** Has the seller's waiting deliveries bear their order's new message, unless theirs was changed. */
export function repeatMessage({ store, owner: frId }: Call, former: Order, rmk: string): void {
  const { prodTransId: transId } = former;
  store.update(deliveries, { transId, frId, stat: UNDER_WAY, rmk: former.rmk }, { rmk });
}

export function setMessage(store: Store, prodTransfId: number, rmk: string): void {
  store.update(deliveries, prodTransfId, { rmk });
}

/** Notes how much of each line of a delivery is billed by the invoices that were made from it. */
export function setDeliveryInvoiced(
  store: Store,
  prodTransfId: number,
  billedQty: QtyOfLine,
): void {
  for (const { prodTransfItmId, prodTransItmId } of store.find(deliveryLines, { prodTransfId })) {
    store.update(deliveryLines, prodTransfItmId, { qtyInv: billedQty(prodTransItmId) });
  }
}

function sumByOrderLine(
  store: ReadonlyStore,
  transId: number | number[],
  stat: number[],
  but = 0,
): QtyOfLine {
  const prodTransfId = store
    .sums(deliveries, [], ['prodTransfId'], { transId, stat, prodTransfId: new Except(but) })
    .map((one) => one.prodTransfId);
  const sums = store.sums(deliveryLines, ['qty'], ['prodTransItmId'], { prodTransfId });
  return qtyByOrderLine(sums);
}

import { round, sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { isProdTransPrcoessable } from '@app/core/entity/status-rules';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { transferReceiver } from '@server/areas/cross-company';
import { deriveDelivery } from '@server/areas/deliveries/drafts';
import { Account } from '@server/areas/ledger/account';
import { deriveIncomingTransfer } from '@server/areas/orders/incoming-transfers';
import { setListedOrders } from '@server/areas/orders/state';
import { Order, OrderLine, orderLines, orders } from '@server/areas/orders/tables';
import { requireStockable } from '@server/areas/products/stocked';
import { prodRels } from '@server/areas/products/tables';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { listedRows } from '@server/channel/rows';
import { Store } from '@server/store/store';
import { move, Movement, MovingDocument, PRICE_DECIMALS } from './move';
import { Portion } from './picks';
import { findOpenSpace, Place } from './spaces';

const { RELATED_COMPANIES, STOCK_DIFFERENCES } = Account;

const finished = () => ({ stat: StatusParam.TRANS_FINISH });
/** These orders' forms have no date, and what they take out may have come in after they were written. */
const processed = () => ({ stat: StatusParam.TRANS_WAITING_DLV, transDate: today() });

/** Moving the goods of transfer, build and decompose orders. Each order is processed once, whole. */
export const processingActions: Area = signedIn({
  processTransferProdTransList: processListed(Type.PRODTRANS_T_TRANSFER, finished, transfer),
  processBuildProdTransList: processListed(Type.PRODTRANS_T_BUILD, processed, build),
  processDecomposeProdTransList: processListed(Type.PRODTRANS_T_DECOMPOSE, processed, decompose),
});

function processListed(
  transType: number,
  newState: () => Partial<Order>,
  process: (call: Call, order: Order, lines: OrderLine[]) => void,
): Action {
  return (call) => {
    const { store } = call;
    const answer = setListedOrders(transType, isProdTransPrcoessable, newState())(call);
    for (const order of listedRows(call, orders)) {
      process(call, order, store.find(orderLines, { prodTransId: order.prodTransId }));
    }
    return answer;
  };
}

/** The goods leave at once. Their receiver gets a goods receipt, by which it takes them or not. */
function transfer(call: Call, order: Order, lines: OrderLine[]): void {
  const receiver = transferReceiver(call, order.toId);
  const [outgoing] = logEntries(order, Type.PRODTRANSF_T_RO_TRANSFER);
  const goods = lines.flatMap((line) => {
    const { prodId, qty, invt } = line;
    const { portions } = move(call.store, outgoing, { prodId, qty, invt }, RELATED_COMPANIES);
    return portions.map(({ batch: { batchRef, date1 }, qty, value }) => ({
      ...line,
      qty,
      price: round(value / qty, PRICE_DECIMALS),
      tax: 0,
      batchRef,
      date1,
    }));
  });
  if (goods.length) deriveDelivery(receiver, deriveIncomingTransfer(receiver, order, goods));
}

/** The product costs what went into it. */
function build({ store }: Call, order: Order, lines: OrderLine[]): void {
  const [outgoing, incoming] = logEntries(order, Type.PRODTRANSF_T_RO_BUILD);
  for (const line of lines) {
    const { prodId, qty, invt } = line;
    requireStockable(store, prodId);
    const used = partsOf(store, line).map((part) => move(store, outgoing, part, STOCK_DIFFERENCES));
    const price = sumOf(used, ({ value }) => value) / qty;
    const space = spaceOf(
      store,
      used.flatMap(({ portions }) => portions),
    );
    move(store, incoming, { prodId, qty, invt, price, ...space }, STOCK_DIFFERENCES);
  }
}

/** The parts come back at their usual price, whatever the product was worth. */
function decompose({ store }: Call, order: Order, lines: OrderLine[]): void {
  const [outgoing, incoming] = logEntries(order, Type.PRODTRANSF_T_RO_DECOMPOSE);
  for (const line of lines) {
    const { prodId, qty, invt } = line;
    const { portions } = move(store, outgoing, { prodId, qty, invt }, STOCK_DIFFERENCES);
    const space = spaceOf(store, portions);
    for (const part of partsOf(store, line)) {
      move(store, incoming, { ...part, ...space }, STOCK_DIFFERENCES);
    }
  }
}

/** What is made of goods goes where the first of them lay, if goods can be put there. */
function spaceOf(store: Store, [first]: Portion[]): Place {
  const storageSpaceId = first?.batch.storageSpaceId;
  return findOpenSpace(store, { storageSpaceId }) ? { storageSpaceId } : {};
}

/** What goes into the whole quantity of a line. */
function partsOf(store: Store, { prodId, prodName: name, qty, invt }: OrderLine): Movement[] {
  if (invt !== SystemParam.RS_YES) refuse('{{name}} is not kept in stock', { name });
  const parts = store.find(prodRels, { toProdId: prodId, type: Type.PRODREL_T_BUILD });
  if (!parts.length) refuse('{{name}} has no parts', { name });
  return parts.map(({ frProdId, num1 }) => ({ prodId: frProdId, qty: quantity(num1 * qty) }));
}

/** What the stock log tells of the goods that go out, and of those that come in. */
function logEntries(
  { custRef: ref, transDate: day }: Order,
  prodTransfType: number,
): MovingDocument[] {
  return [Type.IL_T_SHIPING, Type.IL_T_STORING].map((type) => ({ type, prodTransfType, ref, day }));
}

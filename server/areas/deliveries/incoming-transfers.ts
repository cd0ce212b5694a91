import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { transferPartner } from '@server/areas/cross-company';
import { Account } from '@server/areas/ledger/account';
import { closeIncomingTransfer } from '@server/areas/orders/incoming-transfers';
import { setOrderState } from '@server/areas/orders/state';
import { Order, orders } from '@server/areas/orders/tables';
import { move } from '@server/areas/stock/move';
import { Call } from '@server/channel/call';
import { setDocumentState } from '@server/documents/changes';
import { deliveredQty, isWithdrawn, UNDER_WAY } from './deliveries';
import { deliveries, Delivery } from './tables';

const { IL_T_STORING: type, PRODTRANSF_T_RO_TRANSFER: prodTransfType } = TypeParam;
const { PRODTRANS_T_TRANSFER_IN } = TypeParam;
const { TRANS_PDLV, TRANS_DLV, TRANS_CANCEL, PRODTRANSF_CREATE, PRODTRANSF_CANCEL } = StatusParam;

/**
 * Once it is decided what a company takes of a transfer, the rest goes back to the sender's stock, and
 * the sender's order says so.
 */
export function returnRest(call: Call, { transId, stat: receiptStat }: Delivery): void {
  const { store } = call;
  const order = store.get(orders, transId)!;
  const sender = transferPartner(call, order);
  const document = { type, prodTransfType, ref: order.custRef, day: today() };
  const rest = closeIncomingTransfer(store, order, deliveredQty(store, transId));
  const returned = rest.filter(({ qty }) => qty > 0);
  for (const goods of returned) move(sender.store, document, goods, Account.RELATED_COMPANIES);
  const received = returned.length ? TRANS_PDLV : TRANS_DLV;
  setOrderState(sender, order.parId, { stat: isWithdrawn(receiptStat) ? TRANS_CANCEL : received });
}

/** Cancels the receipt of a transfer that its sender takes back, which returns the goods. */
export function recallTransfer(call: Call, sent: Order): void {
  const receiver = transferPartner(call, sent);
  const incoming = { parId: sent.prodTransId, transType: PRODTRANS_T_TRANSFER_IN };
  const order = receiver.store.first(orders, incoming);
  // Services and the like are handed over without a receipt.
  if (!order) return;
  const waiting = { transId: order.prodTransId, stat: [PRODTRANSF_CREATE, ...UNDER_WAY] };
  for (const { prodTransfId } of receiver.store.find(deliveries, waiting)) {
    setDocumentState(receiver, deliveries, prodTransfId, { stat: PRODTRANSF_CANCEL });
  }
}

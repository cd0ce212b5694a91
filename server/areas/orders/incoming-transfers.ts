import { cents, sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { currencyOf } from '@server/areas/settings/exchange-rates';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { deriveDocument } from '@server/documents/changes';
import { Store } from '@server/store/store';
import { QtyOfLine } from './orders';
import { Order, OrderLine, orderLines, orders } from './tables';

/**
 * Makes the order that stands behind the goods receipt of a transfer. It has a line for each batch, at
 * its price in the sender's currency.
 */
export function deriveIncomingTransfer(call: Call, sent: Order, goods: OrderLine[]): Order {
  const { curr, toName: name } = sent;
  const currency = currencyOf(call.store, curr);
  if (!currency.toCurrRate) refuse('{{name}} has no exchange rate for {{curr}}', { name, curr });
  const order = deriveDocument(call, orders, {
    ...sent,
    ...currency,
    transType: TypeParam.PRODTRANS_T_TRANSFER_IN,
    parId: sent.prodTransId,
    userId: call.user,
    mnySale: cents(sumOf(goods, ({ price, qty }) => price * qty)),
    stat: StatusParam.TRANS_CONFRIM,
  });
  const { prodTransId } = order;
  for (const line of goods) call.store.insert(orderLines, { ...line, prodTransId });
  return order;
}

/**
 * Lowers each line of such an order to what has been received of it. Answers what hasn't, at a price
 * that leaves no cent between the two companies.
 */
export function closeIncomingTransfer(
  store: Store,
  { prodTransId }: Order,
  receivedQty: QtyOfLine,
): OrderLine[] {
  return store.find(orderLines, { prodTransId }).map((line) => {
    const received = receivedQty(line.prodTransItmId);
    store.update(orderLines, line.prodTransItmId, { qty: received });
    const qty = quantity(line.qty - received);
    const worth = cents(line.price * line.qty) - cents(line.price * received);
    return { ...line, qty, price: worth / qty };
  });
}

import { StatusParam } from '@app/core/entity/status-param';
import { Billed } from '@server/areas/invoices/invoices';
import { Call } from '@server/channel/call';
import { setDocumentState } from '@server/documents/changes';
import { Order, orderLines, orders } from './tables';

const { MNY_CREATE, MNY_ACTIVE, MNY_FINISH } = StatusParam;

/**
 * Notes how much of an order is invoiced and paid. A distribute purchase keeps its buyer's figures;
 * its supplier's invoices change nothing in it.
 */
export function setInvoiced(call: Call, prodTransId: number, billed: Billed): void {
  const { store } = call;
  const order = store.get(orders, prodTransId);
  if (!order) return;
  for (const { prodTransItmId } of store.find(orderLines, { prodTransId })) {
    store.update(orderLines, prodTransItmId, { invQty: billed.qtyOf(prodTransItmId) });
  }
  setDocumentState(call, orders, prodTransId, moneyState(order, billed));
}

export function moneyState({ mnySale }: Order, { amt: mnyInv, amtRcvd }: Billed) {
  if (!amtRcvd) return { mnyInv, statMny: MNY_CREATE };
  return { mnyInv, statMny: amtRcvd < mnySale ? MNY_ACTIVE : MNY_FINISH };
}

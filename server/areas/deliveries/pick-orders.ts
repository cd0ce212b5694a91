import { StatusParam } from '@app/core/entity/status-param';
import { Picked, release } from '@server/areas/stock/picks';
import { Call } from '@server/channel/call';
import { setDocumentState } from '@server/documents/changes';
import { Store } from '@server/store/store';
import { deliveries, Delivery, deliveryLines, pickLines, PickOrder, pickOrders } from './tables';

const { PICKTRANS_CREATE, PICKTRANS_PICKED, PICKTRANS_CANCEL } = StatusParam;
const { PRODTRANSF_CONFIRM, PRODTRANSF_PICKED } = StatusParam;

/** A delivery has at most one pick order that isn't cancelled. */
export function findPickOrder(
  store: Store,
  { prodTransfId: transId }: Delivery,
  stat: number | number[],
): PickOrder | undefined {
  return store.first(pickOrders, { transId, stat });
}

/** What a pick order has set aside: all of it, or that for one line of its delivery. */
export function pickedGoods(store: Store, { pickTransId }: PickOrder, toId?: number): Picked[] {
  const lines = store.find(pickLines, { pickTransId, toId });
  return lines.map(({ frId, qty }) => ({ invtItmId: frId, qty }));
}

export function cancelPendingPickOrder(call: Call, delivery: Delivery): void {
  const pending = findPickOrder(call.store, delivery, PICKTRANS_CREATE);
  if (pending) setDocumentState(call, pickOrders, pending.pickTransId, { stat: PICKTRANS_CANCEL });
}

/** A delivery is picked as long as its pick order is. A cancelled one frees its batches. */
export function afterPickChange(call: Call, pickOrder: PickOrder, before?: PickOrder): void {
  const { store } = call;
  const { stat, transId } = pickOrder;
  if (stat === before?.stat) return;
  if (stat === PICKTRANS_PICKED) setPicked(call, transId, true);
  if (stat !== PICKTRANS_CANCEL) return;
  release(store, pickedGoods(store, pickOrder));
  if (before?.stat === PICKTRANS_PICKED) setPicked(call, transId, false);
}

function setPicked(call: Call, prodTransfId: number, isPicked: boolean): void {
  const { store } = call;
  for (const { prodTransfItmId, qty } of store.find(deliveryLines, { prodTransfId })) {
    store.update(deliveryLines, prodTransfItmId, { qtyRcvd: isPicked ? qty : 0 });
  }
  const stat = isPicked ? PRODTRANSF_PICKED : PRODTRANSF_CONFIRM;
  setDocumentState(call, deliveries, prodTransfId, { stat });
}

import { StatusParam } from '@app/core/entity/status-param';
import { isProdTransfCancelable, isProdTransfDeleteable } from '@app/core/entity/status-rules';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { setDocumentState, setListedState } from '@server/documents/changes';
import { UNDER_WAY } from './deliveries';
import { isOutdated } from './ordered-goods';
import { cancelPendingPickOrder, findPickOrder } from './pick-orders';
import { dropReceivingOrder } from './receiving-orders';
import { deliveries, Delivery, pickOrders } from './tables';

const { PRODTRANSF_CANCEL, PRODTRANSF_DELETE, PICKTRANS_PICKED, PICKTRANS_CANCEL } = StatusParam;

export const cancelDeliveries = setListedState(
  deliveries,
  isProdTransfCancelable,
  { stat: PRODTRANSF_CANCEL },
  'Cancelled',
);

export const cancellationActions: Area = signedIn({
  cancelProdTransfList: cancelDeliveries,
  deleteProdTransfListByStat: setListedState(deliveries, isProdTransfDeleteable, {
    stat: PRODTRANSF_DELETE,
  }),
});

/** Cancels those of an order's deliveries whose goods haven't moved, and gives them. */
export function cancelWaitingDeliveries(call: Call, transId: number): Delivery[] {
  const waiting = waitingDeliveries(call, transId);
  for (const delivery of waiting) cancelDelivery(call, delivery);
  return waiting;
}

/** Only those for which a changed order no longer asks, the newest first. */
export function cancelOutdatedDeliveries(call: Call, transId: number): void {
  for (const delivery of waitingDeliveries(call, transId).reverse()) {
    if (isOutdated(call, delivery)) cancelDelivery(call, delivery);
  }
}

function waitingDeliveries({ store }: Call, transId: number): Delivery[] {
  return store.find(deliveries, { transId, stat: UNDER_WAY });
}

/** Frees what was picked for it, too. */
function cancelDelivery(call: Call, delivery: Delivery): void {
  const picked = findPickOrder(call.store, delivery, PICKTRANS_PICKED);
  if (picked) setDocumentState(call, pickOrders, picked.pickTransId, { stat: PICKTRANS_CANCEL });
  setDocumentState(call, deliveries, delivery.prodTransfId, { stat: PRODTRANSF_CANCEL });
}

/** Withdraws the picking or receiving that was begun for a delivery and not finished. */
export function dropPreparations(call: Call, delivery: Delivery): void {
  cancelPendingPickOrder(call, delivery);
  dropReceivingOrder(call.store, delivery);
}

import { StatusParam } from '@app/core/entity/status-param';
import { isProdTransfCancelable, isProdTransfDeleteable } from '@app/core/entity/status-rules';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { setDocumentState, setListedState } from '@server/documents/changes';
import { cancelPendingPickOrder } from './pick-orders';
import { dropReceivingOrder } from './receiving-orders';
import { deliveries, Delivery } from './tables';

const { PRODTRANSF_CANCEL, PRODTRANSF_DELETE } = StatusParam;

export const cancelDeliveries = setListedState(deliveries, isProdTransfCancelable, {
  stat: PRODTRANSF_CANCEL,
});

export const cancellationActions: Area = signedIn({
  cancelProdTransfList: cancelDeliveries,
  deleteProdTransfListByStat: setListedState(deliveries, isProdTransfDeleteable, {
    stat: PRODTRANSF_DELETE,
  }),
});

/** Cancels those of an order's deliveries that haven't been picked or delivered. */
export function cancelWaitingDeliveries(call: Call, transId: number): void {
  const waiting = call.store.find(deliveries, { transId }).filter(isProdTransfCancelable);
  for (const { prodTransfId } of waiting) {
    setDocumentState(call, deliveries, prodTransfId, { stat: PRODTRANSF_CANCEL });
  }
}

/** Withdraws the picking or receiving that was begun for a delivery and not finished. */
export function dropPreparations(call: Call, delivery: Delivery): void {
  cancelPendingPickOrder(call, delivery);
  dropReceivingOrder(call.store, delivery);
}

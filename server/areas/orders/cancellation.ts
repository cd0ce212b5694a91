/*
 * Cancels or deletes the orders listed in a call, both through the shared setListedState with a
 * rule that says which orders qualify. Cancelling adds a step of its own for the deliveries, and
 * deleting has a wider rule that also admits open counter orders.
 */
import { StatusParam } from '@app/core/entity/status-param';
import {
  isOpenCounterOrder,
  isProdTransCancelable,
  isProdTransDeleteable,
} from '@app/core/entity/status-rules';
import { cancelWaitingDeliveries } from '@server/areas/deliveries/cancellation';
import { Action, Area, signedIn } from '@server/channel/action';
import { listedIds } from '@server/channel/rows';
import { setListedState } from '@server/documents/changes';
import { orders } from './tables';

const { TRANS_CANCEL, TRANS_DELETE, MNY_CANCEL, MNY_DELETE } = StatusParam;

const setCancelled = setListedState(
  orders,
  isProdTransCancelable,
  { stat: TRANS_CANCEL, statMny: MNY_CANCEL },
  'Cancelled',
);

/** Cancels the listed orders, with the deliveries that were begun for them. */
export const cancelOrders: Action = (call) => {
  // Comes first: if it throws because an order can't be cancelled, no delivery has been touched
  // yet.
  const message = setCancelled(call);
  for (const prodTransId of listedIds(call, orders)) cancelWaitingDeliveries(call, prodTransId);
  return message;
};

export const cancellationActions: Area = signedIn({
  cancelProdTransList: cancelOrders,
  deleteProdTransListByStat: setListedState(
    orders,
    (order) => isProdTransDeleteable(order) || isOpenCounterOrder(order),
    {
      stat: TRANS_DELETE,
      statMny: MNY_DELETE,
    },
  ),
});

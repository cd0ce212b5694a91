/*
 * Lists takeaway orders, sends them to the kitchen and marks them as delivered. The state of the
 * order carries it along: sending it sets TRANS_PREPARE_DLV, which puts it on the list for
 * delivery, and delivering it sets TRANS_DLV.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isTakeawayProdTransCookable,
  isTakeawayProdTransDeliveriable,
} from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { listOrders } from '@server/areas/orders/lists';
import { setListedOrders, setOrderState } from '@server/areas/orders/state';
import { orders } from '@server/areas/orders/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { getDocument } from '@server/documents/access';

const { PRODTRANS_T_S_TAKEAWAY } = TypeParam;
/**
 * Read while takeawayActions is built, so this must come before it.
 */
const { TRANS_PREPARE_DLV, TRANS_DLV } = StatusParam;

/** The way of a paid takeaway order through the kitchen to its guest. */
export const takeawayActions: Area = requireRight([FuncParam.POS], {
  getTakeawaySaleProdTransList: (call) => listOrders(call, [PRODTRANS_T_S_TAKEAWAY]),
  getTakeawaySaleProdTransListForDelivered: (call) =>
    listOrders(call, [PRODTRANS_T_S_TAKEAWAY], { stat: TRANS_PREPARE_DLV }),
  openTakeawaySalesKitchenJob,
  deliveredTakeawaySalesProdTransList: setListedOrders(
    PRODTRANS_T_S_TAKEAWAY,
    isTakeawayProdTransDeliveriable,
    { stat: TRANS_DLV },
  ),
});

function openTakeawaySalesKitchenJob(call: Call): string {
  // The type is checked before the state, so another kind of order gets its own message.
  const { id, record: order } = getDocument(call.store, orders, call.id(orders));
  if (order.transType !== PRODTRANS_T_S_TAKEAWAY) refuse('This is not a takeaway order');
  if (!isTakeawayProdTransCookable(order)) refuse('This can no longer be changed');
  // Only the state is set here, and the kitchen's jobs follow from that. A second call is refused
  // above, as the order is then no longer cookable.
  setOrderState(call, id, { stat: TRANS_PREPARE_DLV });
  return 'Sent to the kitchen';
}

import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isTakeawayProdTransCookable,
  isTakeawayProdTransDeliveriable,
} from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { listOrders } from '@server/areas/orders/lists';
import { Order, orders } from '@server/areas/orders/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { listedIds } from '@server/channel/rows';
import { getDocument } from '@server/documents/access';
import { setDocumentState, setListedState } from '@server/documents/changes';
import { finishJobs, openJobs } from './kitchen';

const { PRODTRANS_T_S_TAKEAWAY } = TypeParam;
const { TRANS_PREPARE_DLV, TRANS_DLV } = StatusParam;

/** The way of a paid takeaway order through the kitchen to its guest. */
export const takeawayActions: Area = requireRight([FuncParam.POS], {
  getTakeawaySaleProdTransList: (call) => listOrders(call, [PRODTRANS_T_S_TAKEAWAY]),
  getTakeawaySaleProdTransListForDelivered: (call) =>
    listOrders(call, [PRODTRANS_T_S_TAKEAWAY], { stat: TRANS_PREPARE_DLV }),
  openTakeawaySalesKitchenJob,
  deliveredTakeawaySalesProdTransList,
});

function isTakeaway({ transType }: Order): boolean {
  return transType === PRODTRANS_T_S_TAKEAWAY;
}

function openTakeawaySalesKitchenJob(call: Call): string {
  const { id, record: order } = getDocument(call.store, orders, call.id(orders));
  if (!isTakeaway(order)) refuse('This is not a takeaway order');
  if (!isTakeawayProdTransCookable(order)) refuse('This can no longer be changed');
  openJobs(call, order);
  setDocumentState(call, orders, id, { stat: TRANS_PREPARE_DLV });
  return 'Sent to the kitchen';
}

function deliveredTakeawaySalesProdTransList(call: Call) {
  const isReady = (order: Order) => isTakeaway(order) && isTakeawayProdTransDeliveriable(order);
  const message = setListedState(orders, isReady, { stat: TRANS_DLV })(call);
  finishJobs(call, listedIds(call, orders));
  return message;
}

import { StatusParam } from '@app/core/entity/status-param';
import { storeOfOrder } from '@server/areas/cross-company';
import { Call } from '@server/channel/call';
import { setDocumentState } from '@server/documents/changes';
import { isComplete, QtyOfLine } from './orders';
import { setSuppliedStatus } from './supplied';
import { orderLines, orders } from './tables';

const { TRANS_PDLV, TRANS_DLV, MNY_FINISH } = StatusParam;

/**
 * Notes how much of each line the caller's company has delivered or received. The lines of a
 * distribute purchase count what its buyer has received; its status follows whichever side is ahead.
 */
export function setDelivered(call: Call, prodTransId: number, deliveredQty: QtyOfLine): void {
  const store = storeOfOrder(call, prodTransId);
  const order = store.get(orders, prodTransId)!;
  const lines = store.find(orderLines, { prodTransId });
  const isDone = isComplete(lines, deliveredQty) || order.stat === TRANS_DLV;
  const stat = isDone ? TRANS_DLV : TRANS_PDLV;
  if (order.owner !== call.owner) return setSuppliedStatus(call, prodTransId, stat);
  for (const { prodTransItmId } of lines) {
    call.store.update(orderLines, prodTransItmId, { deliyQty: deliveredQty(prodTransItmId) });
  }
  // Nobody invoices or pays a free order.
  const isSettled = stat === TRANS_DLV && !order.mnySale;
  setDocumentState(call, orders, prodTransId, { stat, ...(isSettled && { statMny: MNY_FINISH }) });
}

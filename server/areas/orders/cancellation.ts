import { StatusParam } from '@app/core/entity/status-param';
import { isProdTransCancelable, isProdTransDeleteable } from '@app/core/entity/status-rules';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { dropApproval } from '@server/documents/approval';
import { orderTypeOf } from './order-types';
import { announceOrder, ownOrder, requireOrderRight } from './orders';
import { orders } from './tables';

const { TRANS_PO, TRANS_CONFRIM, TRANS_CANCEL, TRANS_DELETE, MNY_CANCEL, MNY_DELETE } = StatusParam;

export const cancellationActions: Area = signedIn({
  cancelProdTransList: closeOrders(isProdTransCancelable, {
    stat: TRANS_CANCEL,
    statMny: MNY_CANCEL,
  }),
  deleteProdTransListByStat: closeOrders(isProdTransDeleteable, {
    stat: TRANS_DELETE,
    statMny: MNY_DELETE,
  }),
});

function closeOrders(allowed: (order: ProdTrans) => boolean, status: Partial<ProdTrans>): Action {
  return (call) => {
    const found = call.ids('prodTransIdList').map((prodTransId) => ownOrder(call, prodTransId));
    if (!found.length) refuse('No Data');
    for (const order of found) {
      requireOrderRight(call, order);
      if (!allowed(order)) refuse('This can no longer be changed');
      call.store.update(orders, order.prodTransId!, status);
      if (order.stat !== TRANS_CANCEL) releaseOrder(call, order);
      if (order.stat !== TRANS_PO) announceOrder(call, order.prodTransId!);
    }
    return 'Done';
  };
}

/** Withdraws the pending approval, and reopens the order that this one was made from. */
function releaseOrder(call: Call, { transType, prodTransId = 0, parId = 0 }: ProdTrans): void {
  dropApproval(call, orderTypeOf({ transType })?.audit ?? 0, prodTransId);
  const { TRANS_QUOTATION_ON_SALES, TRANS_QUOTATION_SOLD, TRANS_TRANSFERRED } = StatusParam;
  const stat = [TRANS_QUOTATION_ON_SALES, TRANS_QUOTATION_SOLD, TRANS_TRANSFERRED];
  call.store.everywhere.update(orders, { prodTransId: parId, stat }, { stat: TRANS_CONFRIM });
}

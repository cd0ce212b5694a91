/*
 * Ends listed orders, either by cancelling or by deleting them. Both actions come from one
 * factory, which takes the rule for what may still be ended and the fields that mark the end. Each
 * order is checked, updated and then released: its approval is dropped, and the order it was made
 * from can be used again.
 */
import { isProdTransCancelable, isProdTransDeleteable } from '@app/core/entity/status-rules';
import { StatusParam } from '@app/core/entity/status-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Action, Area } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { orders } from '../store/tables/oms';
import { dropApproval } from './approval';
import { kindOf } from './order-kinds';
import { ownOrder, permit, tell } from './orders';

const { TRANS_PO, TRANS_CONFRIM, TRANS_CANCEL, TRANS_DELETE, MNY_CANCEL, MNY_DELETE } = StatusParam;

export const endingActions: Area = {
  cancelProdTransList: end(isProdTransCancelable, { stat: TRANS_CANCEL, statMny: MNY_CANCEL }),
  deleteProdTransListByStat: end(isProdTransDeleteable, {
    stat: TRANS_DELETE,
    statMny: MNY_DELETE,
  }),
};

function end(allowed: (order: ProdTrans) => boolean, ended: Partial<ProdTrans>): Action {
  return (call) => {
    // Loads the whole list first, so that an empty one is refused before any order is touched.
    const found = call.ids('prodTransIdList').map((prodTransId) => ownOrder(call, prodTransId));
    if (!found.length) refuse('No Data');
    for (const order of found) {
      permit(call, order);
      if (!allowed(order)) refuse('This can no longer be changed');
      call.store.update(orders, order.prodTransId!, ended);
      if (order.stat !== TRANS_CANCEL) release(call, order);
      if (order.stat !== TRANS_PO) tell(call, order.prodTransId!);
    }
    return 'Done';
  };
}

/** Nobody has to approve it any more, and what it was made of can be made into another order. */
function release(call: Call, { transType, prodTransId = 0, parId = 0 }: ProdTrans): void {
  dropApproval(call, kindOf({ transType })?.audit ?? 0, prodTransId);
  const { TRANS_QUOTATION_ON_SALES, TRANS_QUOTATION_SOLD, TRANS_TRANSFERRED } = StatusParam;
  // The source goes back to confirmed only from one of these three; in another status, such as
  // cancelled, it is left alone.
  const stat = [TRANS_QUOTATION_ON_SALES, TRANS_QUOTATION_SOLD, TRANS_TRANSFERRED];
  call.store.everywhere.update(orders, { prodTransId: parId, stat }, { stat: TRANS_CONFRIM });
}

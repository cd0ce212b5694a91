import { StatusParam } from '@app/core/entity/status-param';
import {
  isOpenCounterOrder,
  isProdTransCancelable,
  isProdTransDeleteable,
} from '@app/core/entity/status-rules';
import { Area, signedIn } from '@server/channel/action';
import { setListedState } from '@server/documents/changes';
import { orders } from './tables';

const { TRANS_CANCEL, TRANS_DELETE, MNY_CANCEL, MNY_DELETE } = StatusParam;

export const cancelOrders = setListedState(orders, isProdTransCancelable, {
  stat: TRANS_CANCEL,
  statMny: MNY_CANCEL,
});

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

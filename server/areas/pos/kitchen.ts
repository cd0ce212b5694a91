import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isPendding } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { isSalesTrans } from '@app/erp/entity/type-labels';
import { isSent } from '@server/areas/orders/orders';
import { Order, orderLines, orders } from '@server/areas/orders/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { siteHas } from '@server/channel/rights';
import { list, setStatus } from '@server/channel/standard-actions';
import { readDocument } from '@server/documents/access';
import { memoOf } from '@server/documents/memo';
import { NOT_DELETED } from '@server/store/codes';
import { now } from '@server/store/days';
import { kitchenJobs } from './tables';

const { COMMON_CREATE, COMMON_FINISH, COMMON_DELETE, TRANS_CANCEL, TRANS_DLV } = StatusParam;
const isOver = oneOf(TRANS_CANCEL, TRANS_DLV);

/** The order lines that the kitchen is to prepare. */
export const kitchenActions: Area = {
  ...requireRight([FuncParam.POS, FuncParam.DO_ITM_KITCHEN_JOB], {
    getProdTransItmKitchenJobListForCurrent: list(kitchenJobs, { stat: COMMON_CREATE }),
    doneProdTransItmKitchenJobList: setStatus(kitchenJobs, COMMON_FINISH, isPendding),
    deleteProdTransItmKitchenJobList: setStatus(kitchenJobs, COMMON_DELETE, isPendding),
  }),
  ...signedIn({ startCheckTransJob }),
};

/** Any order can be checked, but only a restaurant's undelivered sale has jobs. */
function startCheckTransJob(call: Call): string {
  const { record: order } = readDocument(call, orders, call.number('prodTransId'));
  const hasKitchen = siteHas(call, FuncParam.DO_ITM_KITCHEN_JOB);
  const isOwnSale = order.owner === call.owner && isSalesTrans(order.transType);
  const needsJobs = hasKitchen && isOwnSale && isSent(order) && !isOver(order.stat);
  return needsJobs && openJobs(call, order) ? 'Sent to the kitchen' : 'No job is missing';
}

/** Opens a job for each line that has none, and answers how many. */
export function openJobs({ store, owner }: Call, { prodTransId, custRef }: Order): number {
  const known = store.find(kitchenJobs, { prodTransId, stat: NOT_DELETED });
  const lines = store
    .find(orderLines, { prodTransId })
    .filter((line) => !known.some((job) => job.prodTransItmId === line.prodTransItmId));
  for (const { prodTransItmId, prodFullName, qty, unit } of lines) {
    store.insert(kitchenJobs, {
      owner,
      prodTransId,
      prodTransItmId,
      text1: custRef,
      title: prodFullName,
      num1: qty,
      text2: unit,
      rmk: memoOf(store, { type: TypeParam.RMK_T_PT_PRODITM, owner: prodTransItmId }),
      crtDate: now(),
      stat: COMMON_CREATE,
    });
  }
  return lines.length;
}

/** Takes what is left of these orders off the kitchen's list. */
export function finishJobs({ store }: Call, prodTransId: number[]): void {
  store.update(kitchenJobs, { prodTransId, stat: COMMON_CREATE }, { stat: COMMON_FINISH });
}

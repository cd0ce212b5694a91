import { FuncParam } from '@app/core/entity/func-param';
import { sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isSalesTrans } from '@app/erp/entity/type-labels';
import { isSent, isWithdrawn } from '@server/areas/orders/orders';
import { Order, orderLines } from '@server/areas/orders/tables';
import { Call } from '@server/channel/call';
import { siteHas } from '@server/channel/rights';
import { memoOf } from '@server/documents/memo';
import { hoursAgo, now } from '@server/store/days';
import { Except, Store } from '@server/store/store';
import { kitchenJobs } from './tables';

const { COMMON_CREATE, COMMON_FINISH, TRANS_PREPARE_DLV, TRANS_DLV } = StatusParam;
const { PRODTRANS_T_S_POS, PRODTRANS_T_S_TAKEAWAY, RMK_T_PT_PRODITM } = TypeParam;

/** Jobs that are older aren't on the kitchen's list, and guests who came earlier hold no table. */
export const shiftStart = () => hoursAgo(12);

/**
 * Makes the open jobs of an order what the kitchen still has to prepare, and answers how many were
 * added. What it has done or deleted isn't asked for again, but more of the same dish is.
 */
export function updateKitchenJobs(call: Call, order: Order): number {
  const { store, owner } = call;
  const { prodTransId, custRef: text1 } = order;
  if (!siteHas(call, FuncParam.DO_ITM_KITCHEN_JOB)) return 0;
  passOnCooked(store, prodTransId);
  const jobs = store.find(kitchenJobs, { prodTransId });
  const outdated = new Set(jobs.filter(({ stat }) => stat === COMMON_CREATE));
  let added = 0;
  const lines = needsKitchen(order) ? store.find(orderLines, { prodTransId }) : [];
  for (const { prodTransItmId, prodFullName: title, qty, unit: text2 } of lines) {
    // A line can get another dish.
    const known = jobs.filter(
      (job) => job.prodTransItmId === prodTransItmId && job.title === title,
    );
    const open = known.find((job) => outdated.has(job));
    const settled = known.filter((job) => job !== open);
    const num1 = quantity(qty - sumOf(settled, (job) => job.num1));
    if (num1 <= 0) continue;
    const ofLine = memoOf(store, { type: RMK_T_PT_PRODITM, owner: prodTransItmId });
    const rmk = [order.rmk, ofLine].filter(Boolean).join('\n');
    // A new remark brings back nothing that an earlier shift was asked for.
    if (open?.num1 === num1 && (open.rmk === rmk || open.crtDate <= shiftStart())) {
      outdated.delete(open);
      continue;
    }
    // A changed job is a new one, so that a cook who still sees the old one can't mark it as done.
    const crtDate = open && open.crtDate > shiftStart() ? open.crtDate : now();
    const key = { owner, prodTransId, prodTransItmId, text1, title };
    store.insert(kitchenJobs, { ...key, num1, text2, rmk, crtDate, stat: COMMON_CREATE });
    if (!open) added++;
  }
  for (const { jobId } of outdated) store.delete(kitchenJobs, jobId);
  return added;
}

/**
 * What was cooked for a line that has been deleted counts for equal ones that the kitchen has open, but
 * for none that is entered later.
 */
function passOnCooked(store: Store, prodTransId: number): void {
  const lines = store.find(orderLines, { prodTransId });
  const prodTransItmId = new Except(lines.map((line) => line.prodTransItmId));
  const open = store.find(kitchenJobs, { prodTransId, stat: COMMON_CREATE });
  for (const cooked of store.find(kitchenJobs, {
    prodTransId,
    prodTransItmId,
    stat: COMMON_FINISH,
  })) {
    for (const job of open) {
      const isEqual = job.title === cooked.title && job.rmk === cooked.rmk;
      const num1 = isEqual ? Math.min(cooked.num1, job.num1) : 0;
      if (!num1) continue;
      cooked.num1 -= num1;
      job.num1 -= num1;
      store.insert(kitchenJobs, { ...cooked, prodTransItmId: job.prodTransItmId, num1 });
    }
    store.delete(kitchenJobs, cooked.jobId);
  }
}

/** At the counter guests may pay first. A takeaway order waits until somebody has it cooked. */
function needsKitchen(order: Order): boolean {
  const { transType, stat } = order;
  if (transType === PRODTRANS_T_S_TAKEAWAY) return stat === TRANS_PREPARE_DLV;
  const isOver = isWithdrawn(stat) || (stat === TRANS_DLV && transType !== PRODTRANS_T_S_POS);
  return isSalesTrans(transType) && isSent(order) && !isOver;
}

import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isPendding } from '@app/core/entity/status-rules';
import { Job } from '@app/oms/entity/job';
import { orders } from '@server/areas/orders/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { setStatus } from '@server/channel/standard-actions';
import { readDocument } from '@server/documents/access';
import { Above } from '@server/store/store';
import { shiftStart, updateKitchenJobs } from './kitchen-jobs';
import { tableOf } from './order-attrs';
import { kitchenJobs } from './tables';

const { COMMON_CREATE: stat, COMMON_FINISH, COMMON_DELETE } = StatusParam;

/** The order lines that the kitchen is to prepare. */
export const kitchenActions: Area = {
  ...requireRight([FuncParam.POS, FuncParam.DO_ITM_KITCHEN_JOB], {
    getProdTransItmKitchenJobListForCurrent,
    doneProdTransItmKitchenJobList: setStatus(kitchenJobs, COMMON_FINISH, isPendding),
    deleteProdTransItmKitchenJobList: setStatus(kitchenJobs, COMMON_DELETE, isPendding),
  }),
  ...signedIn({ startCheckTransJob }),
};

/**
 * Those of the last hours, since guests are still served after midnight, whatever day the form names.
 * Each has the table at which its guests sit now.
 */
function getProdTransItmKitchenJobListForCurrent(call: Call): { Job: Job[] } {
  const { store } = call;
  const waiting = { stat, crtDate: new Above(shiftStart()) };
  const page = { ...call.page(kitchenJobs), frDate: '' };
  const jobs = store.find(kitchenJobs, waiting, page).map((job) => {
    const table = tableOf(store, job.prodTransId);
    return table ? { ...job, text1: `${call.say('Table')} ${table.name} · ${job.text1}` } : job;
  });
  return { Job: jobs };
}

/** Also asks the kitchen again for what it has deleted. */
function startCheckTransJob(call: Call): string {
  const { id: prodTransId, record } = readDocument(call, orders, call.number('prodTransId'));
  if (record.owner !== call.owner) return 'No job is missing';
  call.store.delete(kitchenJobs, { prodTransId, stat: COMMON_DELETE });
  return updateKitchenJobs(call, record) ? 'Sent to the kitchen' : 'No job is missing';
}

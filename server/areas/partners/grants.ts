/*
 * Lists the companies that are distributors of the caller's company and switches their access on
 * or off. A grant is a row of `rels`: `frId` is the distributor, `toId` the company that grants,
 * and `stat` tells whether it is in force. The three actions share one right, while
 * `addDistributor` is exported for code that already holds a `Viewer`.
 */
import { DataAcs } from '@app/cms/entity/data-acs';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { companyNames, Viewer } from '@server/areas/cross-company';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { rels } from './tables';

/**
 * Must stay above `grantActions`, whose initialiser already passes these values to
 * `setGrantStatus` while the module loads.
 */
const { COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

/** The distributors' access to the company's data. */
export const grantActions: Area = requireRight([FuncParam.MODULE_FUNC_REL_COM_DISTRIBUTOR], {
  getRelComListForDistributor,
  enableRelComListForDistributor: setGrantStatus(COMMON_ACTIVE),
  disableRelComListForDistributor: setGrantStatus(COMMON_UNACTIVE),
});

/** Makes another company a distributor, or enables the grant that it already has. */
export function addDistributor({ store, owner }: Viewer, frId: number): void {
  store.upsert(rels, { frId }, { toId: owner, stat: COMMON_ACTIVE });
}

function getRelComListForDistributor(call: Call): { DataAcs: Partial<DataAcs>[] } {
  const names = companyNames(call);
  const grants = call.store.find(
    rels,
    {},
    { ...call.page(rels, 'dataAcs'), ordering: 'relId DESC' },
  );
  return {
    DataAcs: grants.map(({ frId, stat }) => ({ frId, frName: names.get(frId)?.name, stat })),
  };
}

function setGrantStatus(stat: number): Action {
  return (call) => {
    // A falsy result of the update ends in the refusal, so the success text is not sent for it.
    if (!call.store.update(rels, { frId: call.ids('entIdList') }, { stat })) notFound(rels);
    return 'Update successfully';
  };
}

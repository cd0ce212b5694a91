import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { Area, requireRight, signedIn } from '@server/channel/action';
import {
  create,
  list,
  one,
  requireName,
  setStatus,
  update,
} from '@server/channel/standard-actions';
import { prjs } from './tables';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

export const projectActions: Area = {
  ...signedIn({
    getPrjByAttr: one(prjs),
    getPrjList: list(prjs),
    getPrjListByAttrOrdering: list(prjs),
  }),
  // PRJ_JOB isn't enough, since all staff need that for their own jobs.
  ...requireRight([FuncParam.PRJ], {
    createPrj: requireName(prjs, create(prjs, { stat: COMMON_ACTIVE })),
    updatePrj: requireName(prjs, update(prjs)),
    enablePrjList: setStatus(prjs, 'prjIdList', COMMON_ACTIVE, isEnable),
    disablePrjList: setStatus(prjs, 'prjIdList', COMMON_UNACTIVE, isDisable),
    deletePrjListByStat: setStatus(prjs, 'prjIdList', COMMON_DELETE, isDeleteable),
  }),
};

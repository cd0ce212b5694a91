import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { checkCategoryType } from '@server/areas/settings/categories';
import { Action, Area, requireRight, signedIn } from '@server/channel/action';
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
    createPrj: validated(create(prjs, { stat: COMMON_ACTIVE })),
    updatePrj: validated(update(prjs)),
    enablePrjList: setStatus(prjs, 'prjIdList', COMMON_ACTIVE, isEnable),
    disablePrjList: setStatus(prjs, 'prjIdList', COMMON_UNACTIVE, isDisable),
    deletePrjListByStat: setStatus(prjs, 'prjIdList', COMMON_DELETE, isDeleteable),
  }),
};

function validated(save: Action): Action {
  return requireName(prjs, (call) => {
    checkCategoryType(call.store, TypeParam.CATGYDATA_T_PRJ, call.number('prj.catgyId'));
    return save(call);
  });
}

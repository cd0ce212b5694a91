import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { checkCategoryType } from '@server/areas/settings/categories';
import { Action, Area, requireRight, signedIn } from '@server/channel/action';
import { postedRow } from '@server/channel/rows';
import {
  create,
  disable,
  enable,
  list,
  remove,
  requireName,
  update,
} from '@server/channel/standard-actions';
import { prjs } from './tables';

export const projectActions: Area = {
  ...signedIn({
    // Also a deleted one, since attendances and reports go on naming it.
    getPrjByAttr: (call) => postedRow(call, prjs),
    getPrjList: list(prjs),
    getPrjListByAttrOrdering: list(prjs),
  }),
  // PRJ_JOB isn't enough, since all staff need that for their own jobs.
  ...requireRight([FuncParam.PRJ], {
    createPrj: checkProject(create(prjs)),
    updatePrj: checkProject(update(prjs)),
    enablePrjList: enable(prjs),
    disablePrjList: disable(prjs),
    deletePrjListByStat: remove(prjs),
  }),
};

function checkProject(save: Action): Action {
  return requireName(prjs, (call) => {
    checkCategoryType(call.store, TypeParam.CATGYDATA_T_PRJ, call.number('prj.catgyId'));
    return save(call);
  });
}

import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { Area, requireRight, signedIn } from '@server/channel/action';
import {
  create,
  list,
  one,
  requireName,
  setStatus,
  update,
} from '@server/channel/standard-actions';
import { catgyDatas } from './tables';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;
const { CATGYDATA_T_PRJ, CATGYDATA_T_DEPARTMENT } = TypeParam;
const { PRJ_JOB, SYSTEM_DEPARTMENT_SETTING } = FuncParam;

/** Project categories and departments are one kind of record. */
export const categoryActions: Area = {
  ...signedIn({
    getCatgyDataList: list(catgyDatas),
    getCatgyDataByAttr: one(catgyDatas),
  }),
  ...requireRight([PRJ_JOB], {
    createCatgyData: requireName(catgyDatas, create(catgyDatas, { stat: COMMON_ACTIVE })),
    updateCatgyData: requireName(catgyDatas, update(catgyDatas)),
  }),
  ...requireRight([PRJ_JOB, SYSTEM_DEPARTMENT_SETTING], {
    enableCatgyDataList: setStatus(catgyDatas, 'catgyIdList', COMMON_ACTIVE, isEnable),
    disableCatgyDataList: setStatus(catgyDatas, 'catgyIdList', COMMON_UNACTIVE, isDisable),
    deleteCatgyDataListByStat: setStatus(catgyDatas, 'catgyIdList', COMMON_DELETE, isDeleteable),
  }),
};

export const projectCategoryActions: Area = signedIn({
  getPrjCatgyDataList: list(catgyDatas, { type: CATGYDATA_T_PRJ }),
});

export const departmentActions: Area = {
  ...signedIn({
    getDepartmentList: list(catgyDatas, { type: CATGYDATA_T_DEPARTMENT }),
  }),
  ...requireRight([SYSTEM_DEPARTMENT_SETTING], {
    createDepartment: requireName(
      catgyDatas,
      create(catgyDatas, { type: CATGYDATA_T_DEPARTMENT, stat: COMMON_ACTIVE }),
    ),
    updateDepartment: requireName(catgyDatas, update(catgyDatas)),
  }),
};

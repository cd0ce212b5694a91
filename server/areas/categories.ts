/*
 * Serves one table, `catgyDatas`, through three areas put together from ready-made handlers. The
 * first takes records of either type, and the other two narrow their lists by a fixed `type`.
 * Lists are outside `only`, while the changes name the rights they need. Deleting goes through
 * `mark` like enabling and disabling, with another status and another rule for when it is allowed.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { Area, create, list, mark, named, one, update } from '../channel/area';
import { catgyDatas } from '../store/tables/erp';
import { only } from './rights';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;
const { CATGYDATA_T_PRJ, CATGYDATA_T_DEPARTMENT } = TypeParam;
const { PRJ_JOB, SYSTEM_DEPARTMENT_SETTING } = FuncParam;

/** Project categories and departments are one kind of record. */
export const categories: Area = {
  getCatgyDataList: list(catgyDatas),
  getCatgyDataByAttr: one(catgyDatas),
  ...only([PRJ_JOB], {
    createCatgyData: named(catgyDatas, create(catgyDatas, { stat: COMMON_ACTIVE })),
    updateCatgyData: named(catgyDatas, update(catgyDatas)),
  }),
  ...only([PRJ_JOB, SYSTEM_DEPARTMENT_SETTING], {
    enableCatgyDataList: mark(catgyDatas, 'catgyIdList', COMMON_ACTIVE, isEnable),
    disableCatgyDataList: mark(catgyDatas, 'catgyIdList', COMMON_UNACTIVE, isDisable),
    deleteCatgyDataListByStat: mark(catgyDatas, 'catgyIdList', COMMON_DELETE, isDeleteable),
  }),
};

export const projectCategories: Area = {
  getPrjCatgyDataList: list(catgyDatas, { type: CATGYDATA_T_PRJ }),
};

/**
 * Creating sets `type` here, so a new record turns up in the list above it, whereas
 * `createCatgyData` fixes just the status.
 */
export const departments: Area = {
  getDepartmentList: list(catgyDatas, { type: CATGYDATA_T_DEPARTMENT }),
  ...only([SYSTEM_DEPARTMENT_SETTING], {
    createDepartment: named(
      catgyDatas,
      create(catgyDatas, { type: CATGYDATA_T_DEPARTMENT, stat: COMMON_ACTIVE }),
    ),
    updateDepartment: named(catgyDatas, update(catgyDatas)),
  }),
};

/*
 * Builds the actions for project categories and departments, which share one table and are told
 * apart by `type`. Reading takes a signed-in user, changing takes the right that belongs to the
 * type. Creating and updating are built once per type and check name and parent before they save.
 * The status actions are shared by both types, so they look at the rows themselves before they
 * change them.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { Action, Area, requireRight, signedIn } from '@server/channel/action';
import { checkRight } from '@server/channel/rights';
import { checkSelected, listedRows } from '@server/channel/rows';
import {
  create,
  list,
  one,
  requireName,
  setStatus,
  update,
} from '@server/channel/standard-actions';
import { Store } from '@server/store/store';
import { catgyDatas } from './tables';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;
const { CATGYDATA_T_PRJ, CATGYDATA_T_DEPARTMENT } = TypeParam;
const { PRJ, SYSTEM_DEPARTMENT_SETTING } = FuncParam;

/** Project categories and departments are one kind of record. */
export const categoryActions: Area = {
  ...signedIn({
    getCatgyDataList: list(catgyDatas),
    getCatgyDataByAttr: one(catgyDatas),
  }),
  ...requireRight([PRJ], {
    createCatgyData: createCategory(CATGYDATA_T_PRJ),
    updateCatgyData: updateCategory(CATGYDATA_T_PRJ),
  }),
  ...requireRight([PRJ, SYSTEM_DEPARTMENT_SETTING], {
    enableCatgyDataList: setCategoryStatus(COMMON_ACTIVE, isEnable),
    disableCatgyDataList: setCategoryStatus(COMMON_UNACTIVE, isDisable),
    deleteCatgyDataListByStat: setCategoryStatus(COMMON_DELETE, isDeleteable),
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
    createDepartment: createCategory(CATGYDATA_T_DEPARTMENT),
    updateDepartment: updateCategory(CATGYDATA_T_DEPARTMENT),
  }),
};

/** Refuses a department where a project category belongs, and the reverse. 0 is none. */
export function checkCategoryType(store: Store, type: number, catgyId = 0): void {
  checkSelected(store, catgyDatas, [catgyId], { type });
}

/** A category has a name, and stands only under one of its own type. */
function checkCategory(type: number, save: Action): Action {
  return requireName(catgyDatas, (call) => {
    // `num1` holds the parent's id. It is checked before `save` runs, so a department placed under
    // a project category is refused and nothing is written.
    checkCategoryType(call.store, type, call.number('catgyData.num1'));
    return save(call);
  });
}

function createCategory(type: number): Action {
  return checkCategory(type, create(catgyDatas, { type }));
}

/**
 * The type also limits which row is found: a department's id sent to `updateCatgyData` is answered
 * as not found.
 */
function updateCategory(type: number): Action {
  return checkCategory(type, update(catgyDatas, { type }));
}

/** The same actions serve both types, so each row is checked for the right of its type. */
function setCategoryStatus(stat: number, isAllowed: (stat: number) => boolean): Action {
  return (call) => {
    // Holding either right is enough to get here. The loop ends before any status is set, so a
    // list that mixes both types is refused whole if one row's right is missing.
    for (const { type } of listedRows(call, catgyDatas)) {
      checkRight(call, type === CATGYDATA_T_DEPARTMENT ? SYSTEM_DEPARTMENT_SETTING : PRJ);
    }
    return setStatus(catgyDatas, stat, isAllowed)(call);
  };
}

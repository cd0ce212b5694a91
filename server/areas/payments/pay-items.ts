import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { SALARY_CATEGORIES } from '@app/crm/entity/pay-itm';
import { checkChosenAccount, PAY_ITEM_ACCOUNTS } from '@server/areas/ledger/chosen-account';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { byId, disable, enable, list, remove, requireName } from '@server/channel/standard-actions';
import { NOT_DELETED } from '@server/store/codes';
import { ReadonlyStore } from '@server/store/store';
import { EXPENSE, INCOME } from './other-sides';
import { payItms } from './tables';

const { COMMON_ACTIVE } = StatusParam;

export const payItemActions: Area = signedIn({
  getExpensePayItmList: list(payItms, { catgyType: EXPENSE.categories }),
  getIncomePayItmList: list(payItms, { catgyType: INCOME.categories }),
});

/** A company adds pay items for salaries, and may change all that it has. */
export const payItemSetupActions: Area = {
  ...signedIn({
    getCustPayItmList,
    getCustPayItmById: byId(payItms),
  }),
  ...requireRight([FuncParam.SYSTEM_PAYROLL_SETTING], {
    createCustPayItm: requireName(payItms, createCustPayItm),
    updateCustPayItm: requireName(payItms, updateCustPayItm),
    enableCustPayItmList: enable(payItms),
    disableCustPayItmList: disable(payItms),
    deleteCustPayItmListByStat: remove(payItms),
  }),
};

/** The setup list names no status and gets all items. Only the forms of salaries ask by status. */
function getCustPayItmList(call: Call) {
  const offered = call.number('payItm.stat') ? { catgyType: SALARY_CATEGORIES } : {};
  return list(payItms, offered)(call);
}

function createCustPayItm(call: Call): string {
  const item = postedItem(call, TypeParam.PAYITM_T_ADDITION);
  call.store.insert(payItms, { ...item, stat: COMMON_ACTIVE });
  return 'Save successfully';
}

function updateCustPayItm(call: Call): string {
  const item = { payItmId: call.id(payItms), stat: NOT_DELETED };
  const stored = call.store.first(payItms, item) ?? notFound(payItms);
  call.store.update(payItms, item, postedItem(call, stored.catgyType));
  return 'Update successfully';
}

/** The form offers only the categories of salaries. Unless it names one, the item keeps its own. */
function postedItem(call: Call, ownCategory: number) {
  const item = call.record(payItms);
  checkChosenAccount(call.store, item.stmtId ?? 0, PAY_ITEM_ACCOUNTS);
  const catgyType = item.catgyType || ownCategory;
  if (catgyType !== ownCategory && !SALARY_CATEGORIES.includes(catgyType)) {
    refuse('Something that you selected does not exist');
  }
  return { ...item, catgyType };
}

/** Refuses what salaries aren't offered. A stored line keeps its item, even one disabled since. */
export function checkSalaryItem(store: ReadonlyStore, payItmId: number, storedId?: number): void {
  const offered = { payItmId, catgyType: SALARY_CATEGORIES, stat: COMMON_ACTIVE };
  if (payItmId !== storedId && !store.count(payItms, offered)) refuse('Please select a pay item');
}

import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { SALARY_CATEGORIES } from '@app/crm/entity/pay-itm';
import { checkChosenAccount, PAY_ITEM_ACCOUNTS } from '@server/areas/ledger/chosen-account';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { byId, list, requireName, setStatus } from '@server/channel/standard-actions';
import { Except } from '@server/store/store';
import { EXPENSE, INCOME } from './other-sides';
import { payItms } from './tables';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

export const payItemActions: Area = signedIn({
  getExpensePayItmList: list(payItms, { catgyType: EXPENSE.categories }),
  getIncomePayItmList: list(payItms, { catgyType: INCOME.categories }),
});

/** The pay items of salaries, which a company sets up itself. */
export const salaryItemActions: Area = {
  ...signedIn({
    getCustPayItmList: list(payItms, { catgyType: SALARY_CATEGORIES }),
    getCustPayItmById: byId(payItms),
  }),
  ...requireRight([FuncParam.SYSTEM_PAYROLL_SETTING], {
    createCustPayItm: requireName(payItms, createCustPayItm),
    updateCustPayItm: requireName(payItms, updateCustPayItm),
    enableCustPayItmList: setStatus(payItms, 'payItmIdList', COMMON_ACTIVE, isEnable),
    disableCustPayItmList: setStatus(payItms, 'payItmIdList', COMMON_UNACTIVE, isDisable),
    deleteCustPayItmListByStat: setStatus(payItms, 'payItmIdList', COMMON_DELETE, isDeleteable),
  }),
};

function createCustPayItm(call: Call): string {
  const item = postedItem(call);
  const catgyType = item.catgyType ?? TypeParam.PAYITM_T_ADDITION;
  call.store.insert(payItms, { ...item, catgyType, stat: COMMON_ACTIVE });
  return 'Save successfully';
}

function updateCustPayItm(call: Call): string {
  const item = {
    payItmId: call.id(payItms),
    catgyType: SALARY_CATEGORIES,
    stat: new Except(COMMON_DELETE),
  };
  if (!call.store.update(payItms, item, postedItem(call))) refuse('No Data');
  return 'Update successfully';
}

/** An empty category counts as left out, since an item without one would be in no list. */
function postedItem(call: Call) {
  const item = call.record(payItms);
  checkChosenAccount(call.store, item.stmtId ?? 0, PAY_ITEM_ACCOUNTS);
  return { ...item, catgyType: item.catgyType || undefined };
}

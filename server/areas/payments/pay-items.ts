import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { PayItm, SALARY_CATEGORIES } from '@app/crm/entity/pay-itm';
import { checkChosenAccount, PAY_ITEM_ACCOUNTS } from '@server/areas/ledger/chosen-account';
import { stmts } from '@server/areas/ledger/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { getRow } from '@server/channel/rows';
import {
  disable,
  enable,
  list,
  listCriteria,
  remove,
  requireName,
} from '@server/channel/standard-actions';
import { NOT_DELETED } from '@server/store/codes';
import { ReadonlyStore } from '@server/store/store';
import { Row } from '@server/store/table';
import { EXPENSE, INCOME, OtherSide } from './other-sides';
import { payItms } from './tables';

const { COMMON_ACTIVE } = StatusParam;

export const payItemActions: Area = signedIn({
  getExpensePayItmList: (call) => listItems(call, EXPENSE),
  getIncomePayItmList: (call) => listItems(call, INCOME),
});

/** The newest first, and those of salaries last: what a payroll has booked isn't paid as one of them. */
function listItems(call: Call, { categories }: OtherSide) {
  const criteria = listCriteria(call, payItms, { catgyType: categories });
  const page = { ...call.page(payItms), ordering: 'catgyType DESC' };
  return { PayItm: call.store.find(payItms, criteria, page) };
}

/** A company adds pay items for salaries, and may change all that it has. */
export const payItemSetupActions: Area = {
  ...signedIn({
    getCustPayItmList,
    getCustPayItmById,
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

function getCustPayItmById(call: Call): PayItm {
  const item = getRow(call.store, payItms, call.number('payItmId'));
  return { ...item, stmtName: call.store.get(stmts, item.stmtId)?.name };
}

function createCustPayItm(call: Call): string {
  const item = postedItem(call, { catgyType: TypeParam.PAYITM_T_ADDITION, stmtId: 0 });
  call.store.insert(payItms, { ...item, stat: COMMON_ACTIVE });
  return 'Save successfully';
}

function updateCustPayItm(call: Call): string {
  const item = { payItmId: call.id(payItms), stat: NOT_DELETED };
  const stored = call.store.first(payItms, item) ?? notFound(payItms);
  call.store.update(payItms, item, postedItem(call, stored));
  return 'Update successfully';
}

/**
 * The form offers only the categories of salaries, and accounts of income and expense. An item that has
 * others can keep them, but such an account only with its category.
 */
function postedItem(call: Call, own: Pick<Row<typeof payItms>, 'catgyType' | 'stmtId'>) {
  const item = call.record(payItms);
  const { stmtId = own.stmtId } = item;
  const catgyType = item.catgyType || own.catgyType;
  if (catgyType !== own.catgyType && !SALARY_CATEGORIES.includes(catgyType)) {
    refuse('Something that you selected does not exist');
  }
  if (catgyType !== own.catgyType || stmtId !== own.stmtId) {
    checkChosenAccount(call.store, stmtId, PAY_ITEM_ACCOUNTS);
  }
  return { ...item, catgyType };
}

/** Refuses what salaries aren't offered. A stored line keeps its item, even one disabled since. */
export function checkSalaryItem(store: ReadonlyStore, payItmId: number, storedId?: number): void {
  const offered = { payItmId, catgyType: SALARY_CATEGORIES, stat: COMMON_ACTIVE };
  if (payItmId !== storedId && !store.count(payItms, offered)) refuse('Please select a pay item');
}

import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { SALARY_CATEGORIES } from '@app/crm/entity/pay-itm';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { payItms } from '@server/areas/payments/tables';
import { jobs, staffPayItms } from '@server/areas/staff/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { readDocument } from '@server/documents/access';
import { editDocument } from '@server/documents/changes';
import { Store } from '@server/store/store';
import { calculatePayroll, linesOf } from './amounts';
import { unpaidLeaveDeduction } from './basic-salary';
import { PREPARERS } from './kinds';
import { monthOf } from './monthly';
import { LineRow, payrollLines, PayrollRow, payrolls } from './tables';

const { COMMON_ACTIVE } = StatusParam;

export const lineActions: Area = {
  ...signedIn({ getPayrollPayItmList, getPayrollPayItmById }),
  ...requireRight(PREPARERS, {
    createOrUpdatePayrollPayItm,
    updatePayrollPayItm,
    deletePayrollPayItmList,
  }),
};

/**
 * Replaces the proposed lines by those of the payroll's staff member and month: their regular pay
 * items, and a deduction for their unpaid leave.
 */
export function proposeLines(call: Call, payroll: PayrollRow): void {
  const { store } = call;
  const { payrollId, staffId } = payroll;
  const { frDate, toDate } = monthOf(payroll);
  store.delete(payrollLines, { payrollId, proposed: 1 });
  const regular = store
    .find(staffPayItms, { staffId, stat: COMMON_ACTIVE })
    .filter(({ startDate, endDate }) => startDate <= toDate && endDate >= frDate);
  for (const { payItmId, mny, rmk } of [...regular, ...unpaidLeaveLines(call, payroll)]) {
    store.insert(payrollLines, { ...itemOf(store, payItmId), payrollId, proposed: 1, mny, rmk });
  }
}

/** One line at most. It needs a deduction that is booked on the wages. */
function unpaidLeaveLines(call: Call, payroll: PayrollRow) {
  const { store } = call;
  const job = store.first(jobs, { userId: payroll.staffId });
  const mny = job && unpaidLeaveDeduction(store, job, monthOf(payroll));
  const item = store.first(payItms, {
    catgyType: TypeParam.PAYITM_T_DEDUCTION,
    stmtId: findAccount(store, Account.WAGES).stmtId,
    stat: COMMON_ACTIVE,
  });
  return mny && item ? [{ payItmId: item.payItmId, mny, rmk: call.say('Unpaid Leave') }] : [];
}

function getPayrollPayItmList(call: Call) {
  const { record } = readDocument(call, payrolls, call.number('payrollPayItm.payrollId'));
  return { PayrollPayItm: linesOf(call.store, record) };
}

function getPayrollPayItmById(call: Call): LineRow {
  const line = getLine(call, call.number('payrollPayItmId'));
  readDocument(call, payrolls, line.payrollId);
  return line;
}

/** Always adds a line: a payroll may have a pay item twice. */
function createOrUpdatePayrollPayItm(call: Call): string {
  const payrollId = call.number('payrollPayItm.payrollId');
  editLines(call, payrollId, () =>
    call.store.insert(payrollLines, { ...postedLine(call), payrollId }),
  );
  return 'Save successfully';
}

function updatePayrollPayItm(call: Call): string {
  const stored = getLine(call, call.id(payrollLines));
  editLines(call, stored.payrollId, () =>
    call.store.update(payrollLines, stored.payrollPayItmId, postedLine(call, stored)),
  );
  return 'Update successfully';
}

function deletePayrollPayItmList(call: Call): string {
  const ids = call.ids('payrollPayItmIdList');
  if (!ids.length) refuse('No Data');
  for (const id of ids) {
    editLines(call, getLine(call, id).payrollId, () => call.store.delete(payrollLines, id));
  }
  return 'Done';
}

function editLines(call: Call, payrollId: number, edit: () => unknown): void {
  editDocument(call, payrolls, payrollId, (payroll) => {
    edit();
    calculatePayroll(call.store, payroll);
  });
}

/** A stored line keeps its pay item, even if the company has disabled that since. */
function postedLine(call: Call, stored?: LineRow): Partial<LineRow> {
  const { payItmId = 0, mny = 0, rmk } = { ...stored, ...call.record(payrollLines) };
  const offered = { payItmId, catgyType: SALARY_CATEGORIES, stat: COMMON_ACTIVE };
  if (payItmId !== stored?.payItmId && !call.store.count(payItms, offered)) {
    refuse('Please select a pay item');
  }
  if (!cents(mny)) refuse('Please enter the amount');
  return { ...itemOf(call.store, payItmId), mny: cents(mny), rmk };
}

function itemOf(store: Store, payItmId: number): Partial<LineRow> {
  const { name, catgyType, stmtId } = store.get(payItms, payItmId)!;
  return { payItmId, name, catgyType, stmtId };
}

function getLine({ store }: Call, id: number): LineRow {
  return store.get(payrollLines, id) ?? refuse('No Data');
}

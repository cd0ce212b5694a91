import { groupBy } from '@app/core/entity/group-by';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { attendancePayItms, attendances } from '@server/areas/attendance/tables';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { checkSalaryItem } from '@server/areas/payments/pay-items';
import { payItms } from '@server/areas/payments/tables';
import { staffPayItms } from '@server/areas/staff/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { requireAmount } from '@server/channel/refusal';
import { getRow, listedIds, postedRow } from '@server/channel/rows';
import { readDocument } from '@server/documents/access';
import { editDocument } from '@server/documents/changes';
import { readLine } from '@server/documents/lines';
import { Store } from '@server/store/store';
import { calculatePayroll, linesOf } from './amounts';
import { unpaidLeaveDeduction } from './basic-salary';
import { PREPARERS } from './kinds';
import { monthOf } from './monthly';
import { PayrollLineRow, payrollLines, PayrollRow, payrolls } from './tables';

type ProposedLine = Pick<PayrollLineRow, 'payItmId' | 'mny' | 'rmk'>;

const { ATTENDANCE_APPROVED, COMMON_ACTIVE } = StatusParam;

export const lineActions: Area = {
  ...signedIn({
    getPayrollPayItmList,
    getPayrollPayItmById: (call) =>
      readLine(call, payrolls, payrollLines, call.number('payrollPayItmId')),
  }),
  ...requireRight(PREPARERS, {
    createOrUpdatePayrollPayItm,
    updatePayrollPayItm,
    deletePayrollPayItmList,
  }),
};

/**
 * Replaces the proposed lines by those of the payroll's staff member and month: their regular pay
 * items, and the others that are ticked on their attendances.
 */
export function proposeLines(call: Call, payroll: PayrollRow): void {
  const { store } = call;
  const { payrollId, staffId } = payroll;
  const { frDate, toDate } = monthOf(payroll);
  store.delete(payrollLines, { payrollId, proposed: 1 });
  const regular = store
    .find(staffPayItms, { staffId, stat: COMMON_ACTIVE })
    .filter(({ startDate, endDate }) => startDate <= toDate && endDate >= frDate);
  const ticked = tickedItems(call, payroll).filter(({ payItmId }) =>
    regular.every((item) => item.payItmId !== payItmId),
  );
  for (const line of [...regular, ...ticked]) proposeLine(store, payroll, line);
}

/** A ticked pay item has no rate. Its line tells the days, and the preparer enters the amount. */
function tickedItems(call: Call, payroll: PayrollRow): ProposedLine[] {
  const { store } = call;
  const payMonth = monthOf(payroll).frDate;
  const approved = { staffId: payroll.staffId, stat: ATTENDANCE_APPROVED, payMonth };
  const relId = store.find(attendances, approved).map((day) => day.attendanceId);
  const ticks = groupBy(store.find(attendancePayItms, { relId }), ({ payItmId }) => payItmId);
  return [...ticks].map(([payItmId, { length }]) => ({
    payItmId,
    mny: 0,
    rmk: `${call.say('Attendances')}: ${length}`,
  }));
}

/**
 * Proposes a line for the unpaid leave that none was proposed for yet, and answers the amount for
 * all of it. The line needs a deduction that is booked on the wages.
 */
export function deductUnpaidLeave(call: Call, payroll: PayrollRow): number {
  const { store } = call;
  const total = unpaidLeaveDeduction(store, payroll);
  const mny = cents(total - payroll.mnyUnpaidLeave);
  const item = store.first(payItms, {
    catgyType: TypeParam.PAYITM_T_DEDUCTION,
    stmtId: findAccount(store, Account.WAGES).stmtId,
    stat: COMMON_ACTIVE,
  });
  if (mny > 0 && item) {
    proposeLine(store, payroll, { payItmId: item.payItmId, mny, rmk: call.say('Unpaid Leave') });
  }
  return total;
}

function proposeLine(store: Store, { payrollId }: PayrollRow, line: ProposedLine): void {
  const { payItmId, mny, rmk } = line;
  store.insert(payrollLines, { ...itemOf(store, payItmId), payrollId, proposed: 1, mny, rmk });
}

function getPayrollPayItmList(call: Call) {
  const { record } = readDocument(call, payrolls, call.number('payrollPayItm.payrollId'));
  return { PayrollPayItm: linesOf(call.store, record) };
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
  const stored = postedRow(call, payrollLines);
  editLines(call, stored.payrollId, () =>
    call.store.update(payrollLines, stored.payrollPayItmId, postedLine(call, stored)),
  );
  return 'Update successfully';
}

function deletePayrollPayItmList(call: Call): string {
  for (const id of listedIds(call, payrollLines)) {
    const { payrollId } = getRow(call.store, payrollLines, id);
    editLines(call, payrollId, () => call.store.delete(payrollLines, id));
  }
  return 'Done';
}

function editLines(call: Call, payrollId: number, edit: () => unknown): void {
  editDocument(call, payrolls, payrollId, (payroll) => {
    edit();
    calculatePayroll(call.store, payroll);
  });
}

function postedLine(call: Call, stored?: PayrollLineRow): Partial<PayrollLineRow> {
  const { payItmId = 0, mny, rmk } = { ...stored, ...call.record(payrollLines) };
  checkSalaryItem(call.store, payItmId, stored?.payItmId);
  return { ...itemOf(call.store, payItmId), mny: requireAmount(mny), rmk };
}

function itemOf(store: Store, payItmId: number): Partial<PayrollLineRow> {
  const { name, catgyType, stmtId } = store.get(payItms, payItmId)!;
  return { payItmId, name, catgyType, stmtId };
}

import { groupBy } from '@app/core/entity/group-by';
import { cents, sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { attendancePayItms, attendances } from '@server/areas/attendance/tables';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { payItms } from '@server/areas/payments/tables';
import { staffPayItms } from '@server/areas/staff/tables';
import { Call } from '@server/channel/call';
import { Store } from '@server/store/store';
import { isInBasicSalary, jobOf, laterChanges, unpaidLeave } from './basic-salary';
import { itemOf } from './lines';
import { monthOf } from './monthly';
import { PayrollLineRow, payrollLines, PayrollRow } from './tables';

const { ATTENDANCE_APPROVED, COMMON_ACTIVE } = StatusParam;

/** A line that a payroll should have for its staff member and month. */
interface Proposal {
  /** 0 for the basic salary, whose amount may be negative. */
  payItmId: number;
  /** The regular pay item. The staff member may have two that are alike. */
  staffPayItmId?: number;
  /** 0 where the preparer has to enter it. */
  mny: number;
  /** What it is for: a text of the dictionaries, and days or hours. */
  reason?: string;
  figures?: string | number;
  rmk?: string;
}

/**
 * Brings the proposed lines up to date, and answers what they are for now. A line that the preparer
 * has changed or deleted stays so until what it was for changes.
 */
export function updateProposals(call: Call, payroll: PayrollRow): string {
  const { store } = call;
  const { payrollId } = payroll;
  const proposals = proposalsFor(store, payroll);
  const sources = proposals.map((one) => sourceOf(payroll, one));
  const former = payroll.proposals.split('\n').filter(Boolean);
  const gone = former.filter((source) => !sources.includes(source));
  store.delete(payrollLines, { payrollId, source: gone });
  proposals.forEach(({ payItmId, mny, reason, figures, rmk = '' }, at) => {
    const source = sources[at];
    if (former.includes(source)) return;
    const item = payItmId ? itemOf(store, payItmId) : basicSalaryItem(call, mny);
    const text = reason ? `${call.say(reason)}: ${figures}` : rmk;
    store.insert(payrollLines, { ...item, rmk: text, mny: Math.abs(mny), payrollId, source });
  });
  return sources.join('\n');
}

function basicSalaryItem(call: Call, mny: number): Partial<PayrollLineRow> {
  const catgyType = mny < 0 ? TypeParam.PAYITM_T_DEDUCTION : TypeParam.PAYITM_T_ADDITION;
  return { payItmId: 0, name: call.say('Basic Salary'), catgyType };
}

/** Whether something that the lines should be for has changed since the last save. */
export function isUpToDate(store: Store, payroll: PayrollRow): boolean {
  const sources = proposalsFor(store, payroll).map((one) => sourceOf(payroll, one));
  return sources.join('\n') === payroll.proposals;
}

function sourceOf({ staffId, bizDate }: PayrollRow, proposal: Proposal): string {
  const { payItmId, staffPayItmId, mny, reason, figures } = proposal;
  return [staffId, bizDate, payItmId, staffPayItmId, mny, reason, figures].join(' ');
}

function proposalsFor(store: Store, payroll: PayrollRow): Proposal[] {
  const { staffId } = payroll;
  const { frDate, toDate } = monthOf(payroll);
  const regular = store
    .find(staffPayItms, { staffId, stat: COMMON_ACTIVE })
    .filter(({ startDate, endDate }) => startDate <= toDate && endDate >= frDate);
  const ticked = tickedItems(store, payroll).filter(({ payItmId }) =>
    regular.every((item) => item.payItmId !== payItmId),
  );
  return [
    ...regular,
    ...ticked,
    ...overtime(store, payroll),
    ...leaveDeduction(store, payroll),
    ...earlierMonths(store, payroll),
  ];
}

function earlierMonths(store: Store, payroll: PayrollRow): Proposal[] {
  const { months, mny } = laterChanges(store, payroll);
  if (!mny) return [];
  return [{ payItmId: 0, mny, reason: 'Attendance and leave', figures: months.join(', ') }];
}

/** A pay item that is ticked on attendances has no rate. */
function tickedItems(store: Store, payroll: PayrollRow): Proposal[] {
  const relId = approvedAttendances(store, payroll).map((day) => day.attendanceId);
  const ticks = groupBy(store.find(attendancePayItms, { relId }), ({ payItmId }) => payItmId);
  return [...ticks].map(([payItmId, { length: figures }]) => ({
    payItmId,
    mny: 0,
    reason: 'Attendances',
    figures,
  }));
}

/** The approved hours with their multiples, at the hour's pay of the staff member's job. */
function overtime(store: Store, payroll: PayrollRow): Proposal[] {
  const days = approvedAttendances(store, payroll)
    .filter((day) => day.overtime)
    .filter(({ bizDate }) => !isInBasicSalary(store, payroll, bizDate, 'salaryHour'));
  const { salaryHour = 0 } = jobOf(store, payroll) ?? {};
  const mny = cents(sumOf(days, (day) => day.overtime * day.paidType) * salaryHour);
  const hours = [...groupBy(days, ({ paidType }) => paidType)].map(
    ([multiple, rows]) => `${quantity(sumOf(rows, (day) => day.overtime))} × ${multiple}`,
  );
  const payItmId = wageItem(store, TypeParam.PAYITM_T_ADDITION);
  if (!hours.length || !payItmId) return [];
  return [{ payItmId, mny, reason: 'Hours', figures: hours.join(', ') }];
}

function leaveDeduction(store: Store, payroll: PayrollRow): Proposal[] {
  const { days, mny } = unpaidLeave(store, payroll);
  const payItmId = wageItem(store, TypeParam.PAYITM_T_DEDUCTION);
  return days && payItmId ? [{ payItmId, mny, reason: 'Unpaid Leave', figures: days }] : [];
}

/** The first pay item of a category: one that is booked on the wages, if the company has any. */
function wageItem(store: Store, catgyType: number): number | undefined {
  const { stmtId } = findAccount(store, Account.WAGES);
  const items = store.find(payItms, { catgyType, stat: COMMON_ACTIVE });
  return (items.find((item) => item.stmtId === stmtId) ?? items[0])?.payItmId;
}

/** With those that were approved too late for the payroll of an earlier month. */
function approvedAttendances(store: Store, payroll: PayrollRow) {
  const { staffId } = payroll;
  const payMonth = monthOf(payroll).frDate;
  return store.find(attendances, { staffId, stat: ATTENDANCE_APPROVED, payMonth });
}

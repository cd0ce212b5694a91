import { groupBy } from '@app/core/entity/group-by';
import { cents, sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { attendancePayItms } from '@server/areas/attendance/tables';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { payItms } from '@server/areas/payments/tables';
import { staffPayItms } from '@server/areas/staff/tables';
import { Call } from '@server/channel/call';
import { Store } from '@server/store/store';
import { isInBasicSalary, jobOf, newAttendances, unpaidLeave } from './basic-salary';
import { laterChanges } from './earlier-months';
import { itemOf } from './lines';
import { monthOf } from './monthly';
import { payrollLines, PayrollRow } from './tables';

const { COMMON_ACTIVE } = StatusParam;
const { PAYITM_T_ADDITION, PAYITM_T_DEDUCTION } = TypeParam;

/** A line that a payroll should have for its staff member and month. */
interface Proposal {
  /** 0 for an earlier month's basic salary, and where the company has enabled no fitting item. */
  payItmId: number;
  /** Whether a line without an item is an addition or a deduction. */
  catgyType?: number;
  /** The regular pay item. The staff member may have two that are alike. */
  staffPayItmId?: number;
  /** 0 where the preparer has to enter it; negative if pay of an earlier month is taken back. */
  mny: number;
  /** What it is for: a text of the dictionaries, and days or hours. */
  reason?: string;
  figures?: string | number;
  rmk?: string;
  /** The earlier month whose basic salary it corrects. */
  payMonth?: string;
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
  proposals.forEach(({ payItmId, catgyType, reason, figures, rmk = '', payMonth, ...one }, at) => {
    const source = sources[at];
    if (former.includes(source)) return;
    const mny = Math.abs(one.mny);
    const item = payItmId ? itemOf(store, payItmId) : { name: call.say('Basic Salary'), catgyType };
    const text = reason ? `${call.say(reason)}: ${figures}` : rmk;
    const line = { ...item, rmk: text, mny, mnyFull: mny, payMonth };
    store.insert(payrollLines, { ...line, payrollId, source });
  });
  return sources.join('\n');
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
  return laterChanges(store, payroll).map(({ payMonth, mny }) => ({
    payItmId: 0,
    catgyType: mny < 0 ? PAYITM_T_DEDUCTION : PAYITM_T_ADDITION,
    mny,
    reason: 'Attendance and leave',
    figures: payMonth.slice(0, 7),
    payMonth,
  }));
}

/** A pay item that is ticked on attendances has no rate. */
function tickedItems(store: Store, payroll: PayrollRow): Proposal[] {
  const relId = newAttendances(store, payroll).map((day) => day.attendanceId);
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
  const days = newAttendances(store, payroll)
    .filter((day) => day.overtime)
    .filter(({ bizDate }) => !isInBasicSalary(store, payroll, bizDate, 'salaryHour'));
  const { salaryHour = 0 } = jobOf(store, payroll) ?? {};
  const mny = cents(sumOf(days, (day) => day.overtime * day.paidType) * salaryHour);
  const hours = [...groupBy(days, ({ paidType }) => paidType)].map(
    ([multiple, rows]) => `${quantity(sumOf(rows, (day) => day.overtime))} × ${multiple}`,
  );
  if (!hours.length) return [];
  return [
    { ...wageItem(store, PAYITM_T_ADDITION), mny, reason: 'Hours', figures: hours.join(', ') },
  ];
}

function leaveDeduction(store: Store, payroll: PayrollRow): Proposal[] {
  const { days, mny } = unpaidLeave(store, payroll);
  if (!days) return [];
  return [{ ...wageItem(store, PAYITM_T_DEDUCTION), mny, reason: 'Unpaid Leave', figures: days }];
}

/** The first enabled pay item of a category: one that is booked on the wages, if the company has any. */
function wageItem(store: Store, catgyType: number) {
  const { stmtId } = findAccount(store, Account.WAGES);
  const items = store.find(payItms, { catgyType, stat: COMMON_ACTIVE });
  const item = items.find((one) => one.stmtId === stmtId) ?? items[0];
  return { payItmId: item?.payItmId ?? 0, catgyType };
}

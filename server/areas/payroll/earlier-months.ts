import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import * as attendance from '@server/areas/attendance/pay-month';
import * as leave from '@server/areas/leave/days';
import { Store } from '@server/store/store';
import { signedAmount } from './amounts';
import { earnedSalary, newAttendances, newLeaveDays } from './basic-salary';
import { monthOf } from './monthly';
import { payrollLines, PayrollRow, payrolls } from './tables';

/*
 * A basic salary that attendances decide may change after its payroll was approved: days are missed, or
 * attendances and leave approved, only then. The next payroll has a line for each such month.
 */

/** What each earlier month's basic salary has changed by since a payroll was last approved. */
export function laterChanges(store: Store, payroll: PayrollRow) {
  const approved = approvedPayrolls(store, payroll);
  const payrollId = approved.map((one) => one.payrollId);
  return approved
    .filter(({ salaryType, bizDate }) => salaryType && bizDate < payroll.bizDate)
    .map((earlier) => {
      const { frDate: payMonth } = monthOf(earlier);
      const corrections = store.find(payrollLines, { payrollId, payMonth });
      const paid = earlier.mnyBase + sumOf(corrections, signedAmount);
      return { payMonth, mny: changeOf(store, earlier, paid) };
    })
    .filter(({ mny }) => mny);
}

/** It pays at most what is still unpaid, and takes back at most what was paid too much. */
function changeOf(store: Store, earlier: PayrollRow, paid: number): number {
  const earned = earnedSalary(store, earlier);
  const open = cents(earned - paid);
  // A former version paid by other rules: of that, nothing is taken back.
  if (earlier.isConverted) {
    const change = cents(earned - earnedSalary(store, earlier, true));
    return Math.max(0, earlier.isConverted === 2 ? change : Math.min(change, open));
  }
  const change = cents(earned - earlier.mnyEarned);
  return change > 0 ? Math.max(0, Math.min(change, open)) : Math.min(0, Math.max(change, open));
}

/** Notes what a payroll has counted, and what its month and the earlier ones have earned by its approval. */
export function keepEarned(store: Store, payroll: PayrollRow): void {
  const { frDate: payMonth } = monthOf(payroll);
  attendance.setPayMonth(store, newAttendances(store, payroll), payMonth);
  leave.setPayMonth(store, newLeaveDays(store, payroll), payMonth);
  for (const one of approvedPayrolls(store, payroll)) {
    if (!one.salaryType || one.bizDate > payroll.bizDate) continue;
    store.update(payrolls, one.payrollId, { mnyEarned: earnedSalary(store, one) });
  }
}

function approvedPayrolls(store: Store, { staffId }: PayrollRow): PayrollRow[] {
  const approved = { staffId, stat: StatusParam.COMMON_ACTIVE };
  return store.find(payrolls, approved, { ordering: 'bizDate' });
}

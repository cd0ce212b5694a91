import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { claims } from '@server/areas/claims/tables';
import { refuse } from '@server/channel/refusal';
import { Except, Store } from '@server/store/store';
import { attendanceTerms, basicSalary } from './basic-salary';
import { isSubmitted, monthOf } from './monthly';
import { PayrollLineRow, paidClaims, payrollLines, PayrollRow, payrolls } from './tables';

/** Works out a payroll's amounts anew, and stores it with them. */
export function calculatePayroll(store: Store, payroll: PayrollRow): void {
  const { payrollId } = payroll;
  const mnyBase = basicSalary(store, payroll);
  const mnyClaim = takeClaims(store, payroll);
  limitTakenBack(store, payroll, mnyBase);
  const mnyPayroll = cents(mnyBase + mnyClaim + sumOf(linesOf(store, payroll), signedAmount));
  if (mnyPayroll < 0 && isSubmitted(payroll)) refuse('The deductions are more than the pay');
  const terms = attendanceTerms(store, payroll);
  const amounts = { mnyBase, mnyClaim, mnyPayroll };
  store.update(payrolls, payrollId, { ...payroll, ...terms, ...amounts });
}

/** The pay of earlier months is taken back only as far as the basic salary and the other lines reach. */
function limitTakenBack(store: Store, payroll: PayrollRow, mnyBase: number): void {
  const isTakenBack = ({ payMonth, catgyType }: PayrollLineRow) =>
    payMonth && catgyType === TypeParam.PAYITM_T_DEDUCTION;
  const lines = linesOf(store, payroll);
  const others = lines.filter((line) => !isTakenBack(line));
  let left = Math.max(0, mnyBase + sumOf(others, signedAmount));
  for (const { payrollPayItmId, mnyFull } of lines.filter(isTakenBack)) {
    const mny = cents(Math.min(mnyFull, left));
    store.update(payrollLines, payrollPayItmId, { mny });
    left -= mny;
  }
}

export function linesOf(store: Store, { payrollId }: PayrollRow): PayrollLineRow[] {
  return store.find(payrollLines, { payrollId });
}

/** What a line adds to the pay: a deduction is negative. */
export function signedAmount(line: Pick<PayrollLineRow, 'catgyType' | 'mny'>): number {
  const { catgyType, mny } = line;
  return catgyType === TypeParam.PAYITM_T_DEDUCTION ? -mny : mny;
}

/**
 * The sum of the staff member's approved claims, up to the month's end, that no other payroll pays.
 * A submitted payroll keeps them from the others.
 */
function takeClaims(store: Store, payroll: PayrollRow): number {
  const { payrollId, staffId } = payroll;
  const others = new Except(payrollId);
  const unpaid = store
    .find(claims, { staffId, stat: StatusParam.COMMON_ACTIVE }, { toDate: monthOf(payroll).toDate })
    .filter(({ claimId }) => !store.count(paidClaims, { claimId, payrollId: others }));
  const taken = isSubmitted(payroll) ? unpaid.map(({ claimId }) => claimId) : [];
  store.delete(paidClaims, { payrollId, claimId: new Except(taken) });
  for (const claimId of taken) store.upsert(paidClaims, { claimId, payrollId }, {});
  return cents(sumOf(unpaid, ({ mnyClaim }) => mnyClaim));
}

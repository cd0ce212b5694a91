/*
 * Declares payrolls and funds as kinds of documents: who writes and reads them, when they can be
 * edited, how they are approved and what a change brings about. Both take the shared personal
 * settings first and add their own. Both also book wages against wages payable, but with entries
 * only while the record is approved, since entriesOf gives none for another status.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { isEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { book, credit, debit } from '@server/areas/ledger/book';
import { PAY_READERS } from '@server/areas/right-groups';
import { Call } from '@server/channel/call';
import { documentKind } from '@server/documents/kind';
import { personal, personalSummary } from '@server/documents/personal';
import { linesOf, signedAmount } from './amounts';
import { keepEarned } from './earlier-months';
import { entriesOf, isSubmitted } from './monthly';
import { payslip } from './paper';
import { FundRow, funds, paidClaims, PayrollRow, payrolls } from './tables';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

export const PREPARERS = [Func.PAYROLL_PERPARE];
export const FUND_EDITORS = [Func.FUNDEDIT];

export const payrollKind = documentKind({
  ...personal,
  table: payrolls,
  prefix: 'PR-',
  writers: PREPARERS,
  // The salary reports lead to the payrolls.
  readers: [...PAY_READERS, Func.SALARY_REPORT],
  isEditable: ({ stat }) => isEditable(stat),
  isSubmitted,
  approval: { type: Type.AUDITREL_T_PAYROLL, column: 'stat', isPrepared: true },
  notice: Type.ACTIVITY_T_PAYROLL,
  summary: (payroll) => ({
    ...personalSummary(payroll),
    curr: payroll.curr,
    mny1: payroll.mnyPayroll,
  }),
  papers: [
    { type: Type.REPORT_T_MNY_PAYROLL, compose: (call, { record }) => payslip(call, record) },
  ],
  afterChange: afterPayrollChange,
});

export const fundKind = documentKind({
  ...personal,
  table: funds,
  prefix: 'FD-',
  writers: FUND_EDITORS,
  readers: [...FUND_EDITORS, Func.FUNDAUDIT],
  isEditable: ({ stat }) => isEditable(stat),
  isSubmitted,
  approval: { type: Type.AUDITREL_T_FUND, column: 'stat', isPrepared: true },
  notice: Type.ACTIVITY_T_FUND,
  summary: (fund) => ({ ...personalSummary(fund), curr: fund.curr, mny1: fund.mnyTot }),
  afterChange: bookFund,
});

/** Its claims aren't booked here: they have been since their own approval. */
function afterPayrollChange({ store }: Call, payroll: PayrollRow, before?: PayrollRow): void {
  const { payrollId, ref, mnyBase, stat } = payroll;
  // In either of these states, the payroll gives up the claims that it was to pay.
  if (stat === COMMON_UNACTIVE || stat === COMMON_DELETE) store.delete(paidClaims, { payrollId });
  // Only the step to approved counts. Noting the earnings again on a later change would mark
  // attendances approved since as counted, and no payroll would pay them.
  if (stat === COMMON_ACTIVE && before?.stat !== COMMON_ACTIVE) keepEarned(store, payroll);
  // The base salary is booked whole, and each line goes to its own account, or to wages if it has
  // none. A deduction has a negative amount here and so lowers the cost.
  const costs = [
    debit(Account.WAGES, mnyBase),
    ...linesOf(store, payroll).map((line) =>
      debit(line.stmtId || Account.WAGES, signedAmount(line)),
    ),
  ];
  // Summed from the costs and not taken from mnyPayroll, so that both sides agree: a base of 3,100
  // and a deduction of 280 leave 2,820 owed.
  const owed = credit(
    Account.WAGES_PAYABLE,
    sumOf(costs, ({ amount }) => amount),
  );
  const document = { type: Type.STMTLOG_T_MNY_PAYROLL, id: payrollId, ref };
  book(store, document, entriesOf(payroll, [...costs, owed]));
}

/** The employee's share is a part of the wages, which the payroll books. */
function bookFund({ store }: Call, fund: FundRow): void {
  const { fundId: id, ref, mnyEmployer } = fund;
  // The levy needs no line of its own, as mnyEmployer already contains it.
  const lines = [debit(Account.WAGES, mnyEmployer), credit(Account.WAGES_PAYABLE, mnyEmployer)];
  book(store, { type: Type.STMTLOG_T_FUND, id, ref }, entriesOf(fund, lines));
}

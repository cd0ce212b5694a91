/*
 * Fills a store with sample payrolls and funds by running actions as particular demo users, so the
 * data passes through the same checks as those actions make elsewhere. The demo works through last
 * month and this month, while the two writers each make a draft, save it with the given form and
 * return its id for a later approval.
 */
import { today } from '@app/core/entity/today';
import { Fund } from '@app/crm/entity/fund';
import { Payroll } from '@app/crm/entity/payroll';
import { staffJobs } from '@server/areas/staff/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { monthEnd } from '@server/store/days';

/** Last month is approved. Of this month, a payroll and a fund still wait for the manager. */
export function demo(user: DemoUsers): void {
  const [mei, arun, wei, priya, chen] = ['mei', 'arun', 'wei', 'priya', 'chen'].map(user);
  // Any day of a month will do for a fund, as its save stores the first day of that month.
  const [lastMonth, thisMonth] = [monthEnd(today(), -1), today()];
  for (const bizDate of [lastMonth, thisMonth]) {
    for (const staff of [arun, priya]) pay(mei, wei, { staffId: staff.user, bizDate });
    pay(chen, chen, { staffId: chen.user, bizDate });
  }
  writePayroll(mei, { staffId: mei.user, bizDate: thisMonth });

  const fundId = writeFund(mei, { staffId: arun.user, bizDate: lastMonth, mnyOrd: 3750 });
  wei.do('fund/approveFund', { fund: { fundId } });
  writeFund(mei, { staffId: arun.user, bizDate: thisMonth, mnyOrd: 3750, mnyAdd: 400 });
}

function pay(preparer: DemoUser, approver: DemoUser, form: Partial<Payroll>): void {
  approver.do('payroll/approvePayroll', { payroll: { payrollId: writePayroll(preparer, form) } });
}

/** Writes a payroll, by default with the salary of the staff member's job, and gives its id. */
export function writePayroll(user: DemoUser, form: Partial<Payroll>): number {
  const { payrollId } = user.do('payroll/createDefaultPayroll', {}) as Payroll;
  const mnyBase = user.store.first(staffJobs, { userId: form.staffId })?.salary;
  // The form is spread last, so a mnyBase in it wins over the salary of the job.
  user.do('payroll/saveDefaultPayroll', { payroll: { payrollId, mnyBase, ...form } });
  return payrollId;
}

export function writeFund(user: DemoUser, form: Partial<Fund>): number {
  const { fundId = 0 } = user.do('fund/createDefaultFund', {}) as Fund;
  user.do('fund/saveDefaultFund', { fund: { fundId, ...form } });
  return fundId;
}

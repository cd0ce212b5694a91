/*
 * Runs the three sales calculations as each of three demo users, once for the whole of last month
 * and once for this month up to today.
 */
import { today } from '@app/core/entity/today';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter, monthStart } from '@server/store/days';
import { Span } from './span';

const REPORTS = {
  reportTotal: 'ReportTotalWithSales',
  reportProd: 'SalesProdTotal',
  reportSales: 'StaffSalesTotal',
};

/** The period reports list what was last calculated: the last month, and this one so far. */
export function demo(user: DemoUsers): void {
  const [lastMonth, thisMonth] = [monthStart(today(), -1), monthStart(today())];
  for (const boss of ['mei', 'chen', 'siti'].map(user)) {
    calculate(boss, { startDate: lastMonth, endDate: thisMonth });
    // The end of a span is not part of it, so it takes the day after today to include today's
    // sales.
    calculate(boss, { startDate: thisMonth, endDate: dayAfter(today(), 1) });
  }
}

function calculate(boss: DemoUser, span: Span): void {
  for (const [alias, report] of Object.entries(REPORTS)) {
    boss.do(`report/calculateRelSalesReportCust${report}`, { [alias]: span });
  }
}

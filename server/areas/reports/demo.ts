import { today } from '@app/core/entity/today';
import { DemoUsers } from '@server/demo/demo-user';
import { dayAfter, monthEnd } from '@server/store/days';

const REPORTS = {
  reportTotal: 'ReportTotalWithSales',
  reportProd: 'SalesProdTotal',
  reportSales: 'StaffSalesTotal',
};

/** The period reports open on what was last calculated for this month so far. */
export function demo(user: DemoUsers): void {
  const span = { startDate: dayAfter(monthEnd(today(), -1), 1), endDate: dayAfter(today(), 1) };
  for (const boss of ['mei', 'chen', 'siti'].map(user)) {
    for (const [alias, report] of Object.entries(REPORTS)) {
      boss.do(`report/calculateRelSalesReportCust${report}`, { [alias]: span });
    }
  }
}

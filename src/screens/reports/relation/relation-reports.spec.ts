/*
 * Tests the relation reports against a test server with two invoices on neighbouring days. The
 * setup below runs once, before the tests, and they share its data. They check when a report
 * calculates and when it merely lists, how it recovers from a refused calculation, and how a row
 * leads to its orders.
 */
import { today } from '@app/core/entity/today';
import { dayAfter } from '@server/store/days';
import { addPartner, bill, payInvoice } from '@server/testing/payments';
import { breakServer, REFUSAL, tryAgain } from '@testing/faults';
import { demoUsers, open, openNamed } from '@testing/open';
import { RelProdSalesReport } from './rel-prod-sales-report';
import { RelSalesData } from './rel-sales-data';
import { RelStaffSalesReport } from './rel-staff-sales-report';

/**
 * The last day of a year, so the exclusive end of its range falls in the next month and year.
 */
const DAY = '2020-12-31';
const [siti] = demoUsers('siti');
const toId = addPartner(siti);
const invoice = bill(siti, { toId, transDate: DAY }, 1250.5);
payInvoice(siti, invoice, { mny: 1000, payType: 6, transDate: DAY });
// Lies one day after DAY. If a range counted its end day, the totals would be 1,257.50 and not
// 1,250.50.
bill(siti, { toId, transDate: '2021-01-01' }, 7);

/**
 * The invoice is for 1,250.50 and 1,000 of it is paid, so sales and receipts have different
 * totals.
 */
const SALES = 'Kopi Corner Sales 1,250.50 Payment Receiving 1,000.00 Total 1,250.50 Total 1,000.00';
const PRODUCTS = 'Kopi Corner Advice 1 1,250.50 Total 1,250.50';
const STAFF = 'Siti Aziz Kopi Corner 1,250.50 Total 1,250.50';

it.each([
  ['DailyReportTotalWithSales', 'RelReceivingReport', SALES],
  ['DailySalesProdTotal', 'RelProdSalesReport', PRODUCTS],
  ['DailyStaffSalesTotal', 'RelStaffSalesReport', STAFF],
] as const)(
  'calculates %s on opening and for each day, but not for a relation',
  async (name, report, rows) => {
    const { screen, text, posted, waitForReplies } = await openNamed(report, { as: 'mei' });
    expect(text()).toContain('Relations Kopi Corner Lion City Trading');
    expect(screen.rows).not.toEqual([]);
    screen.bizDate = DAY;
    await screen.changeCurrReportDate();
    screen.currEntId = siti.owner;
    await screen.changeCurrRelData();
    await waitForReplies();
    expect(text()).toContain(rows);
    // Two requests are expected, for the opening and for DAY. Choosing a company adds none,
    // because by then done has caught up with asked. The end of each span is the day after.
    expect(posted(`report/calculateRelSalesReport${name}`).map(Object.values)).toEqual([
      expect.arrayContaining([today(), dayAfter(today(), 1)]),
      expect.arrayContaining([DAY, '2021-01-01']),
    ]);
  },
);

it.each([
  ['RelReceivingCustReport', SALES],
  ['RelProdSalesCustReport', PRODUCTS],
  ['RelStaffSalesCustReport', STAFF],
] as const)(
  'shows the sales of a period in %s before anybody calculates them',
  async (name, rows) => {
    const { screen, text, waitForReplies } = await openNamed(name, { as: 'mei' });
    expect(screen.rows).not.toEqual([]);
    // Setting the dates asks for no calculation, so asked and done are both 0 and fetch goes
    // straight to the list.
    Object.assign(screen, { startDate: '2020-12-01', endDate: DAY, currEntId: siti.owner });
    await screen.changeCurrRelData();
    await waitForReplies();
    expect(text()).toContain(rows);
  },
);

it('tells that a calculation was refused, and calculates again on a retry', async () => {
  // Only requests that match "calculate" are refused; the list request would still succeed.
  const repair = await breakServer('refusing', /calculate/);
  const params = { bizDate: '2021-01-01' };
  const opened = await open(RelProdSalesReport, { as: 'mei', params });
  expect(opened.text()).toContain(REFUSAL);
  expect(opened.text()).not.toContain('Total');
  repair();
  // The failure left asked at 1 and done at 0, so loading again calculates first. The 7.00 is the
  // invoice of 2021-01-01.
  await tryAgain(opened);
  expect(opened.text()).toContain('Advice 1 7.00');
});

it("opens a row's own sales, and from there the order", async () => {
  const report = await open(RelStaffSalesReport, { as: 'mei', params: { currBizDate: DAY } });
  await report.screen.gotoReportSalesDetail(report.screen.rows![0]);
  const currProdTrans = { userId: siti.user, frId: siti.owner, frDate: DAY, toDate: '2021-01-01' };
  expect(report.navigation.modal).toHaveBeenCalledWith('RelSalesData', { currProdTrans });

  const list = await open(RelSalesData, { as: 'mei', params: { currProdTrans } });
  // The order number is matched by pattern, as the test doesn't fix it.
  expect(list.text()).toMatch(/31-12-2020 SO-\d+ SGD 1,250.50 Amber Works/);
  expect(list.screen.rows).toHaveLength(1);
  const [prodTrans] = list.screen.rows!;
  await list.screen.gotoOrderDetail(prodTrans);
  expect(list.navigation.modal).toHaveBeenCalledWith('OrderDetailForRel', { prodTrans });
  // Once on opening and once after the order was shown.
  expect(list.posted('trans/getRelSaleComfiredProdTransList')).toHaveLength(2);
});

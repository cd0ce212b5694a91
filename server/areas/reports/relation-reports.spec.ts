/*
 * Checks the sales reports on a company and its distributors against sales that the tests make
 * themselves, and against the lists of sales behind the reports. One demo store serves all tests,
 * so those with fixed sums keep to a month of their own in 2020, while the takeaway test compares
 * today's figures before and after. The last test deletes rights and ends a relation, which the
 * earlier ones need, so it has to stay last.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ReportProd } from '@app/rms/entity/report-prod';
import { ReportSales } from '@app/rms/entity/report-sales';
import { ReportTotal } from '@app/rms/entity/report-total';
import { orders } from '@server/areas/orders/tables';
import { placeTakeaway } from '@server/areas/pos/demo-guests';
import { listedRate } from '@server/areas/settings/exchange-rates';
import { Answer } from '@server/channel/action';
import { funcs } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { audits } from '@server/documents/tables';
import { dayAfter, monthEnd } from '@server/store/days';
import { openDemo } from '@server/testing/demo';
import { submitInvoice } from '@server/testing/invoices';
import { beginSale, submitOrder } from '@server/testing/orders';
import { addPartner, bill, payInvoice } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { Span } from './span';

// siti's company distributes mei's products, and mei's those of chen's. raj's has no partner.
const [mei, siti, chen, raj, arun] = openDemo().users('mei', 'siti', 'chen', 'raj', 'arun');
const MAY = { startDate: '2020-05-01', endDate: '2020-06-01' };
/**
 * An answer holds its list under a key that differs by report, so this takes the first value
 * whatever its key.
 */
const rows = <R>(answer: Answer) => Object.values(answer)[0] as R[];

/** The three reports of a period, for one relation or for all. */
function reports(user: DemoUser, span: Span, relation = 0) {
  // Rows by staff name the relation in `toId`, the other two kinds in `reportOwner`, so the query
  // carries both. A relation of 0 asks for all.
  const query = { ...span, reportOwner: relation, toId: relation };
  const list = <R>(alias: string, report: string) =>
    rows<R>(user.do(`report/getRelSalesReport${report}ListForCust`, { [alias]: query }));
  return {
    totals: list<ReportTotal>('reportTotal', 'Total'),
    products: list<ReportProd>('reportProd', 'Prod'),
    staff: list<ReportSales>('reportSales', 'StaffSales'),
  };
}

/**
 * Lists the sales that a report's row is made of. `frId` is the company that sold, and `userId`
 * narrows the list to one seller.
 */
function salesBehind(user: DemoUser, row: Span, frId?: number, userId?: number): ProdTrans[] {
  const prodTrans = { frId, userId, frDate: row.startDate, toDate: row.endDate };
  return rows(user.do('trans/getRelSaleComfiredProdTransList', { prodTrans }));
}

/**
 * Rounds each converted sale before adding, as the reports do; rounding only the sum could differ
 * from them by a cent.
 */
const homeTotal = (sales: ProdTrans[]) =>
  cents(sumOf(sales, ({ mnySale, toCurrRate = 1 }) => cents(mnySale * toCurrRate)));

it("adds up a distributor's sales and receipts that count and lie in the span", () => {
  const toId = addPartner(siti);
  const { prodId } = addProduct(siti, { name: 'Beans', invt: SystemParam.RS_NO });
  const sell = (transDate: string, qty: number, head = {}) =>
    submitOrder(siti, { transType: TypeParam.PRODTRANS_T_S, toId, transDate, ...head }, [
      { prodId, qty, price: 10 },
    ]);
  // These two count, as 25 and as 10 × 1.5 = 15. The next two lie a day outside the span on either
  // side, and would add 1000 each.
  sell('2020-05-01', 2.5);
  sell('2020-05-31', 1, { curr: 'USD', toCurrRate: 1.5 });
  sell('2020-04-30', 100);
  sell('2020-06-01', 100);
  const draft = { prodTransId: beginSale(siti), toId, transDate: '2020-05-05' };
  siti.do('trans/saveProdTransAllData', { prodTrans: draft });
  const invoice = bill(siti, { toId, transDate: '2020-05-10' }, 200);
  // Of the two payments only the first counts, as the second falls on the exclusive end of the
  // span. The 30 paid for the purchase below is money spent, so it is no receipt either.
  payInvoice(siti, invoice, { mny: 50, payType: 6, transDate: '2020-05-31' });
  payInvoice(siti, invoice, { mny: 70, payType: 6, transDate: '2020-06-01' });
  const purchase = bill(siti, { frId: toId, transDate: '2020-05-10' }, 30);
  payInvoice(siti, purchase, { mny: 30, payType: 6, transDate: '2020-05-11' });
  // Makes the total 25 + 15 + 200 + 60 = 300. Checking that first shows that the fall to 240 comes
  // from the cancellation.
  const prodTransIdList = sell('2020-05-15', 6);
  expect(reports(mei, MAY, siti.owner).totals).toMatchObject([{ mny1: 300 }]);

  siti.do('trans/cancelProdTransList', { prodTransIdList });
  const { totals, products, staff } = reports(mei, MAY, siti.owner);
  expect(totals).toMatchObject([{ ...MAY, name: 'Kopi Corner', mny1: 240, mny: 50 }]);
  expect(products).toMatchObject([
    { name: 'Kopi Corner', prodName: 'Advice', amt1: 1, amt2: 200 },
    { prodName: 'Beans', amt1: 3.5, amt2: 40 },
  ]);
  expect(staff).toMatchObject([{ frName: 'Siti Aziz', toName: 'Kopi Corner', amt: 240 }]);
  // Newest first, and in each document's own currency: the sale in USD shows 10 here, though the
  // total counts it as 15.
  expect(salesBehind(mei, totals[0], siti.owner).map(({ mnySale }) => mnySale)).toEqual([
    10, 200, 25,
  ]);
});

it('counts a sale that needs an approval only once it has it', () => {
  const span = { startDate: '2020-08-01', endDate: '2020-08-02' };
  const { prodId } = addProduct(mei, { name: 'Saucers' });
  const head = { transType: TypeParam.PRODTRANS_T_S, toId: addPartner(mei) };
  // Three sales wait for an approval. The one of 1 gets it, the one of 20 is rejected and the one
  // of 300 stays undecided, so a total of 1 proves that neither of the others counts.
  const [approved, rejected] = [1, 20, 300].map((price) =>
    submitOrder(arun, { ...head, transDate: span.startDate }, [{ prodId, qty: 1, price }]),
  );
  // The audit of an order carries the order's id in `custId`.
  const stepOf = (custId: number) =>
    mei.store.first(audits, { custId, type: TypeParam.AUDITREL_T_SALES })!;
  mei.do('audit/approveProdTransAudit', { audit: { auditId: stepOf(approved).auditId } });
  mei.do('audit/rejectProdTransAudit', { audit: { auditId: stepOf(rejected).auditId } });
  expect(reports(mei, span, mei.owner)).toMatchObject({
    totals: [{ mny1: 1 }],
    products: [{ amt2: 1 }],
    staff: [{ amt: 1 }],
  });
  expect(salesBehind(mei, span, mei.owner)).toMatchObject([{ prodTransId: approved }]);
});

it.each([0, -1])("has the demo's reports and their lists agree, %i months from now", (months) => {
  // The day after the end of the month before is the first of the wanted month. In March, -1 gives
  // 1 February to 1 March, with the end exclusive.
  const startDate = dayAfter(monthEnd(today(), months - 1), 1);
  const span = { startDate, endDate: dayAfter(monthEnd(startDate), 1) };
  const { totals, products, staff } = reports(mei, span);
  expect(totals.map(({ name }) => name)).toEqual(['Kopi Corner', 'Lion City Trading']);
  expect(products).not.toEqual([]);
  expect(staff).not.toEqual([]);
  // For each company the products must add up to its total, and so must the listed sales. The
  // sellers may add up to less, since sales without a user are in no seller's row.
  for (const row of totals) {
    const sales = salesBehind(mei, row, row.reportOwner);
    expect(homeTotal(sales)).toBe(row.mny1);
    const sold = products.filter(({ reportOwner }) => reportOwner === row.reportOwner);
    expect(cents(sumOf(sold, ({ amt2 }) => amt2))).toBe(row.mny1);
    const sellers = staff.filter(({ toId }) => toId === row.reportOwner);
    const byStaff = homeTotal(sales.filter(({ userId }) => userId));
    expect(cents(sumOf(sellers, ({ amt }) => amt))).toBe(byStaff);
    // Opens each listed sale, which throws if the viewer may see it in the list but not by itself.
    for (const prodTrans of sales) mei.do('trans/getRelSaleProdTransByAttr', { prodTrans });
  }
  for (const row of staff) {
    expect(homeTotal(salesBehind(mei, row, row.toId, row.frId))).toBe(row.amt);
  }
});

it("counts what distributors have ordered from the company as its own sales, but as nobody's", () => {
  const span = { startDate: '2020-09-01', endDate: '2020-09-02' };
  const transDate = span.startDate;
  const { prodId } = addProduct(chen, { name: 'Silk', curr: 'SGD' });
  const head = { transType: TypeParam.PRODTRANS_T_P_REL, frId: chen.owner, curr: 'SGD' };
  // The buyer's own rate is 1.
  const id = submitOrder(mei, { ...head, transDate }, [{ prodId, qty: 2, price: 50 }]);
  // The order is invoiced and paid in full, so sales and receipts both come to 100 SGD in chen's
  // currency. The invoice must not count as a second sale.
  const invoice = submitInvoice(chen, id);
  payInvoice(chen, invoice, { mny: 100, payType: 6, transDate });
  const mny = cents(100 * listedRate(chen.store, 'SGD')!);
  const { totals, products, staff } = reports(chen, span, chen.owner);
  expect(totals).toMatchObject([{ mny1: mny, mny }]);
  expect(products).toMatchObject([{ prodName: 'Silk', amt1: 2, amt2: mny }]);
  expect(staff).toEqual([]);
  // For mei's company the same order is a purchase, so it adds nothing to what that company sold
  // or received.
  expect(reports(chen, span, mei.owner).totals).toMatchObject([{ mny1: 0, mny: 0 }]);

  const [behind, ...others] = salesBehind(chen, span, chen.owner);
  expect([behind, others]).toMatchObject([
    { prodTransId: id, userId: 0, toName: 'Lion City Trading', statMny: StatusParam.MNY_FINISH },
    [],
  ]);
  // The order was entered by mei, but she is no seller of chen's, so asking for her sales finds
  // nothing.
  expect(salesBehind(chen, span, chen.owner, mei.user)).toEqual([]);
  expect(chen.do('trans/getRelSaleProdTransByAttr', { prodTrans: behind })).toMatchObject({
    mnySale: 100,
  });
});

it('counts a takeaway order as received, since it is paid on the spot', () => {
  const day = { startDate: today(), endDate: dayAfter(today(), 1) };
  // The demo may already have sales today, so the test measures what the order adds. No payment is
  // entered, yet receipts must rise by as much as sales.
  const [before] = reports(mei, day, siti.owner).totals;
  const id = placeTakeaway(siti, { guest: 'Aisha Rahim', dishes: [['Laksa', 2]] });
  const { mnySale } = siti.store.get(orders, id)!;
  expect(reports(mei, day, siti.owner).totals).toMatchObject([
    { mny1: cents(before.mny1 + mnySale), mny: cents(before.mny + mnySale) },
  ]);
});

it("gives a distributor's figures in the reader's currency", () => {
  const span = { startDate: '2020-07-01', endDate: '2020-07-02' };
  const { prodId } = addProduct(mei, { name: 'Cups' });
  const head = { transType: TypeParam.PRODTRANS_T_S, toId: addPartner(mei) };
  submitOrder(mei, { ...head, transDate: span.startDate }, [{ prodId, qty: 1, price: 100 }]);
  const mny1 = cents(100 * listedRate(chen.store, 'SGD')!);
  // Makes sure that the rate is not 1, or the next check would pass without any conversion.
  expect(mny1).toBeGreaterThan(100);
  expect(reports(chen, span, mei.owner).totals).toMatchObject([{ curr: 'CNY', mny1 }]);
});

it('refuses a span without a day', () => {
  // The end is exclusive, so a span that ends on its start date holds no day at all.
  expect(() => reports(mei, { ...MAY, endDate: MAY.startDate })).toThrow('before the start date');
  expect(() => reports(mei, { ...MAY, endDate: '' })).toThrow('Please select the start date');
});

it('reports only on whom the rights, the site and the present relations allow', () => {
  expect(() => reports(arun, MAY)).toThrow('right');
  // Asking about a company that is no distributor of one's own gives an empty answer, not a
  // refusal. That holds for chen too, whose products reach siti's company only through mei's.
  expect(reports(raj, MAY, siti.owner).totals).toEqual([]);
  expect(salesBehind(chen, MAY, siti.owner)).toEqual([]);

  // Without this right the viewer's own company drops out of the report and its distributors
  // remain. Ending the relation with siti's company then leaves nothing.
  mei.store.delete(funcs, { roleId: 0, val: FuncParam.REL_REPORT_WITH_OWMER });
  expect(reports(mei, MAY).totals).toMatchObject([{ name: 'Kopi Corner' }]);
  mei.do('ent/disableRelComListForDistributor', { entIdList: siti.owner });
  expect(rows(mei.do('report/getRelSalesReportTotalListForCust', { reportTotal: MAY }))).toEqual(
    [],
  );

  chen.store.delete(funcs, { val: FuncParam.REL_REPORT_CUST });
  expect(() => reports(chen, MAY)).toThrow('right');
  // Without `REL_REPORT_CUST` the whole month is refused, but the single day of 1 May is still
  // answered, for chen's own company and for mei's.
  expect(reports(chen, { ...MAY, endDate: '2020-05-02' }).totals).toHaveLength(2);
});

import { groupBy } from '@app/core/entity/group-by';
import { cents, sumOf } from '@app/core/entity/money';
import { totalQty } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { netPrice } from '@app/oms/entity/order-totals';
import { ReportProd } from '@app/rms/entity/report-prod';
import { ReportSales } from '@app/rms/entity/report-sales';
import { ReportTotal } from '@app/rms/entity/report-total';
import {
  linesOfOrders,
  networkReceipts,
  networkSales,
  networkStaff,
  receivedOrders,
  Viewer,
} from '@server/areas/cross-company';
import { isPaidOnTheSpot } from '@server/areas/orders/orders';
import { Order, OrderLine } from '@server/areas/orders/tables';
import { currencyOf } from '@server/areas/settings/exchange-rates';
import { All, Criteria, Except, Page } from '@server/store/store';

const { TRANS_CANCEL, TRANS_KEEP } = StatusParam;

/** Of the sales that the viewer sees, these count: not cancelled, nor on hold at the counter. */
export const CONFIRMED = new Except([TRANS_CANCEL, TRANS_KEEP]);

const LINE_COLUMNS = [
  'prodTransId',
  'prodTransItmId',
  'prodId',
  'prodName',
  'qty',
  'price',
  'tax',
] as const;
type SoldLine = Pick<OrderLine, (typeof LINE_COLUMNS)[number]>;

/** A company that is reported on. */
export interface Relation {
  entId: number;
  name: string;
  /** What one unit of its currency is worth in the viewer's. */
  rate: number;
}

/** Works out the rows of one relation for some days, with amounts in the viewer's currency. */
export type Figures<R> = (viewer: Viewer, relation: Relation, days: Page) => Partial<R>[];

/** One row: what the relation sold, and what its customers paid. */
export const salesAndReceipts: Figures<ReportTotal> = (viewer, relation, days) => {
  const { entId: reportOwner, name } = relation;
  const sales = salesOf(viewer, relation, days);
  const receipts = networkReceipts(viewer, reportOwner).find({}, days);
  const paid = sumOf(receipts, ({ mny, toCurrRate }) => convert(mny, toCurrRate, relation));
  const mny = cents(paid + totalOf(sales.filter(isPaidOnTheSpot), relation));
  return [{ reportOwner, name, mny, mny1: totalOf(sales, relation) }];
};

/** A row for each product, the best-selling first. They add up to the relation's sales. */
export const salesByProduct: Figures<ReportProd> = (viewer, relation, days) => {
  const { entId: reportOwner, name } = relation;
  const sales = salesOf(viewer, relation, days);
  // Whole lines would take five times as long to read.
  const ids = sales.map(({ prodTransId }) => prodTransId);
  const read = linesOfOrders(viewer, ids).sums([], [...LINE_COLUMNS]);
  const linesOf = groupBy(read, (line) => line.prodTransId);
  const lines = sales.flatMap((sale) =>
    withAmounts(linesOf.get(sale.prodTransId) ?? [], sale, totalOf([sale], relation)),
  );
  return [...groupBy(lines, (line) => line.prodId).values()]
    .map((sold) => ({
      reportOwner,
      name,
      prodName: sold[0].prodName,
      amt1: totalQty(sold),
      amt2: cents(sumOf(sold, (line) => line.amount)),
    }))
    .sort((one, other) => other.amt2 - one.amt2);
};

/** A row for each seller, the best first. What guests ordered by themselves is nobody's sale. */
export const salesByStaff: Figures<ReportSales> = (viewer, relation, days) => {
  const staff = networkStaff(viewer);
  const sales = salesOf(viewer, relation, days).filter(({ userId }) => userId);
  return [...groupBy(sales, ({ userId }) => userId)]
    .map(([frId, own]) => ({
      frId,
      frName: staff.get(frId)?.fullName,
      toId: relation.entId,
      toName: relation.name,
      amt: totalOf(own, relation),
      count: own.length,
    }))
    .sort((one, other) => other.amt - one.amt);
};

function salesOf(viewer: Viewer, { entId }: Relation, days: Page): Order[] {
  const sales = networkSales(viewer).find({ owner: entId, stat: CONFIRMED }, days);
  if (entId !== viewer.owner) return sales;
  const rated = placedOrders(viewer, {}, days).map((order) => ({
    ...order,
    ...currencyOf(viewer.store, order.curr),
  }));
  return [...sales, ...rated];
}

/** What distributors have ordered from the company: its own sales too, but of none of its staff. */
export function placedOrders(viewer: Viewer, criteria: Criteria<Order>, days: Page): Order[] {
  const transType = new All(criteria.transType, TypeParam.PRODTRANS_T_P_REL);
  const stat = new All(criteria.stat, CONFIRMED);
  return receivedOrders(viewer)
    .find({ ...criteria, transType, stat }, days)
    .map((order) => ({ ...order, userId: 0 }));
}

function totalOf(sales: Order[], relation: Relation): number {
  return cents(sumOf(sales, ({ mnySale, toCurrRate }) => convert(mnySale, toCurrRate, relation)));
}

/** From a document's currency to the relation's, and on to the viewer's. */
function convert(amount: number, toCurrRate: number, { rate }: Relation): number {
  return cents(amount * (toCurrRate || 1) * rate);
}

/** Shares an order's total, which is after any discount, among its lines without losing a cent. */
function withAmounts(lines: SoldLine[], { amtType }: Order, total: number) {
  const gross = (line: SoldLine) => (netPrice(line, amtType) + line.tax) * line.qty;
  const whole = sumOf(lines, gross) || 1;
  let soFar = 0;
  return lines.map((line) => {
    const before = cents((total * soFar) / whole);
    soFar += gross(line);
    return { ...line, amount: cents((total * soFar) / whole) - before };
  });
}

import { FuncParam as Func } from '@app/core/entity/func-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { homeCurr } from '@server/areas/company/profile';
import { distributors, network, networkCurr, networkSales } from '@server/areas/cross-company';
import { orderAsSeen } from '@server/areas/orders/supplied';
import { orders } from '@server/areas/orders/tables';
import { listedRate } from '@server/areas/settings/exchange-rates';
import { Action, Area, long, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { reportPage } from '@server/channel/period';
import { checkRight, siteHas } from '@server/channel/rights';
import { dayAfter } from '@server/store/days';
import { All } from '@server/store/store';
import {
  CONFIRMED,
  Figures,
  placedOrders,
  Relation,
  salesAndReceipts,
  salesByProduct,
  salesByStaff,
} from './relation-figures';
import { daysIn, postedSpan, Span } from './span';

const totals = relationReport('ReportTotal', 'reportOwner', salesAndReceipts);
const products = relationReport('ReportProd', 'reportOwner', salesByProduct);
const staff = relationReport('ReportSales', 'toId', salesByStaff);

/** What the company's distributors have sold on a day or in a period ("Cust"). */
export const relationReportActions: Area = requireRight([Func.REL_RECEIVING_TOTAL_REPORT], {
  calculateRelSalesReportDailyReportTotalWithSales: totals.calculate,
  getRelSalesReportTotalList: totals.listDay,
  calculateRelSalesReportCustReportTotalWithSales: totals.calculate,
  getRelSalesReportTotalListForCust: totals.listPeriod,
  calculateRelSalesReportDailySalesProdTotal: products.calculate,
  getRelSalesReportProdList: products.listDay,
  calculateRelSalesReportCustSalesProdTotal: products.calculate,
  getRelSalesReportProdListForCust: products.listPeriod,
  calculateRelSalesReportDailyStaffSalesTotal: staff.calculate,
  getRelSalesReportStaffSalesList: staff.listDay,
  calculateRelSalesReportCustStaffSalesTotal: staff.calculate,
  getRelSalesReportStaffSalesListForCust: staff.listPeriod,
});

export const reportedSalesActions: Area = requireRight([Func.REL_RECEIVING_TOTAL_REPORT], {
  getRelSaleComfiredProdTransList: long(getRelSaleComfiredProdTransList),
});

/**
 * The actions of a report whose rows travel as `name`, and name their relation in `owner`. The rows
 * are worked out whenever they are listed, so that each follows what has changed since.
 */
function relationReport<R extends Span & { curr: string }>(
  name: string,
  owner: keyof R & string,
  figures: Figures<R>,
) {
  const alias = name[0].toLowerCase() + name.slice(1);

  function calculate(call: Call): string {
    requireSpanRight(call, postedSpan(call, alias));
    return 'Update successfully';
  }

  function listRows(start: string, end: string): Action {
    return long((call) => {
      const span = requireSpanRight(call, postedSpan(call, alias, start, end));
      const curr = homeCurr(call.store);
      const rows = relationsOf(call, call.number(`${alias}.${owner}`)).flatMap((relation) =>
        figures(call, relation, daysIn(span)).map((row) => ({ ...row, ...span, curr })),
      );
      return { [name]: rows };
    });
  }

  return {
    calculate,
    listDay: listRows('frDate', 'toDate'),
    listPeriod: listRows('startDate', 'endDate'),
  };
}

/** A span of more than one day takes a further right. */
function requireSpanRight(call: Call, span: Span): Span {
  if (span.endDate > dayAfter(span.startDate, 1)) checkRight(call, Func.REL_REPORT_CUST);
  return span;
}

/** The distributors, and the company itself where its site has that feature. */
function reportedIds(call: Call): number[] {
  const withOwner = siteHas(call, Func.REL_REPORT_WITH_OWMER);
  return [...(withOwner ? [call.owner] : []), ...distributors(call)];
}

/** One of them or, for 0, all in the order of their names. */
function relationsOf(call: Call, chosen: number): Relation[] {
  return network(call)
    .find({ entId: new All(reportedIds(call), chosen || undefined) }, { ordering: 'name' })
    .map(({ entId, name }) => {
      const rate = listedRate(call.store, networkCurr(call, entId)) ?? 1;
      return { entId, name, rate };
    });
}

/** The sales behind a report's row, the newest first. */
function getRelSaleComfiredProdTransList(call: Call): { ProdTrans: ProdTrans[] } {
  const criteria = call.criteria(orders);
  const owner = reportedIds(call);
  const page = reportPage(call, orders);
  const sales = { ...criteria, owner, stat: new All(criteria.stat, CONFIRMED) };
  const isCounted = owner.includes(call.owner) && !criteria.userId;
  const placed = isCounted ? placedOrders(call, criteria, page) : [];
  const all = [
    ...networkSales(call).find(sales, page),
    ...placed.map((order) => orderAsSeen(call, order)),
  ];
  return { ProdTrans: all.sort((a, b) => b.transDate.localeCompare(a.transDate)) };
}

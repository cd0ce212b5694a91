import { FuncParam as Func } from '@app/core/entity/func-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { homeCurr } from '@server/areas/company/profile';
import { distributors, network, networkCurr, networkSales } from '@server/areas/cross-company';
import { orders } from '@server/areas/orders/tables';
import { listedRate } from '@server/areas/settings/exchange-rates';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { reportPage } from '@server/channel/period';
import { checkRight, siteHas } from '@server/channel/rights';
import { dayAfter } from '@server/store/days';
import { All, Criteria } from '@server/store/store';
import { Table } from '@server/store/table';
import {
  CONFIRMED,
  Figures,
  Relation,
  salesAndReceipts,
  salesByProduct,
  salesByStaff,
} from './relation-figures';
import { daysIn, postedSpan, Span } from './span';
import { productTotals, relationTotals, staffTotals } from './tables';

const totals = relationReport('ReportTotal', relationTotals, 'reportOwner', salesAndReceipts);
const products = relationReport('ReportProd', productTotals, 'reportOwner', salesByProduct);
const staff = relationReport('ReportSales', staffTotals, 'toId', salesByStaff);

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
  getRelSaleComfiredProdTransList,
});

/** The actions of a report whose rows travel as `name`, and name their relation in `owner`. */
function relationReport<R extends Span & { curr: string }>(
  name: string,
  table: Table<R>,
  owner: keyof R & string,
  figures: Figures<NoInfer<R>>,
) {
  const alias = name[0].toLowerCase() + name.slice(1);

  function calculate(call: Call): string {
    const { store } = call;
    const span = requireSpanRight(call, postedSpan(call, alias));
    const curr = homeCurr(store);
    store.delete(table, span as Criteria<R>);
    for (const relation of relationsOf(call)) {
      for (const row of figures(call, relation, daysIn(span))) {
        store.insert(table, { ...row, ...span, curr });
      }
    }
    return 'Update successfully';
  }

  /** The rows are stored in the order of their relations' names, which is the one asked for. */
  function listRows(start: string, end: string): Action {
    return (call) => {
      const span = requireSpanRight(call, postedSpan(call, alias, start, end));
      const chosen = call.number(`${alias}.${owner}`) || undefined;
      const criteria = { ...span, [owner]: new All(reportedIds(call), chosen) };
      return { [name]: call.store.find(table, criteria as Criteria<R>) };
    };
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

function relationsOf(call: Call): Relation[] {
  return network(call)
    .find({ entId: reportedIds(call) }, { ordering: 'name' })
    .map(({ entId, name }) => {
      const rate = listedRate(call.store, networkCurr(call, entId)) ?? 1;
      return { entId, name, rate };
    });
}

/** The sales behind a report's row. */
function getRelSaleComfiredProdTransList(call: Call): { ProdTrans: ProdTrans[] } {
  const criteria = call.criteria(orders);
  const sales = { ...criteria, owner: reportedIds(call), stat: new All(criteria.stat, CONFIRMED) };
  return { ProdTrans: networkSales(call).find(sales, reportPage(call, orders)) };
}

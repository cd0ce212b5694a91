/*
 * Adds up what all hosted companies did on one day, for users with the right to manage the sites.
 * trafficOf reads the figures of one company from its own store, with the amount in that company's
 * home currency. getReportLogByAttr runs it for each store, converts the amounts at the caller's
 * rates and puts the sums into one report that is not stored.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { SALES_TYPES } from '@app/erp/entity/type-labels';
import { ReportLog } from '@app/rms/entity/report-log';
import { homeCurr } from '@server/areas/company/profile';
import { signInCounts } from '@server/areas/company/tables';
import { hostedStores } from '@server/areas/cross-company';
import { orders } from '@server/areas/orders/tables';
import { serviceOrders } from '@server/areas/rental/tables';
import { listedRate } from '@server/areas/settings/exchange-rates';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { Except, ReadonlyStore } from '@server/store/store';

/**
 * Statuses are excluded rather than listed, so an order with a status added later counts as a sale
 * unless it is named here.
 */
const SALES = {
  transType: [...SALES_TYPES, Type.PRODTRANS_T_S_TAKEAWAY],
  stat: new Except([Stat.TRANS_PO, Stat.TRANS_KEEP, Stat.TRANS_CANCEL, Stat.TRANS_DELETE]),
};
const SERVICES = {
  stat: new Except([Stat.COMMON_CREATING, Stat.RENTALSERVICE_CANCEL, Stat.COMMON_DELETE]),
};

export const trafficActions: Area = requireRight([FuncParam.WEBSITEMGT], {
  getReportLogByAttr,
  // A day is counted each time that it is read, so nothing is left to work out.
  checkingAllDayAuditLog: () => 'Update successfully',
});

/** A day's use by all companies, with the amount of their sales in the caller's currency. */
function getReportLogByAttr(call: Call): ReportLog {
  const startDate = call.field('reportLog.startDate', 'day') || refuse('Please select the date');
  const companies = hostedStores(call).map((store) => trafficOf(store, startDate));
  // A currency without a listed rate adds 0 to the amount, while its sales still count in num3.
  const inOwnCurrency = ({ amount, curr }: Traffic) => amount * (listedRate(call.store, curr) ?? 0);
  return {
    ...new ReportLog(),
    type: Type.REPORTLOG_T_ALL_DAY,
    owner: call.owner,
    reportOwner: call.owner,
    startDate,
    num1: sumOf(companies, ({ signIns }) => signIns),
    num2: sumOf(companies, ({ users }) => users),
    num3: sumOf(companies, ({ sales }) => sales),
    num4: sumOf(companies, ({ services }) => services),
    mny1: cents(sumOf(companies, inOwnCurrency)),
  };
}

type Traffic = ReturnType<typeof trafficOf>;

function trafficOf(store: ReadonlyStore, day: string) {
  const period = { frDate: day, toDate: day };
  // There is one row per user and day, with the number of sign-ins in it. Two sign-ins by one user
  // and one by another give 3 sign-ins and 2 users.
  const users = store.find(signInCounts, { day });
  // The sums are grouped by exchange rate, so each is multiplied by its own: 100 at 1.3 gives 130.
  // An empty or zero rate counts as 1.
  const amounts = store.sums(orders, ['mnySale'], ['toCurrRate'], SALES, period);
  return {
    signIns: sumOf(users, ({ count }) => count),
    users: users.length,
    sales: store.count(orders, SALES, period),
    services: store.count(serviceOrders, SERVICES, period),
    amount: sumOf(amounts, ({ mnySale, toCurrRate }) => mnySale * (toCurrRate || 1)),
    curr: homeCurr(store),
  };
}

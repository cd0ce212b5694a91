import { FuncParam } from '@app/core/entity/func-param';
import { groupBy } from '@app/core/entity/group-by';
import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { openAmount } from '@app/fms/entity/inv';
import { homeCurr } from '@server/areas/company/profile';
import { paymentLines, payments } from '@server/areas/payments/tables';
import { Area, long, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { reportPage } from '@server/channel/period';
import { Above, Criteria, Store } from '@server/store/store';
import { View } from '@server/store/view';
import { COUNTING, OPEN } from './invoices';
import { stateOf } from './paid';
import { readableSides } from './sides';
import { Invoice, invoiceLines, invoices } from './tables';

const { OPERATEING_SALES_REPORT: SALES, OPERATEING_PURCHASE_REPORT: PURCHASES } = FuncParam;
const { COMMON_FINISH, MNY_FINISH } = StatusParam;

export const reportActions: Area = requireRight([SALES, PURCHASES], {
  getInvListForReport: long(getInvListForReport),
});

export const lineReportActions: Area = requireRight([SALES, PURCHASES], {
  getTransItmInvListForReport: long(getTransItmInvListForReport),
});

/** The invoices that were open before the form's `toDate`, each with what was paid by then. */
export function invoicesOpenAtDate(call: Call): Invoice[] {
  const { toDate = '', ordering } = call.page(invoices);
  const paidLater = paidSince(call, toDate);
  // Invoices that were fully paid by then are nearly all there are, so they are never read.
  const invId = [
    ...reportedInvoices(call, 'inv', { stat: OPEN }),
    ...reportedInvoices(call, 'inv', { stat: COMMON_FINISH, invId: [...paidLater.keys()] }),
  ].map((invoice) => invoice.invId);
  return call.store
    .find(invoices, { invId }, { ordering })
    .map((invoice) => withoutPaid(invoice, paidLater.get(invoice.invId)))
    .filter((invoice) => openAmount(invoice) > 0);
}

/** The invoice as it stood before so much of it was paid. */
function withoutPaid(invoice: Invoice, paidLater = 0): Invoice {
  if (!paidLater) return invoice;
  const amtRcvd = cents(invoice.amtRcvd - paidLater);
  return { ...invoice, amtRcvd, stat: stateOf(invoice.amt, amtRcvd) };
}

/** What the form's parties have paid on a day and later, by invoice. */
function paidSince(call: Call, frDate: string): Map<number, number> {
  const { store } = call;
  // The money goes the opposite way to the invoice.
  const { frId: toId, toId: frId } = postedParties(call, 'inv');
  const counting = { frId, toId, transType: TypeParam.MNYTRANS_TT_PAYMENT, stat: MNY_FINISH };
  const later = store.sums(payments, [], ['mnyTransId'], counting, { frDate });
  const mnyTransId = later.map((payment) => payment.mnyTransId);
  const sums = store.sums(paymentLines, ['mnyInv'], ['invId'], { mnyTransId });
  return new Map(sums.map(({ invId, mnyInv }) => [invId, mnyInv]));
}

/** The invoices between two parties. For a single party, a row with the total of each partner. */
function getInvListForReport(call: Call) {
  const found = reportedInvoices(call, 'inv');
  const { frId, toId } = postedParties(call, 'inv');
  return { Inv: frId && toId ? found : partnerTotals(call, found) };
}

/** Each invoice is converted and rounded by itself, as in the books. */
function partnerTotals({ store }: Call, found: Invoice[]): Partial<Invoice>[] {
  const curr = homeCurr(store);
  const groups = groupBy(found, ({ frId, toId }) => `${frId} ${toId}`);
  return [...groups.values()].map((group) => {
    const amt = cents(sumOf(group, (invoice) => cents(invoice.amt * (invoice.toCurrRate || 1))));
    const { frId, frName, toId, toName } = group[0];
    return { frId, frName, toId, toName, amt, curr, toCurrRate: 1 };
  });
}

/** What was invoiced of each product at each price and rate: a year has too many single lines. */
function getTransItmInvListForReport(call: Call) {
  const { store } = call;
  const found = reportedInvoices(call, 'transItmInv');
  const byRate = groupBy(found, ({ toCurrRate }) => toCurrRate);
  const lines = [...byRate].flatMap(([invToCurrRate, some]) => {
    const newestFirst = { ordering: 'transItmId DESC' };
    return store
      .sums(invoiceLines, ['qty'], ['prodId', 'prodName', 'price'], linesOf(some), newestFirst)
      .map((line) => ({ ...line, invToCurrRate }));
  });
  const days = latestDays(store, found);
  const dayOf = ({ prodId }: { prodId: number }) => days.get(prodId)!;
  return { TransItmInv: lines.sort((one, other) => dayOf(other).localeCompare(dayOf(one))) };
}

/** When each product was last invoiced. */
function latestDays(store: Store, found: Invoice[]): Map<number, string> {
  const dayOf = new Map(found.map(({ invId, crtDate }) => [invId, crtDate]));
  const days = new Map<number, string>();
  for (const line of store.sums(invoiceLines, [], ['transId', 'prodId'], linesOf(found))) {
    const day = dayOf.get(line.transId)!;
    if (day >= (days.get(line.prodId) ?? '')) days.set(line.prodId, day);
  }
  return days;
}

function linesOf(found: Invoice[]) {
  return { transId: found.map(({ invId }) => invId), qty: new Above(0) };
}

/** The invoices that count, of the form's parties and days. */
function reportedInvoices(call: Call, alias: string, criteria?: Criteria<Invoice>): Invoice[] {
  const where = { ...COUNTING, ...readableSides(call, [SALES], [PURCHASES]) };
  const view = new View(call.store, invoices, { where });
  return view.find({ ...postedParties(call, alias), ...criteria }, reportPage(call, { alias }));
}

function postedParties(call: Call, alias: string): { frId?: number; toId?: number } {
  return {
    frId: call.number(`${alias}.frId`) || undefined,
    toId: call.number(`${alias}.toId`) || undefined,
  };
}

import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { openAmount } from '@app/fms/entity/inv';
import { paymentLines, payments } from '@server/areas/payments/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { reportPage } from '@server/channel/period';
import { Above, Criteria } from '@server/store/store';
import { View } from '@server/store/view';
import { COUNTING, OPEN } from './invoices';
import { stateOf } from './paid';
import { readableSides } from './sides';
import { Invoice, invoiceLines, invoices } from './tables';

const { OPERATEING_SALES_REPORT: SALES, OPERATEING_PURCHASE_REPORT: PURCHASES } = FuncParam;
const { COMMON_FINISH, MNY_FINISH } = StatusParam;

export const reportActions: Area = requireRight([SALES, PURCHASES], {
  getInvListForReport: (call) => ({ Inv: reportedInvoices(call, 'inv') }),
});

export const lineReportActions: Area = requireRight([SALES, PURCHASES], {
  getTransItmInvListForReport,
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

/** The lines of the newest invoices come first. */
function getTransItmInvListForReport(call: Call) {
  const found = reportedInvoices(call, 'transItmInv');
  const byId = new Map(found.map((invoice) => [invoice.invId, invoice]));
  const billing = { transId: [...byId.keys()], qty: new Above(0) };
  const lines = call.store.find(invoiceLines, billing).map((line) => {
    const { crtDate, amt, toCurrRate } = byId.get(line.transId)!;
    return { ...line, invDate: crtDate, invAmt: amt, invToCurrRate: toCurrRate };
  });
  return { TransItmInv: lines.sort((one, other) => other.invDate.localeCompare(one.invDate)) };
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

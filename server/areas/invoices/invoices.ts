import { cents } from '@app/core/entity/money';
import { isInvPayable } from '@app/core/entity/status-rules';
import { orders } from '@server/areas/orders/tables';
import { PAYABLES, RECEIVABLES } from '@server/areas/right-groups';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { listCriteria } from '@server/channel/standard-actions';
import { readDocument } from '@server/documents/access';
import { Criteria } from '@server/store/store';
import { View } from '@server/store/view';
import { Invoice, invoices } from './tables';

/** Clients take a refusal to mean that nothing is left to pay. */
export const invoiceActions: Area = signedIn({
  getInvList: (call) => ({ Inv: findInvoices(call) }),
  getInvListForPay: (call) => {
    const unpaid = payableInvoices(call);
    return unpaid.length ? { Inv: unpaid } : refuse('No Data');
  },
  getInvAmtPendingPaidByAttr: (call) => {
    const amounts = payableInvoices(call).map(({ amt, amtRcvd }) => amt - amtRcvd);
    return cents(amounts.reduce((sum, amount) => sum + amount, 0)) || refuse('No Data');
  },
});

function payableInvoices(call: Call): Invoice[] {
  return findInvoices(call).filter((inv) => isInvPayable(inv) && inv.amt > inv.amtRcvd);
}

function findInvoices(call: Call) {
  const readable = new View(call.store, invoices, { where: readableInvoices(call) });
  return readable.find(listCriteria(call, invoices), call.page(invoices));
}

/** Sales and purchase invoices each take their right, except those of an order that one may read. */
function readableInvoices(call: Call): Criteria<Invoice> {
  const readsSales = hasRight(call, ...RECEIVABLES);
  const readsPurchases = hasRight(call, ...PAYABLES);
  if (readsSales && readsPurchases) return {};
  const transId = call.number('inv.transId');
  if (transId) return { transId: readDocument(call, orders, transId).id };
  if (readsSales) return { frId: call.owner };
  return readsPurchases ? { toId: call.owner } : refuse('You do not have the right to do this');
}

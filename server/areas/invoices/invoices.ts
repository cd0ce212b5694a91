import { cents } from '@app/core/entity/money';
import { isInvPayable } from '@app/core/entity/status-rules';
import { Inv } from '@app/fms/entity/inv';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { list, listCriteria } from '@server/channel/standard-actions';
import { invoices } from './tables';

/** Clients take a refusal to mean that nothing is left to pay. */
export const invoiceActions: Area = signedIn({
  getInvList: list(invoices),
  getInvListForPay: (call) => {
    const unpaid = payableInvoices(call);
    return unpaid.length ? { Inv: unpaid } : refuse('No Data');
  },
  getInvAmtPendingPaidByAttr: (call) => {
    const amounts = payableInvoices(call).map(({ amt = 0, amtRcvd = 0 }) => amt - amtRcvd);
    return cents(amounts.reduce((sum, amount) => sum + amount, 0)) || refuse('No Data');
  },
});

function payableInvoices(call: Call): Inv[] {
  const found = call.store.find(invoices, listCriteria(call, invoices), call.page(invoices));
  return found.filter((inv) => isInvPayable(inv) && inv.amt! > inv.amtRcvd!);
}

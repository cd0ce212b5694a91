import { isInvPayable } from '@app/core/entity/status-rules';
import { Inv } from '@app/fms/entity/inv';
import { cents } from '@app/fms/entity/money';
import { Area, asked, list } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { invoices } from '../store/tables/fms';

/*
 * What has followed from an order, and what is still to be done. A question whether there is
 * something to do is refused when there isn't.
 */

export const invoiceActions: Area = {
  getInvList: list(invoices),
  getInvListForPay: (call) => {
    const open = payable(call);
    return open.length ? { Inv: open } : refuse('No Data');
  },
  getInvAmtPendingPaidByAttr: (call) => {
    const amounts = payable(call).map(({ amt = 0, amtRcvd = 0 }) => amt - amtRcvd);
    return cents(amounts.reduce((sum, amount) => sum + amount, 0)) || refuse('No Data');
  },
};

function payable(call: Call): Inv[] {
  const found = call.store.find(invoices, asked(call, invoices), call.page(invoices));
  return found.filter((inv) => isInvPayable(inv) && inv.amt! > inv.amtRcvd!);
}

/** No delivery order or goods receipt is written yet. */
export const deliveryActions: Area = {
  getProdTransfList: () => ({ ProdTransf: [] }),
  getProdTransfListForPendingDlvy: () => refuse('No Data'),
  getProdTransfListForInv: () => refuse('No Data'),
};

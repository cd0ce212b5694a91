import { Area } from '../channel/area';
import { refuse } from '../channel/refusal';

/*
 * What follows from orders: invoices and deliveries. A question whether something is still to be
 * done is refused when it isn't.
 */

const nothing = () => refuse('No Data');

export const invoices: Area = {
  getInvList: () => ({ Inv: [] }),
  getInvListForPay: nothing,
  getInvAmtPendingPaidByAttr: nothing,
};

export const deliveries: Area = {
  getProdTransfList: () => ({ ProdTransf: [] }),
  getProdTransfListForPendingDlvy: nothing,
  getProdTransfListForInv: nothing,
};

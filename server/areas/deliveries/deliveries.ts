import { Area, signedIn } from '@server/channel/action';
import { refuse } from '@server/channel/refusal';

/** No delivery order or goods receipt is written yet. */
export const deliveryActions: Area = signedIn({
  getProdTransfList: () => ({ ProdTransf: [] }),
  getProdTransfListForPendingDlvy: () => refuse('No Data'),
  getProdTransfListForInv: () => refuse('No Data'),
});

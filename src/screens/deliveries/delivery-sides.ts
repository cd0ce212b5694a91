/*
 * Picks the wording, type codes and partner name for a transfer from its direction alone, as
 * isOutgoing reports it.
 */
import { TypeParam as Type } from '@app/core/entity/type-param';
import { isOutgoing, ProdTransf } from '@app/wms/entity/prod-transf';

const delivery = {
  title: 'Delivery Order',
  status: 'delivery',
  audit: Type.AUDITREL_T_SALES_DO,
  favorite: Type.FAVORITE_T_DO_SALES,
} as const;

const receipt = {
  title: 'Goods Receipt',
  status: 'goodsReceipt',
  audit: Type.AUDITREL_T_PURCHASE_DO,
  favorite: Type.FAVORITE_T_DO_PURCHASE,
} as const;

/** What differs between a delivery order and a goods receipt. */
export function sideOf(prodTransf: ProdTransf) {
  return isOutgoing(prodTransf) ? delivery : receipt;
}

/**
 * The partner is the far end: the receiver's toName when goods leave, the sender's frName
 * otherwise.
 */
export function partnerName(prodTransf: ProdTransf): string {
  return isOutgoing(prodTransf) ? prodTransf.toName : prodTransf.frName;
}

import { byCode, oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { cents } from '@app/core/entity/money';
import { ProdTrans } from '@app/oms/entity/prod-trans';

/** Whether an order is a purchase, a sale or a quotation for the user's company. */
export interface OrderSide {
  title: string;
  /** Selects its status labels, approval type and bookmark type. */
  kind: 'purchase' | 'sales' | 'quotation';
  /** Selects its payment status labels. A quotation has none. */
  money?: 'payment' | 'receipt';
  /** The screen that edits it. */
  editor: 'Purchase' | 'RelPurchase' | 'Quotation' | 'Sale' | 'SaleToRel';
}

/** The codes of an order's approval steps and of its bookmark. */
export const typesByKind = {
  purchase: { audit: TypeParam.AUDITREL_T_PURCHASE, favorite: TypeParam.FAVORITE_T_PURCHASE },
  sales: { audit: TypeParam.AUDITREL_T_SALES, favorite: TypeParam.FAVORITE_T_SALES },
  quotation: { audit: TypeParam.AUDITREL_T_QUOTATION, favorite: TypeParam.FAVORITE_T_QUOTATION },
};

const purchase: OrderSide = {
  title: 'Purchase Detail',
  kind: 'purchase',
  money: 'payment',
  editor: 'Purchase',
};
const sale: OrderSide = {
  title: 'Sales Detail',
  kind: 'sales',
  money: 'receipt',
  editor: 'Sale',
};

const sides: Partial<Record<number, OrderSide>> = {
  [TypeParam.PRODTRANS_T_P]: purchase,
  [TypeParam.PRODTRANS_T_P_REL]: {
    ...purchase,
    title: 'Distribute Purchase Detail',
    editor: 'RelPurchase',
  },
  [TypeParam.PRODTRANS_T_S_REL]: { ...sale, editor: 'SaleToRel' },
  [TypeParam.PRODTRANS_T_Q]: { title: 'Quotation Detail', kind: 'quotation', editor: 'Quotation' },
};

/** Types that aren't listed are sales. */
export function sideOf({ transType }: Partial<ProdTrans>): OrderSide {
  return byCode(sides, transType) ?? sale;
}

const { TRANS_PO, TRANS_CANCEL, TRANS_FINISH, TRANS_DELETE, MNY_FINISH } = StatusParam;
const isNeverInvoiced = oneOf(TRANS_PO, TRANS_CANCEL, TRANS_FINISH, TRANS_DELETE);
const isPaid = oneOf(MNY_FINISH);

/** How much of an order is still to be invoiced. */
export function pendingInvMny(order: ProdTrans): number {
  const { stat, statMny, mnySale, mnyInv } = order;
  const isOver = isNeverInvoiced(stat) || isPaid(statMny) || !sideOf(order).money;
  return isOver ? 0 : Math.max(0, cents(mnySale - mnyInv));
}

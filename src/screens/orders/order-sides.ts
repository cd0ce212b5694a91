import { byCode } from '@app/core/entity/code';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { isSalesTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';

/** What differs between purchases, sales and quotations. */
export interface OrderSide {
  title: string;
  /** Selects its status labels. */
  kind: 'purchase' | 'sales' | 'quotation';
  /** Selects its payment status labels. Only an order that has them is invoiced and delivered. */
  money?: 'payment' | 'receipt';
  /** The screen that edits it. */
  editor?: 'Purchase' | 'RelPurchase' | 'Quotation' | 'Sale' | 'SaleToRel';
  /** The `AUDITREL_T_` code of its approval steps. */
  auditType: number;
  /** The `FAVORITE_T_` code of its bookmark. */
  favoriteType?: number;
}

const purchase: OrderSide = {
  title: 'Purchase Detail',
  kind: 'purchase',
  money: 'payment',
  editor: 'Purchase',
  auditType: Type.AUDITREL_T_PURCHASE,
  favoriteType: Type.FAVORITE_T_PURCHASE,
};
const sale: OrderSide = {
  title: 'Sales Detail',
  kind: 'sales',
  money: 'receipt',
  editor: 'Sale',
  auditType: Type.AUDITREL_T_SALES,
  favoriteType: Type.FAVORITE_T_SALES,
};
const other: OrderSide = { title: 'Order Detail', kind: 'sales', auditType: 0 };

const sides: Partial<Record<number, OrderSide>> = {
  [Type.PRODTRANS_T_P]: purchase,
  [Type.PRODTRANS_T_P_REL]: {
    ...purchase,
    title: 'Distribute Purchase Detail',
    editor: 'RelPurchase',
  },
  [Type.PRODTRANS_T_S_REL]: { ...sale, editor: 'SaleToRel' },
  [Type.PRODTRANS_T_P_S]: { ...sale, editor: undefined },
  [Type.PRODTRANS_T_Q]: {
    title: 'Quotation Detail',
    kind: 'quotation',
    editor: 'Quotation',
    auditType: Type.AUDITREL_T_QUOTATION,
    favoriteType: Type.FAVORITE_T_QUOTATION,
  },
};

export function sideOf({ transType }: Partial<ProdTrans>): OrderSide {
  return byCode(sides, transType) ?? (isSalesTrans(transType) ? sale : other);
}

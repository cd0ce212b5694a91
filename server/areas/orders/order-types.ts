import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';

/** What differs between the types of order (`transType`). */
interface OrderType {
  title: string;
  /** The prefix of its references: "SO-" for "SO-000142". */
  code: string;
  /** The right that is needed to write such orders. */
  right: number;
  /** What notices call such a document, and what its approval is called, if it needs one. */
  notice?: number;
  audit?: number;
}

const sale: OrderType = {
  title: 'Sales Order',
  code: 'SO-',
  right: FuncParam.SALE,
  notice: TypeParam.ACTIVITY_T_SALES,
  audit: TypeParam.AUDITREL_T_SALES,
};
const purchase: OrderType = {
  title: 'Purchase Order',
  code: 'PO-',
  right: FuncParam.PURCHASE,
  notice: TypeParam.ACTIVITY_T_PURCHASE,
  audit: TypeParam.AUDITREL_T_PURCHASE,
};
const quotation: OrderType = {
  title: 'Quotation',
  code: 'QU-',
  right: FuncParam.QUOTATION,
  notice: TypeParam.ACTIVITY_T_QUOTATION,
  audit: TypeParam.AUDITREL_T_QUOTATION,
};

const orderTypes: Partial<Record<number, OrderType>> = {
  [TypeParam.PRODTRANS_T_P]: purchase,
  [TypeParam.PRODTRANS_T_P_REL]: { ...purchase, right: FuncParam.ORD_REL_PURCHASE },
  [TypeParam.PRODTRANS_T_S]: sale,
  [TypeParam.PRODTRANS_T_S_REL]: { ...sale, right: FuncParam.SALE_TO_REL },
  [TypeParam.PRODTRANS_T_S_Q]: sale,
  [TypeParam.PRODTRANS_T_S_POS]: { ...sale, right: FuncParam.POS, audit: undefined },
  [TypeParam.PRODTRANS_T_Q]: quotation,
  [TypeParam.PRODTRANS_T_TRANSFER]: {
    title: 'Transfer Order',
    code: 'TR-',
    right: FuncParam.TRANSFER_TO_REL,
  },
  [TypeParam.PRODTRANS_T_BUILD]: {
    title: 'Build Order',
    code: 'BU-',
    right: FuncParam.PROD_BUILDMGT,
  },
  [TypeParam.PRODTRANS_T_DECOMPOSE]: {
    title: 'Decompose Order',
    code: 'DE-',
    right: FuncParam.PROD_DECOMPOSEMGT,
  },
};

export function orderTypeOf({ transType = 0 }: Partial<ProdTrans>): OrderType | undefined {
  return orderTypes[transType];
}

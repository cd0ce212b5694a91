import { FuncParam as Func } from '@app/core/entity/func-param';
import { TypeParam as Type } from '@app/core/entity/type-param';

/** By an order's `transType`, the right that it takes to write, cancel or delete it. */
export const ORDER_RIGHTS: Record<number, number> = {
  [Type.PRODTRANS_T_P]: Func.PURCHASE,
  [Type.PRODTRANS_T_P_REL]: Func.ORD_REL_PURCHASE,
  [Type.PRODTRANS_T_S]: Func.SALE,
  [Type.PRODTRANS_T_S_REL]: Func.SALE_TO_REL,
  [Type.PRODTRANS_T_S_Q]: Func.SALE,
  [Type.PRODTRANS_T_S_Q_L]: Func.SALE,
  [Type.PRODTRANS_T_P_S]: Func.RENTAL_SALES,
  [Type.PRODTRANS_T_S_R]: Func.SALE,
  [Type.PRODTRANS_T_S_POS]: Func.POS,
  [Type.PRODTRANS_T_S_BOOKING]: Func.POS,
  [Type.PRODTRANS_T_S_TAKEAWAY]: Func.POS,
  [Type.PRODTRANS_T_Q]: Func.QUOTATION,
  [Type.PRODTRANS_T_TRANSFER]: Func.TRANSFER_TO_REL,
  [Type.PRODTRANS_T_TRANSFER_IN]: Func.DOCREATE,
  [Type.PRODTRANS_T_BUILD]: Func.PROD_BUILDMGT,
  [Type.PRODTRANS_T_DECOMPOSE]: Func.PROD_DECOMPOSEMGT,
  [Type.PRODTRANS_T_RENTAL]: Func.RENTAL_DO,
};

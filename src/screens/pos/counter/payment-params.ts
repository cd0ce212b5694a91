import { TypeParam } from '@app/core/entity/type-param';
import { Id, Params } from '@app/core/util/fields';

/** What every payment at the counter posts. */
export function paymentParams(prodTransId: Id, payType: number, mny: number): Params {
  return {
    'prodTrans.prodTransId': prodTransId,
    'prodTrans.payType': payType,
    'mnyTrans.mny': mny,
    'prodTransf.shipType': TypeParam.SHIP_T_COUNTER,
  };
}

/** A payment in cash of exactly the amount. */
export function cashParams(prodTransId: Id, mny: number): Params {
  return {
    ...paymentParams(prodTransId, TypeParam.PRODTRANS_PT_CASH, mny),
    'mnyTrans.val2': mny,
    'prodTransAttr.prodTransId': prodTransId,
    'prodTransAttr.float1': mny,
  };
}

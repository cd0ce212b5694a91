import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { DemoUser } from '@server/demo/demo-user';

/** Begins an empty sale, for a test that needs a document which can still be changed. */
export function beginSale(user: DemoUser): number {
  const prodTrans = { transType: TypeParam.PRODTRANS_T_S };
  return (user.do('trans/createDefaultProdTrans', { prodTrans }) as ProdTrans).prodTransId!;
}

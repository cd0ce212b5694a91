import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { DemoUser } from '@server/demo/demo-user';

/** Begins an order without lines, and gives its id. */
export function beginOrder(user: DemoUser, prodTrans: Partial<ProdTrans>): number {
  return (user.do('trans/createDefaultProdTrans', { prodTrans }) as ProdTrans).prodTransId!;
}

/** Begins an empty sale, for a test that needs a document which can still be changed. */
export function beginSale(user: DemoUser): number {
  return beginOrder(user, { transType: TypeParam.PRODTRANS_T_S });
}

/** Submits an order with these lines, and gives its id. */
export function submitOrder(
  user: DemoUser,
  head: Partial<ProdTrans>,
  lines: Partial<ProdTransItm>[],
): number {
  const prodTransId = beginOrder(user, head);
  const prodTrans = { prodTransId };
  user.do('trans/saveProdTransAllData', { prodTrans: { ...head, prodTransId } });
  for (const prodTransItm of lines) {
    user.do('trans/createProdTransItmForSale', { prodTrans, prodTransItm });
  }
  user.do('trans/doneProdTransAllData', { prodTrans });
  return prodTransId;
}

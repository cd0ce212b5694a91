import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { deliveries, Delivery, deliveryLines } from '@server/areas/deliveries/tables';
import { DemoUser } from '@server/demo/demo-user';

/** Submits an order with these lines, and gives its id. */
export function submitOrder(
  user: DemoUser,
  head: Partial<ProdTrans>,
  lines: Partial<ProdTransItm>[],
): number {
  const { prodTransId } = user.do('trans/createDefaultProdTrans', { prodTrans: head }) as ProdTrans;
  const prodTrans = { prodTransId };
  user.do('trans/saveProdTransAllData', { prodTrans: { ...head, prodTransId } });
  for (const prodTransItm of lines) {
    user.do('trans/createProdTransItmForSale', { prodTrans, prodTransItm });
  }
  user.do('trans/doneProdTransAllData', { prodTrans });
  return prodTransId!;
}

/** Drafts a delivery for the rest of an order, and gives its first lines these quantities. */
export function draftDelivery(
  user: DemoUser,
  transId: number,
  quantities: number[] = [],
): Delivery {
  const draft = user.do('transf/createDOWithItmsByTrans', { prodTransf: { transId } }) as Delivery;
  const lines = user.store.find(deliveryLines, { prodTransfId: draft.prodTransfId });
  quantities.forEach((qty, at) =>
    user.do('transf/updateProdTransfItmQty', { prodTransfItm: { ...lines[at], qty } }),
  );
  return draft;
}

export function submitDelivery(user: DemoUser, transId: number, quantities?: number[]): Delivery {
  const { prodTransfId } = draftDelivery(user, transId, quantities);
  user.do('transf/doneDOWithItms', { prodTransf: { prodTransfId } });
  return user.store.get(deliveries, prodTransfId)!;
}

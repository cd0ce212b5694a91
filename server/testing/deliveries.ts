/*
 * Takes deliveries through the same calls as a client, so that tests get documents which the
 * server itself has made.
 */
import { deliveries, Delivery, deliveryLines } from '@server/areas/deliveries/tables';
import { DemoUser } from '@server/demo/demo-user';

/** Drafts a delivery for the rest of an order, and gives its first lines these quantities. */
export function draftDelivery(
  user: DemoUser,
  transId: number,
  quantities: number[] = [],
): Delivery {
  const draft = user.do('transf/createDOWithItmsByTrans', { prodTransf: { transId } }) as Delivery;
  const lines = user.store.find(deliveryLines, { prodTransfId: draft.prodTransfId });
  // Quantities go to the lines by position: `[2]` changes the first line and leaves the others at
  // the rest of the order. There must not be more quantities than lines.
  quantities.forEach((qty, at) =>
    user.do('transf/updateProdTransfItmQty', { prodTransfItm: { ...lines[at], qty } }),
  );
  // This is the head as it was before the quantities changed.
  return draft;
}

/**
 * Reads the delivery again after submitting it, so the answer shows its new state.
 */
export function submitDelivery(user: DemoUser, transId: number, quantities?: number[]): Delivery {
  const { prodTransfId } = draftDelivery(user, transId, quantities);
  user.do('transf/doneDOWithItms', { prodTransf: { prodTransfId } });
  return user.store.get(deliveries, prodTransfId)!;
}

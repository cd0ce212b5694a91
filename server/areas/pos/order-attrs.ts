import { Resource } from '@app/oms/entity/resource';
import { orders } from '@server/areas/orders/tables';
import { Area, signedIn } from '@server/channel/action';
import { notFound } from '@server/channel/refusal';
import { readDocument } from '@server/documents/access';
import { ReadonlyStore } from '@server/store/store';
import { orderAttrs, resources } from './tables';

/** An order's table, its number of guests and the time that they have booked. */
export const orderAttrActions: Area = signedIn({
  getProdTransAttrByAttr: (call) => {
    const { id, store } = readDocument(call, orders, call.number('prodTransAttr.prodTransId'));
    return store.first(orderAttrs, { prodTransId: id }) ?? notFound(orderAttrs);
  },
});

/** The table at which an order's guests sit. */
export function tableOf(store: ReadonlyStore, prodTransId = 0): Resource | undefined {
  const { num1 = 0 } = store.first(orderAttrs, { prodTransId }) ?? {};
  return store.get(resources, num1);
}

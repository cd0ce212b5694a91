import { orders } from '@server/areas/orders/tables';
import { Area, signedIn } from '@server/channel/action';
import { notFound } from '@server/channel/refusal';
import { readDocument } from '@server/documents/access';
import { orderAttrs } from './tables';

/** An order's table, its number of guests and the time that they have booked. */
export const orderAttrActions: Area = signedIn({
  getProdTransAttrByAttr: (call) => {
    const { id, store } = readDocument(call, orders, call.number('prodTransAttr.prodTransId'));
    return store.first(orderAttrs, { prodTransId: id }) ?? notFound(orderAttrs);
  },
});

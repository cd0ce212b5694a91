/*
 * Composes the printed forms of deliveries and of pick lists as plain Paper values, which hold the
 * texts, columns and lines but no layout. Both start from a stored record and follow it to the
 * order behind it, whose remarks on the lines are printed too. That order may be kept in another
 * company's store, so it is looked up through storeOfOrder, while the delivery's own lines come
 * from the caller's store.
 */
import { remarkWords } from '@app/core/entity/remark-markup';
import { TypeParam } from '@app/core/entity/type-param';
import { isOutgoing } from '@app/wms/entity/prod-transf';
import { storeOfOrder } from '@server/areas/cross-company';
import { lineRemark, orderAddress, orderWording } from '@server/areas/orders/paper';
import { orders } from '@server/areas/orders/tables';
import { letterhead } from '@server/areas/partners/letterhead';
import { Call } from '@server/channel/call';
import { nonEmpty, Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { linesOf } from './deliveries';
import { deliveries, Delivery, deliveryLines, pickLines, PickOrder } from './tables';

/** The printed form of a delivery order or a goods receipt. It shows no prices. */
export function deliveryPaper(call: Call, delivery: Delivery, title: string): Paper {
  // The order may not be found. The paper is still composed then, with an empty order reference
  // and no shipping address.
  const { owner, transId, custRef, transfDate, frName, rmk } = delivery;
  const orderStore = storeOfOrder(call, transId);
  const order = orderStore.get(orders, transId);
  const words = orderWording(call, call.store, orderStore, order);
  const supplier = { label: words.say('Supplier'), name: frName, lines: [] };
  const shipping = order && {
    label: words.say('Ship to'),
    ...orderAddress(words, orderStore, order, TypeParam.TRANSFADDR_T_TRANS_SHIPPING),
  };
  // A receipt shows the supplier first and then the shipping address, a delivery order just the
  // latter. Lines with a quantity of 0 are left off the paper.
  return {
    company: letterhead(call, call.store, owner, words),
    title: words.say(title),
    reference: custRef,
    facts: [
      [words.say('Date'), words.day(transfDate)],
      [words.say('Order Ref.'), order?.custRef ?? ''],
    ],
    addresses: [...(isOutgoing(delivery) ? [] : [supplier]), ...(shipping ? [shipping] : [])],
    columns: [
      { heading: words.say('Item'), kind: 'text' },
      { heading: words.say('Qty.'), kind: 'quantity' },
      { heading: words.say('Unit'), kind: 'code' },
    ],
    lines: linesOf(call.store, delivery)
      .filter(({ qty }) => qty > 0)
      .map(({ prodName, prodTransItmId, qty, unit }) => [
        nonEmpty(prodName, lineRemark(orderStore, prodTransItmId)).join('\n'),
        qty,
        unit,
      ]),
    remarks: words.remarks(remarkWords(rmk)),
  };
}

/**
 * Here transId is the key of a delivery, whereas in a delivery it is the key of an order. The way
 * to the order's remarks therefore takes two steps, from pick order to delivery and on to the
 * order.
 */
export function pickPaper(call: Call, pickOrder: PickOrder): Paper {
  const { store } = call;
  const { pickTransId, transId, owner, ref, transDate, toName } = pickOrder;
  const words = new Wording(call.session.lang);
  const delivery = store.get(deliveries, transId)!;
  const orderStore = storeOfOrder(call, delivery.transId);
  return {
    company: letterhead(call, store, owner),
    title: words.say('Pick list'),
    reference: ref,
    facts: [
      [words.say('Date'), words.day(transDate)],
      [words.say('Delivery Order'), delivery.custRef],
    ],
    addresses: [{ label: words.say('Customer'), name: toName, lines: [] }],
    columns: [
      { heading: words.say('Item'), kind: 'text' },
      { heading: words.say('Batch Number'), kind: 'code' },
      { heading: words.say('Qty.'), kind: 'quantity' },
      { heading: words.say('Unit'), kind: 'code' },
    ],
    lines: store.find(pickLines, { pickTransId }).map(({ prodName, frName, text2, qty, toId }) => {
      // A pick line points to its delivery line by toId. That line can be gone, since
      // finishMovement deletes those with a quantity of 0. The pick line is printed all the same,
      // without a remark and with an empty unit.
      const line = store.get(deliveryLines, toId);
      const remark = line && lineRemark(orderStore, line.prodTransItmId);
      return [nonEmpty(prodName, frName, remark).join('\n'), text2, qty, line?.unit ?? ''];
    }),
  };
}

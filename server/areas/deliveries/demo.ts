/*
 * Fills the demo accounts with deliveries in various stages by running the server's own actions as
 * the demo users, then reading the resulting records from their stores. Older orders are carried
 * through to delivery or receipt and backdated, while two recent ones stop earlier, one submitted
 * and one picked. The orders have to exist beforehand, since the deliveries are made from them.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { isOutgoing } from '@app/wms/entity/prod-transf';
import { backdateOrder } from '@server/areas/orders/demo';
import { orders } from '@server/areas/orders/tables';
import { warehouses } from '@server/areas/stock/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { CLEARED } from '@server/store/codes';
import { dayAfter } from '@server/store/days';
import { deliveries, Delivery, deliveryLines, pickOrders } from './tables';

const { PRODTRANS_T_P, PRODTRANS_T_S } = TypeParam;

/** Days from an order to its delivery. */
const DELIVERY = 4;
/** Days for which received goods keep. */
const SHELF_LIFE = 540;

export function demo(user: DemoUsers): void {
  const mei = user('mei');
  deliverOlderOrders(mei);
  deliverOlderOrders(user('chen'));
  supplyDistributor(mei, user('siti'));

  // Descending order makes the first match the newest order. The assertion relies on such an order
  // existing for the party given.
  const latest = (party: object) => mei.store.first(orders, party, 'transDate DESC')!.prodTransId;
  submitDeliveryOn(mei, latest({ frName: 'Nine Hills Coffee Roasters' }), today());
  pickGoods(mei, submitDeliveryOn(mei, latest({ toName: 'Mei Ling Bakery' }), today()));
}

function deliverOlderOrders(user: DemoUser): void {
  const sent = {
    transType: [PRODTRANS_T_P, PRODTRANS_T_S],
    stat: StatusParam.TRANS_CONFRIM,
    statAudit: CLEARED,
  };
  // Orders too recent are left out so that no delivery falls in the future: if today is the 20th,
  // the cutoff is the 16th, and an order of the 15th is delivered on the 19th. Going by date also
  // lets earlier purchases come into stock before later sales are picked.
  const older = { toDate: dayAfter(today(), -DELIVERY), ordering: 'transDate' };
  for (const { prodTransId, transDate } of user.store.find(orders, sent, older)) {
    const delivery = submitDeliveryOn(user, prodTransId, dayAfter(transDate, DELIVERY));
    if (isOutgoing(delivery)) pickAndDeliver(user, delivery);
    else receiveGoods(user, delivery);
    backdateNotices(user, delivery);
  }
}

/** The distributor has no warehouses, so it takes the goods of its oldest purchase in at once. */
function supplyDistributor(supplier: DemoUser, distributor: DemoUser): void {
  const { prodTransId, transDate } = distributor.store.first(
    orders,
    { frId: supplier.owner },
    'transDate',
  )!;
  const day = dayAfter(transDate, DELIVERY);
  const delivery = submitDeliveryOn(supplier, prodTransId, day);
  pickAndDeliver(supplier, delivery);
  backdateNotices(supplier, delivery);
  // Both companies make their own delivery from the same order and day, the supplier's going out
  // before the distributor's comes in.
  const receipt = submitDeliveryOn(distributor, prodTransId, day);
  deliver(distributor, receipt);
  backdateNotices(distributor, receipt);
}

export function backdateNotices(
  user: DemoUser,
  { prodTransfId, transId, transfDate }: Delivery,
): void {
  user.backdate(deliveries, prodTransfId, `${transfDate} 09:00`);
  backdateOrder(user, transId);
}

/**
 * Picking has to come first, because a site with warehouses refuses to deliver stock goods that
 * aren't picked.
 */
export function pickAndDeliver(user: DemoUser, delivery: Delivery): void {
  pickGoods(user, delivery);
  deliver(user, delivery);
}

function deliver(user: DemoUser, { prodTransfId }: Delivery): void {
  user.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId });
}

/**
 * Creates a draft from the order, then submits it with its date. The result is the draft with the
 * new date, so its other fields, such as stat, are as they were before submission.
 */
export function submitDeliveryOn(user: DemoUser, transId: number, transfDate: string): Delivery {
  const draft = user.do('transf/createDOWithItmsByTrans', { prodTransf: { transId } }) as Delivery;
  const { prodTransfId } = draft;
  user.do('transf/doneDOWithItms', { prodTransf: { prodTransfId, transfDate } });
  return { ...draft, transfDate };
}

export function pickGoods(user: DemoUser, { prodTransfId }: Delivery): void {
  const frWarehouseId = user.store.first(warehouses, {})?.warehouseId;
  user.do('transf/gotoPickingByAuto', { prodTransf: { prodTransfId, frWarehouseId } });
  // A pick order's transId holds the id of the delivery, not that of the order.
  const pickOrder = user.store.first(pickOrders, { transId: prodTransfId });
  user.do('pick/donePickTransList', { pickTransIdList: pickOrder?.pickTransId });
}

export function receiveGoods(user: DemoUser, { prodTransfId, transfDate }: Delivery): void {
  const date1 = dayAfter(transfDate, SHELF_LIFE);
  // Each line gets its own batch number and its own createReceivingItm call, but only the first
  // call's answer is kept for the closing receivingProdTransf.
  const [receiving] = user.store.find(deliveryLines, { prodTransfId }).map((line) => {
    const custSeq = { name: TypeParam.CUSTSEQ_BATCH_NUMBER };
    const batchRef = user.do('system/getCustSeqValByName', { custSeq });
    return user.do('transf/createReceivingItm', {
      prodTransf: { prodTransfId },
      prodTransfItm: { ...line, batchRef, date1 },
    });
  });
  user.do('transf/receivingProdTransf', { receivingTransf: receiving });
}

/*
 * Carries the demo contracts and sales on to delivery, and one sale on to its invoice and payment.
 * It relies on rental deliveries, their contracts and at least two sales orders being in the
 * store.
 */
import { TypeParam } from '@app/core/entity/type-param';
import {
  backdateNotices,
  pickAndDeliver,
  pickGoods,
  submitDeliveryOn,
} from '@server/areas/deliveries/demo';
import { deliveries } from '@server/areas/deliveries/tables';
import { invoiceDelivery } from '@server/areas/invoices/demo';
import { invoices } from '@server/areas/invoices/tables';
import { orders } from '@server/areas/orders/tables';
import { pay } from '@server/areas/payments/demo';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { contracts } from './tables';

/** The machines are delivered. The older sale is delivered and paid, the newer one untouched. */
export function deliverAndInvoice(user: DemoUsers): void {
  const office = user('joyce');
  const { store } = office;
  deliverMachines(office);

  // The first two sales orders found are taken as the older and the newer.
  const [older, newer] = store.find(orders, { transType: TypeParam.PRODTRANS_T_P_S });
  const delivery = submitDeliveryOn(office, older.prodTransId, older.transDate);
  pickAndDeliver(office, delivery);
  backdateNotices(office, delivery);
  invoiceDelivery(office, delivery, delivery.transfDate);
  // The invoice is looked up by its order, so it has to be made first. It is paid in full, 14 days
  // after the order date.
  const invoice = store.first(invoices, { transId: older.prodTransId })!;
  pay(office, invoice, invoice.amt, dayAfter(older.transDate, 14));
  office.backdate(orders, newer.prodTransId, `${newer.transDate} 11:30`);
}

/** Each on the day on which its contract starts. */
function deliverMachines(user: DemoUser): void {
  const { store } = user;
  for (const delivery of store.find(deliveries, { type: TypeParam.PRODTRANSF_T_RENTAL_DO })) {
    const { prodTransfId, toId } = delivery;
    // The contract is found by its customer alone, which works as long as each customer has a
    // single contract.
    const { startDate: transfDate } = store.first(contracts, { toId })!;
    user.do('transf/doneDOWithItms', { prodTransf: { prodTransfId, transfDate } });
    pickGoods(user, delivery);
    // The delivery was read before its submission, so the new date is laid over it for the
    // notices.
    backdateNotices(user, { ...delivery, transfDate });
  }
}

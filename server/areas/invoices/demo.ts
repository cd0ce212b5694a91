import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { isOutgoing } from '@app/wms/entity/prod-transf';
import { deliveries, Delivery } from '@server/areas/deliveries/tables';
import { backdateOrder } from '@server/areas/orders/demo';
import { orders } from '@server/areas/orders/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter, monthStart } from '@server/store/days';
import { Invoice, invoices } from './tables';

/** Days for which the latest deliveries in Singapore have waited for their invoices. */
const BACKLOG = 3;
const FIRST_TAX_NUMBER = 24_310_000;

export function demo(user: DemoUsers): void {
  const chen = user('chen');
  invoiceDeliveries(user('mei'), dayAfter(today(), -BACKLOG));
  invoiceDeliveries(chen, today());
  numberTaxInvoices(chen);
}

/**
 * Bills the deliveries of the company's own orders up to a day, each on its own date. The latest
 * sale and the latest purchase are billed in this month, so that its reports have rows on any day.
 */
function invoiceDeliveries(user: DemoUser, toDate: string): void {
  const delivered = { type: TypeParam.PRODTRANSF_T_DO, stat: StatusParam.PRODTRANSF_DLV };
  const older = { toDate, ordering: 'transfDate' };
  const own = user.store
    .find(deliveries, delivered, older)
    .filter(({ transId }) => user.store.get(orders, transId));
  const latest = [own.findLast(isOutgoing), own.findLast((one) => !isOutgoing(one))];
  const firstOfMonth = monthStart(today());
  for (const delivery of own) {
    const isLate = latest.includes(delivery) && delivery.transfDate < firstOfMonth;
    invoiceDelivery(user, delivery, isLate ? firstOfMonth : delivery.transfDate);
  }
}

export function invoiceDelivery(
  user: DemoUser,
  { prodTransfId, transId }: Delivery,
  crtDate: string,
): void {
  const { termDays } = user.store.get(orders, transId)!;
  const { invId } = user.do('mny/createInvWithItmsByDO', {
    prodTransf: { prodTransfId },
  }) as Invoice;
  const dueDate = dayAfter(crtDate, termDays);
  user.do('mny/doneInvWithDO', { inv: { invId, crtDate, dueDate } });
  backdateOrder(user, transId);
  user.backdate(invoices, invId, `${crtDate} 11:00`);
}

/** Approves and numbers all tax invoices but that of the latest sale. */
function numberTaxInvoices(user: DemoUser): void {
  const taxInvoices = user.store.find(invoices, { transType: TypeParam.INV_T_CHINA });
  const waiting = taxInvoices.findLast(({ frId }) => frId === user.owner);
  for (const { invId, crtDate } of taxInvoices) {
    if (invId !== waiting?.invId) {
      user.decide('approveInvChinaAudit', invoices, invId);
      user.do('mny/updateChinaInvCustRef', { inv: { invId, custRef: FIRST_TAX_NUMBER + invId } });
    }
    user.backdate(invoices, invId, `${crtDate} 14:00`);
  }
}

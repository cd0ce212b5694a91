import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { deliveries, Delivery } from '@server/areas/deliveries/tables';
import { Order } from '@server/areas/orders/orders';
import { orders } from '@server/areas/orders/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { getDocument, stepsOf } from '@server/documents/access';
import { backdateNotice } from '@server/documents/announce';
import { audits } from '@server/documents/tables';
import { dayAfter } from '@server/store/days';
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

/** Bills the deliveries of the company's own orders up to a day, each on its own date. */
function invoiceDeliveries(user: DemoUser, toDate: string): void {
  const delivered = { type: TypeParam.PRODTRANSF_T_DO, stat: StatusParam.PRODTRANSF_DLV };
  const older = { toDate, ordering: 'transfDate' };
  for (const delivery of user.store.find(deliveries, delivered, older)) {
    const order = user.store.get(orders, delivery.transId);
    if (order) invoiceDelivery(user, order, delivery);
  }
}

export function invoiceDelivery(
  user: DemoUser,
  { transDate, termDays }: Order,
  { prodTransfId, transId, transfDate }: Delivery,
): void {
  const { store } = user;
  const { invId } = user.do('mny/createInvWithItmsByDO', {
    prodTransf: { prodTransfId },
  }) as Invoice;
  const dueDate = dayAfter(transfDate, termDays);
  user.do('mny/doneInvWithDO', { inv: { invId, crtDate: transfDate, dueDate } });
  backdateNotice(getDocument(store, orders, transId), `${transDate} 10:30`);
  backdateNotice(getDocument(store, invoices, invId), `${transfDate} 11:00`);
}

/** Approves and numbers all tax invoices but the latest. */
function numberTaxInvoices(user: DemoUser): void {
  const { store } = user;
  const taxInvoices = store.find(invoices, { transType: TypeParam.INV_T_CHINA });
  for (const { invId, crtDate } of taxInvoices) {
    const document = getDocument(store, invoices, invId);
    if (invId !== taxInvoices.at(-1)?.invId) {
      const auditId = store.first(audits, stepsOf(document))?.auditId;
      user.do('audit/approveInvChinaAudit', { audit: { auditId } });
      user.do('mny/updateChinaInvCustRef', { inv: { invId, custRef: FIRST_TAX_NUMBER + invId } });
    }
    backdateNotice(document, `${crtDate} 14:00`);
  }
}

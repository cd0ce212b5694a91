import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
import { deliveryLines } from '@server/areas/deliveries/tables';
import { AccountUse } from '@server/areas/ledger/account-use';
import { stmts } from '@server/areas/ledger/tables';
import { Order } from '@server/areas/orders/orders';
import { orderLines, orders } from '@server/areas/orders/tables';
import { paymentLines, payments } from '@server/areas/payments/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { getDocument } from '@server/documents/access';
import { announce, backdateNotice } from '@server/documents/announce';
import { nextNumber } from '@server/documents/numbers';
import { dayAfter } from '@server/store/days';
import { Store } from '@server/store/store';
import { Table } from '@server/store/table';
import { Invoice, invoiceLines, invoices } from './tables';
/* eslint-disable layers/own-rows-only -- invoices and payments have no actions that write them yet */

const { TRANS_DLV, COMMON_ACTIVE } = StatusParam;
const { PRODTRANS_T_P, PRODTRANS_T_S, AMOUNT_T_IN_TAX } = TypeParam;

/** Days from an order to its delivery, with which the invoice comes. */
const DELIVERY = 4;
/** Days by which payment follows the due date; the invoices take them in turn. */
const DELAYS = [0, 3, 12, 40];

export function demo(user: DemoUsers): void {
  invoiceOrders(user('mei'));
  invoiceOrders(user('chen'));
}

/** Adds the invoices and payments of the delivered orders. */
function invoiceOrders({ store }: DemoUser): void {
  const delivered = { transType: [PRODTRANS_T_P, PRODTRANS_T_S], stat: TRANS_DLV };
  store.find(orders, delivered, { ordering: 'transDate' }).forEach((order, at) => {
    const crtDate = dayAfter(order.transDate, DELIVERY);
    const dueDate = dayAfter(crtDate, order.termDays);
    const payday = dayAfter(dueDate, DELAYS[at % DELAYS.length]);
    const amtRcvd = payday <= today() ? cents(order.mnySale * (at % 7 ? 1 : 0.5)) : 0;
    const invoice = addInvoice(store, order, {
      crtDate,
      dueDate,
      amtRcvd,
      stat: statusOf(order, amtRcvd),
    });
    if (amtRcvd) addPayment(store, order, invoice, payday);
  });
}

/** Invoices and orders use the same codes for their payment status. */
function statusOf({ mnySale }: Order, paid: number): number {
  const { MNY_CREATE, MNY_ACTIVE, MNY_FINISH } = StatusParam;
  if (!paid) return MNY_CREATE;
  return paid < mnySale ? MNY_ACTIVE : MNY_FINISH;
}

function addInvoice(store: Store, order: Order, state: Partial<Invoice>): Invoice {
  const { prodTransId, transType, custRef: transCustRef, mnySale: amt, amtType } = order;
  const custRef = nextNumber(store, isPurchaseTrans(transType) ? 'VO-' : 'IN-');
  const head = { ...parties(order), custRef, transId: prodTransId, transCustRef, amt };
  const invoice = store.insert(invoices, { ...head, ...state });

  store.update(orders, prodTransId, { statMny: state.stat, mnyInv: amt });
  for (const line of store.find(orderLines, { prodTransId })) {
    const { qty, tax } = line;
    const price = line.price - (amtType === AMOUNT_T_IN_TAX ? tax : 0);
    store.insert(invoiceLines, { ...line, transId: invoice.invId, price });
    store.update(orderLines, line.prodTransItmId, { invQty: qty });
    store.update(deliveryLines, { prodTransItmId: line.prodTransItmId }, { qtyInv: qty });
  }

  announceAt(store, orders, prodTransId, `${order.transDate} 10:30`);
  announceAt(store, invoices, invoice.invId, `${invoice.crtDate} 11:00`);
  return invoice;
}

function addPayment(store: Store, order: Order, invoice: Invoice, transDate: string): void {
  const { frId: toId, frName: toName, toId: frId, toName: frName, ...terms } = parties(order);
  const { invId, custRef: invCustRef, transCustRef, amtRcvd: mny } = invoice;
  const custRef = nextNumber(store, isPurchaseTrans(order.transType) ? 'PV-' : 'RC-');
  const { mnyTransId } = store.insert(payments, {
    ...terms,
    frId,
    frName,
    toId,
    toName,
    custRef,
    type: TypeParam.MNYTRANS_T_EE,
    transType: TypeParam.MNYTRANS_TT_PAYMENT,
    mny,
    mnyUse: mny,
    payType: order.payType,
    stmtId: store.first(stmts, { kind: AccountUse.MONEY })?.stmtId,
    transDate,
    crtDate: transDate,
    stat: StatusParam.MNY_FINISH,
  });
  store.insert(paymentLines, { mnyTransId, invId, mnyInv: mny, invCustRef, transCustRef });
  announceAt(store, payments, mnyTransId, `${transDate} 11:00`);
}

/** The fields that an invoice and a payment copy from their order. */
function parties({ owner, frId, frName, toId, toName, curr, toCurrRate }: Order) {
  return { owner, frId, frName, toId, toName, curr, toCurrRate, statAudit: COMMON_ACTIVE };
}

function announceAt<R extends object>(
  store: Store,
  table: Table<R>,
  id: number,
  crtDate: string,
): void {
  const document = getDocument(store, table, id);
  announce({ notify: () => undefined }, document);
  backdateNotice(document, crtDate);
}

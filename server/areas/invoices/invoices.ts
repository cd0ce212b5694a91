import { oneOf } from '@app/core/entity/code';
import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { qtyByOrderLine } from '@server/areas/orders/orders';
import { refuse } from '@server/channel/refusal';
import { CLEARED, isCleared } from '@server/store/codes';
import { Above, Criteria, Except, ReadonlyStore } from '@server/store/store';
import { Invoice, InvoiceLine, invoiceLines, invoices } from './tables';

const { COMMON_CREATING, COMMON_CREATE, COMMON_SELECTION, COMMON_ACTIVE, COMMON_FINISH } =
  StatusParam;
const { INV_T_ORDINARY, INV_T_CHINA } = TypeParam;

/** What makes a draft of an invoice. */
export const DRAFT = { stat: COMMON_CREATING, statAudit: 0 };

/** The states of an invoice of which something is open: unpaid, being paid, partly paid. */
export const OPEN = [COMMON_CREATE, COMMON_SELECTION, COMMON_ACTIVE];

/** The states of an invoice that is done: open, or paid. */
export const DONE = [...OPEN, COMMON_FINISH];

/** Selects the invoices that count as billed on their orders, approved or not. */
export const BILLED = { transType: INV_T_ORDINARY, stat: DONE };

/** The invoices that are in the books: done, and approved where that is needed. */
export const COUNTING = { ...BILLED, statAudit: CLEARED };

const isDoneState = oneOf(...DONE);

export function isTaxInvoice({ transType }: Invoice): boolean {
  return transType === INV_T_CHINA;
}

export function isDone({ stat }: Invoice): boolean {
  return isDoneState(stat);
}

/** Whether the invoice is one of `COUNTING`. */
export function counts(invoice: Invoice): boolean {
  return !isTaxInvoice(invoice) && isDone(invoice) && isCleared(invoice);
}

/** What is open of an invoice in the books, in the company's currency, once so much of it is paid. */
export function bookValue({ amt, toCurrRate }: Invoice, paid: number): number {
  return cents(cents(amt - paid) * toCurrRate);
}

/** The lines that bill something. Its form also shows those of 0. */
export function linesOf(store: ReadonlyStore, { invId }: Invoice): InvoiceLine[] {
  return store.find(invoiceLines, { transId: invId, qty: new Above(0) });
}

/** What the company's invoices that are done, whether approved or not, bill of an order. */
export function billed(
  store: ReadonlyStore,
  criteria: { transId: number } & Pick<Criteria<Invoice>, 'prodTransfId' | 'invId'>,
) {
  const done = store.find(invoices, { ...criteria, ...BILLED });
  const transId = done.map(({ invId }) => invId);
  const sums = store.sums(invoiceLines, ['qty'], ['prodTransItmId'], { transId });
  const total = (column: 'amt' | 'amtRcvd') => cents(sumOf(done, (invoice) => invoice[column]));
  return {
    amt: total('amt'),
    amtRcvd: total('amtRcvd'),
    qtyOf: qtyByOrderLine(sums),
  };
}

export type Billed = ReturnType<typeof billed>;

/** Refuses a blank number, and one that the same seller has given to another invoice. */
export function checkNumber(store: ReadonlyStore, invoice: Invoice): void {
  const { invId, transType, frId, custRef } = invoice;
  if (!custRef.trim()) refuse('Please enter the reference');
  if (store.count(invoices, { custRef, transType, frId, stat: DONE, invId: new Except(invId) })) {
    refuse('Another invoice has this number');
  }
}

/*
 * Bills what an order or a delivery has left to bill: drafts the invoice, takes typed quantities
 * and puts it in force at "Done". What is typed goes straight into the lines of a draft, but for
 * an invoice in force it waits in typedQuantities, apart for each user. "Done" first makes a draft
 * again of an invoice in force that has changes, then checks and copies everything anew inside
 * submitDocument, as the order or other invoices may have moved on. The stored amount follows from
 * the lines, so updateAmount has to run after their quantities or prices change.
 */
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { isInvDeleteable } from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { netPrice } from '@app/oms/entity/order-totals';
import { deliveries } from '@server/areas/deliveries/tables';
import { OpenLine } from '@server/areas/orders/orders';
import { orderAsSeen } from '@server/areas/orders/supplied';
import { Order, OrderLine, orders } from '@server/areas/orders/tables';
import { terms } from '@server/areas/settings/tables';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { postedRow } from '@server/channel/rows';
import { readDocument, writableDocument } from '@server/documents/access';
import {
  createDocument,
  editDocument,
  setDocumentState,
  setListedState,
  submitDocument,
} from '@server/documents/changes';
import { memoOf, savePostedMemo } from '@server/documents/memo';
import { rmks } from '@server/documents/tables';
import { NOT_DELETED } from '@server/store/codes';
import { dayAfter } from '@server/store/days';
import { amountOf, billableLines, orderOf, Source } from './billable';
import { checkNumber, DRAFT, isDone, linesOf } from './invoices';
import { Invoice, InvoiceLine, invoiceLines, invoices, typedQuantities } from './tables';

const { COMMON_CREATING, COMMON_CREATE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

/** Writing an invoice, and taking it back. */
export const draftActions: Area = signedIn({
  createInvWithItmsByTrans: (call) => {
    // The order is read through the user's rights before anything is written. The 0 says that no
    // single delivery is billed; a delivery record brings both ids itself.
    const { id: transId } = readDocument(call, orders, call.number('inv.transId'));
    return createDraft(call, { transId, prodTransfId: 0 });
  },
  createInvWithItmsByDO: (call) =>
    createDraft(call, readDocument(call, deliveries, call.id(deliveries)).record),
  doneInvWithDO,
  cancelInvWithDO,
  gotoEditInvWithDO,
  deleteInvList: setListedState(invoices, isInvDeleteable, { stat: COMMON_DELETE }),
});

export const draftLineActions: Area = signedIn({ updateTransItmQty });

function createDraft(call: Call, { transId, prodTransfId }: Source): Invoice {
  const { store } = call;
  const billable = billableLines(call, { transId, prodTransfId });
  // Checked before createDocument, so that no invoice without lines is left behind.
  if (!billable.length) refuse('Nothing is left to invoice');
  const { order } = orderOf(call, transId);
  const draft = createDocument(call, invoices, {
    ...headOf(call, order),
    transType: TypeParam.INV_T_ORDINARY,
    prodTransfId,
    num1: store.first(terms, { days: order.termDays, stat: NOT_DELETED }, 'stat')?.termsId,
    crtDate: today(),
    dueDate: dayAfter(today(), order.termDays),
    stat: COMMON_CREATING,
  });
  for (const line of billable) {
    // On an invoice line transId is the id of the invoice, while on the invoice itself it is the
    // id of the order.
    store.insert(invoiceLines, { ...copyOf(order, line), transId: draft.invId, qty: line.qtyOpen });
  }
  // The record was created before its lines, so the amount is worked out now and put over the one
  // it came with.
  return { ...draft, amt: updateAmount(call, draft) };
}

function updateTransItmQty(call: Call): string {
  const line = postedRow(call, invoiceLines);
  // An empty field is refused, but a typed 0 is a valid answer: it takes the line off the invoice.
  if (!call.text('transItm.qty').trim()) refuse('Please enter the quantity');
  const qty = quantity(call.field('transItm.qty', 'real'));
  const invoice = editableInvoice(call, line.transId);
  // A 0 skips the check, so a line can be emptied even when nothing is left of it. What an invoice
  // in force bills itself does not count against it: one for all 10 pieces can still be typed down
  // to 4.
  if (qty) findOrdered(billableLines(call, invoice), { ...line, qty });
  if (isDone(invoice)) {
    const { transItmId } = line;
    // The lines in force stay untouched until "Done". Typing the same line again replaces this
    // user's earlier quantity.
    call.store.upsert(typedQuantities, { ...typedInto(call, invoice), transItmId }, { qty });
  } else {
    editDocument(call, invoices, invoice.invId, (draft) => {
      call.store.update(invoiceLines, line.transItmId, { qty });
      updateAmount(call, draft);
    });
  }
  return 'Save successfully';
}

function doneInvWithDO(call: Call): string {
  const { store } = call;
  const invId = call.id(invoices);
  const { record } = writableDocument(call, invoices, invId);
  if (isDone(record)) {
    // An invoice that is submitted as it was needs no new approval, unless it was rejected.
    if (record.statAudit !== COMMON_UNACTIVE && !isChanged(call, record)) return 'Submitted';
    // Whether it may still be edited is asked only for a real change, so an unchanged invoice is
    // answered with "Submitted" even when it is already closed to changes.
    reopen(call, editableInvoice(call, invId));
  }
  submitDocument(call, invoices, invId, (draft) => {
    // An order can be changed until its first invoice is done, so the draft copies it once more.
    const { order } = orderOf(call, draft.transId);
    const billable = billableLines(call, draft);
    if (!billable.length) refuse('Nothing is left to invoice');
    const lines = linesOf(store, draft);
    if (!lines.length) refuse('Please enter the quantity');
    for (const line of lines) {
      // Refreshes product, price and tax from the order but leaves the quantity, which copyOf does
      // not carry. A line that now exceeds what is left is refused here.
      store.update(invoiceLines, line.transItmId, copyOf(order, findOrdered(billable, line)));
    }
    // Has to follow the loop above, because the refreshed prices decide the amount.
    if (updateAmount(call, draft) <= 0) refuse('The amount of an invoice can not be 0');

    // Fields that the form posts win over those copied from the order, and the draft fills in
    // whatever neither of them names.
    const head = { ...headOf(call, order), ...call.record(invoices) };
    checkHead(call, { ...draft, ...head });
    const termsName = store.get(terms, head.num1 ?? draft.num1)?.name ?? '';
    store.update(invoices, invId, { ...head, termsName, stat: COMMON_CREATE });
    savePostedMemo(call, { type: TypeParam.RMK_T_INV, owner: invId }, 'invRmk');
  });
  return 'Submitted';
}

/** Whether the form or a quantity that its user has typed differs from what is in force. */
function isChanged(call: Call, invoice: Invoice): boolean {
  const { store } = call;
  const { invId } = invoice;
  // A form without a memo leaves rmk1 undefined, which counts as unchanged; an emptied memo does
  // not.
  const { rmk1 } = call.record(rmks, 'invRmk');
  const memo = memoOf(store, { type: TypeParam.RMK_T_INV, owner: invId });
  return (
    Object.entries(call.record(invoices)).some(
      ([name, value]) => value !== invoice[name as keyof Invoice],
    ) ||
    (rmk1 ?? memo) !== memo ||
    store
      .find(typedQuantities, typedInto(call, invoice))
      .some(({ transItmId, qty }) => store.get(invoiceLines, transItmId)?.qty !== qty)
  );
}

/** Makes a draft of an invoice with the quantities that its user has typed, for as long as "Done" takes. */
function reopen(call: Call, invoice: Invoice): void {
  const { store } = call;
  setDocumentState(call, invoices, invoice.invId, DRAFT);
  for (const { transItmId, qty } of store.find(typedQuantities, typedInto(call, invoice))) {
    store.update(invoiceLines, transItmId, { qty });
  }
  // Once in the lines these quantities are spent. Those of other users stay for their own "Done".
  store.delete(typedQuantities, typedInto(call, invoice));
}

function typedInto({ user: userId }: Call, { invId }: Invoice) {
  return { userId, invId };
}

function checkHead({ store }: Call, invoice: Invoice): void {
  const { crtDate, dueDate } = invoice;
  checkNumber(store, invoice);
  if (!crtDate || !dueDate) refuse('Please select the date');
  if (dueDate < crtDate) refuse('The due date is before the invoice date');
}

function cancelInvWithDO(call: Call): string {
  editDocument(call, invoices, call.id(invoices), (draft) => {
    // Only a draft can be cancelled; one in force is taken back through deleteInvList.
    if (isDone(draft)) refuse('This can no longer be changed');
    call.store.update(invoices, draft.invId, { stat: COMMON_UNACTIVE });
  });
  return 'Cancelled';
}

/**
 * Prepares an invoice for its form, with a line of 0 for whatever else it could bill. One that is in
 * force stays so, and what the user has typed on an earlier visit is forgotten.
 */
function gotoEditInvWithDO(call: Call): string {
  const { store } = call;
  const invoice = editableInvoice(call, call.id(invoices));
  const { invId: transId } = invoice;
  store.delete(typedQuantities, typedInto(call, invoice));
  const { order } = orderOf(call, invoice.transId);
  const billable = billableLines(call, invoice);
  if (!isDone(invoice)) {
    editDocument(call, invoices, transId, (draft) => limitDraft(call, draft, billable));
  }
  // Reads the table itself, as linesOf leaves out lines of 0 and these would then be added a
  // second time at each visit.
  const present = store.find(invoiceLines, { transId });
  for (const line of billable) {
    if (present.some(({ prodTransItmId }) => prodTransItmId === line.prodTransItmId)) continue;
    store.insert(invoiceLines, { ...copyOf(order, line), transId, qty: 0 });
  }
  return 'Done';
}

function editableInvoice(call: Call, invId: number): Invoice {
  const { kind, record } = writableDocument(call, invoices, invId);
  return kind.isEditable(record) ? record : refuse('This can no longer be changed');
}

/** Takes off a draft what other invoices have billed since it was written. */
function limitDraft(call: Call, draft: Invoice, billable: OpenLine[]): void {
  for (const { transItmId, prodTransItmId, qty } of linesOf(call.store, draft)) {
    // With 10 in the draft and 4 billed elsewhere, 6 are open and the line drops to 6. An order
    // line with nothing left gives 0. A quantity is never raised.
    const qtyOpen = billable.find((line) => line.prodTransItmId === prodTransItmId)?.qtyOpen ?? 0;
    call.store.update(invoiceLines, transItmId, { qty: Math.min(qty, qtyOpen) });
  }
  updateAmount(call, draft);
}

function updateAmount(call: Call, draft: Invoice): number {
  const amt = amountOf(call, draft.transId, linesOf(call.store, draft));
  call.store.update(invoices, draft.invId, { amt });
  return amt;
}

/** The order line that a line bills. Refuses a line that takes more than is left of it. */
function findOrdered(billable: OpenLine[], line: InvoiceLine): OpenLine {
  // The product has to match as well, so a line is refused when its order line has since been
  // given another product.
  const ordered = billable.find(
    ({ prodTransItmId, prodId }) =>
      prodTransItmId === line.prodTransItmId && prodId === line.prodId,
  );
  if (ordered && line.qty <= ordered.qtyOpen) return ordered;
  return refuse('Only {{qty}} of {{name}} left', {
    qty: ordered?.qtyOpen ?? 0,
    name: line.prodName,
  });
}

function headOf(call: Call, order: Order): Partial<Invoice> {
  const { prodTransId: transId, custRef: transCustRef, frId, frName, toId, toName, curr } = order;
  // A rate that is missing or 0 becomes 1, which leaves amounts as they are.
  const toCurrRate = orderAsSeen(call, order).toCurrRate || 1;
  return { transId, transCustRef, frId, frName, toId, toName, curr, toCurrRate };
}

function copyOf({ amtType }: Order, line: OrderLine): Partial<InvoiceLine> {
  const { prodTransItmId, prodId, prodName, unit, tax, taxName } = line;
  // The price is stored without tax whichever way the order states it: 3.335 with 9% included
  // becomes 3.059633.
  return { prodTransItmId, prodId, prodName, unit, price: netPrice(line, amtType), tax, taxName };
}

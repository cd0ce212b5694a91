import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isIssued } from '@app/fms/entity/inv';
import { homeCountry } from '@server/areas/company/profile';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { getRow } from '@server/channel/rows';
import { deriveDocument, setDocumentState } from '@server/documents/changes';
import { copyMemo } from '@server/documents/memo';
import { Store } from '@server/store/store';
import { checkNumber, DONE, isDone, linesOf } from './invoices';
import { Invoice, invoiceLines, invoices } from './tables';

/*
 * A company in China has a tax invoice for each invoice. It is "Saved" until it has been approved
 * and given its official number, and "Done" from then on. It books nothing and is never paid.
 */

const { COMMON_CREATING, COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;
const { COMMON_FINISH, COMMON_DELETE } = StatusParam;
const { INV_CHINA_EDIT_REF, INV_CHINA_EXPENSE_EDIT_REF } = FuncParam;
const { INV_T_CHINA, RMK_T_INV } = TypeParam;

export const taxInvoiceActions: Area = requireRight(
  [INV_CHINA_EDIT_REF, INV_CHINA_EXPENSE_EDIT_REF],
  { updateChinaInvCustRef },
);

function updateChinaInvCustRef(call: Call): string {
  const invId = call.id(invoices);
  const stored =
    call.store.first(invoices, { invId, transType: INV_T_CHINA }) ?? notFound(invoices);
  checkRight(call, isIssued(stored) ? INV_CHINA_EDIT_REF : INV_CHINA_EXPENSE_EDIT_REF);
  if (!isDone(stored)) refuse('This can no longer be changed');
  if (stored.statAudit !== COMMON_ACTIVE) refuse('This has to be approved first');
  const custRef = call.text('inv.custRef').trim();
  checkNumber(call.store, { ...stored, custRef });
  setDocumentState(call, invoices, invId, { custRef, stat: COMMON_FINISH });
  return 'Save successfully';
}

/**
 * Follows an invoice into a new state. Its tax invoice outlasts a reopening, and is voided only if
 * the invoice is withdrawn or comes back with other figures.
 */
export function updateTaxInvoice(call: Call, invoice: Invoice): void {
  const { store } = call;
  if (invoice.stat === COMMON_CREATING || homeCountry(store) !== 'CN') return;
  const current = store.first(invoices, { parId: invoice.invId, stat: DONE });
  if (current) {
    if (isDone(invoice) && figuresOf(store, current) === figuresOf(store, invoice)) return;
    setDocumentState(call, invoices, current.invId, { stat: COMMON_UNACTIVE });
  }
  if (isDone(invoice)) deriveTaxInvoice(call, invoice);
}

export function afterTaxInvoiceChange(call: Call, taxInvoice: Invoice, before?: Invoice): void {
  const { invId, parId, stat, statAudit } = taxInvoice;
  // The status has to show it, since a company without approvals sees no approval status.
  if (statAudit === COMMON_UNACTIVE && stat === COMMON_CREATE) {
    setDocumentState(call, invoices, invId, { stat: COMMON_UNACTIVE });
  }
  // Its invoice may be paid by now, and then it can't be submitted again to get another.
  if (stat === COMMON_DELETE && before) updateTaxInvoice(call, getRow(call.store, invoices, parId));
}

function deriveTaxInvoice(call: Call, invoice: Invoice): void {
  const { store } = call;
  const { invId } = deriveDocument(call, invoices, {
    ...invoice,
    transType: INV_T_CHINA,
    parId: invoice.invId,
    stat: COMMON_CREATE,
  });
  for (const line of linesOf(store, invoice)) {
    store.insert(invoiceLines, { ...line, transId: invId });
  }
  copyMemo(store, RMK_T_INV, invoice.invId, invId);
}

/** What a tax invoice has to agree on with its invoice, as one text. */
function figuresOf(store: Store, invoice: Invoice): string {
  const { frId, toId, crtDate, curr, amt } = invoice;
  const lines = linesOf(store, invoice).map(({ prodId, qty, price }) => [prodId, qty, price]);
  return JSON.stringify([frId, toId, crtDate, curr, amt, lines]);
}

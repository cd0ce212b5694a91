/*
 * Defines the document kinds that invoices and tax invoices are handled as, one for sales and one
 * for purchases of each. Each kind is built from the `shared` settings, those of its family and a
 * small record for its side. `covers` sorts a row into its kind, first by whether it is a tax
 * invoice and then by whether the company issued it. After a change, ordinary invoices pass
 * through `afterChange`, which carries it on to the books, the order, the delivery and the tax
 * invoice.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { isInvEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { counterparty, isIssued } from '@app/fms/entity/inv';
import { setDeliveryInvoiced } from '@server/areas/deliveries/deliveries';
import { setInvoiced } from '@server/areas/orders/invoiced';
import { PAYABLES, RECEIVABLES } from '@server/areas/right-groups';
import { Call } from '@server/channel/call';
import { documentKind, DocumentKind } from '@server/documents/kind';
import { bookInvoice } from './booking';
import { billed, counts, DRAFT, isDone, isTaxInvoice } from './invoices';
import { invoicePaper } from './paper';
import { Invoice, invoices } from './tables';
import { afterTaxInvoiceChange, updateTaxInvoice } from './tax-invoices';

const shared = {
  table: invoices,
  isSubmitted: isDone,
  summary: (invoice) => ({
    ...counterparty(invoice),
    ref: invoice.custRef,
    custStat1: invoice.stat,
    curr: invoice.curr,
    mny1: invoice.amt,
  }),
  memo: Type.RMK_T_INV,
  album: Type.ALBUM_T_INV_ATTACHMENT,
} satisfies Partial<DocumentKind<Invoice>>;

// Invoices are also read by those who write or deliver their orders, and from the reports.
export const SALES_READERS = [
  ...RECEIVABLES,
  Func.INVEDIT,
  Func.SALE,
  Func.SALE_TO_REL,
  Func.RENTAL_SALES,
  Func.DOMGT,
  Func.OPERATEING_SALES_REPORT,
];
/**
 * `readableInvoices` also uses both lists of readers for the invoices of a single order, so a
 * right added here opens that list too.
 */
export const PURCHASE_READERS = [
  ...PAYABLES,
  Func.INVEDIT,
  Func.PURCHASE,
  Func.ORD_REL_PURCHASE,
  Func.DOPURCHASEMGT,
  Func.OPERATEING_PURCHASE_REPORT,
];

/**
 * Keys other than `isSale`, `title` and `step` reach `documentKind` unchanged through
 * `...differences`.
 */
const invoiceSides = [
  {
    isSale: true,
    title: 'Invoice',
    prefix: 'IN-',
    readers: SALES_READERS,
    step: Type.AUDITREL_T_SALES_INV,
    notice: Type.ACTIVITY_T_INV_SALES,
    bookmark: Type.FAVORITE_T_INV_SALES,
  },
  {
    isSale: false,
    title: 'Payment Voucher',
    prefix: 'VO-',
    readers: PURCHASE_READERS,
    step: Type.AUDITREL_T_PURCHASE_INV,
    notice: Type.ACTIVITY_T_INV_PURCHASE,
    bookmark: Type.FAVORITE_T_INV_PURCHASE,
  },
];

/**
 * `...differences` is spread last, so a key in the record of a side wins over the same key set
 * here or in `shared`.
 */
export const invoiceKinds = invoiceSides.map(({ isSale, title, step, ...differences }) =>
  documentKind<Invoice>({
    ...shared,
    covers: (invoice) => !isTaxInvoice(invoice) && isIssued(invoice) === isSale,
    writers: [Func.INVEDIT],
    isEditable: isInvEditable,
    draft: DRAFT,
    approval: {
      type: step,
      switch: Func.ORD_AUDIT,
      column: 'statAudit',
      nextRights: [Func.PAYEDIT],
    },
    papers: [
      { type: Type.REPORT_T_INV, compose: (call, { record }) => invoicePaper(call, record, title) },
    ],
    afterChange,
    ...differences,
  }),
);

/**
 * Each side has its own writers here, and no title, since both print as 'Tax Invoice'.
 */
const taxInvoiceSides = [
  {
    isSale: true,
    prefix: 'TI-',
    writers: [Func.INV_CHINA_EDIT],
    readers: [Func.INV_CHINA_MGT, Func.INV_CHINA_EDIT_REF],
    step: Type.AUDITREL_T_CHINA_SALES_INV,
    notice: Type.ACTIVITY_T_INV_CHINA_SALES,
    bookmark: Type.FAVORITE_T_INV_SALES,
  },
  {
    isSale: false,
    prefix: 'TP-',
    writers: [Func.INV_CHINA_EXPENSE_EDIT],
    readers: [Func.INV_CHINA_EXPENSE_MGT, Func.INV_CHINA_EXPENSE_EDIT_REF],
    step: Type.AUDITREL_T_CHINA_PURCHASE_INV,
    notice: Type.ACTIVITY_T_INV_CHINA_PURCHASE,
    bookmark: Type.FAVORITE_T_INV_PURCHASE,
  },
];

export const taxInvoiceKinds = taxInvoiceSides.map(({ isSale, step, ...differences }) =>
  documentKind<Invoice>({
    ...shared,
    covers: (invoice) => isTaxInvoice(invoice) && isIssued(invoice) === isSale,
    isEditable: () => false,
    // No switch turns this approval off, since only an approved tax invoice gets its number.
    approval: { type: step, column: 'statAudit' },
    // A bookmark opens a tax invoice on the screen of the invoices, which prints it as one of them.
    papers: [Type.REPORT_T_INVCHINA, Type.REPORT_T_INV].map((type) => ({
      type,
      compose: (call, { record }) => invoicePaper(call, record, 'Tax Invoice'),
    })),
    afterChange: afterTaxInvoiceChange,
    ...differences,
  }),
);

/**
 * Works from the rows in the store, so the changed invoice must be written before this runs.
 */
function afterChange(call: Call, invoice: Invoice, before?: Invoice): void {
  // A new invoice is a draft, on which nothing depends.
  if (!before) return;
  const { store } = call;
  const { transId, prodTransfId } = invoice;
  // Its figures change only while it is a draft, so its booking stays as long as it counts.
  if (counts(invoice) !== counts(before)) bookInvoice(store, invoice);
  // Leaving a done state matters as much as entering one, as the order must then lose what was
  // billed. A move between two done states, such as unpaid to partly paid, also comes here,
  // because `amtRcvd` is part of the totals.
  if (isDone(invoice) || isDone(before)) {
    // `billed` sums all done invoices of the order anew instead of adding a difference, so a
    // repeated call gives the same totals.
    setInvoiced(call, transId, billed(store, { transId }));
    if (prodTransfId) {
      setDeliveryInvoiced(store, prodTransfId, billed(store, { transId, prodTransfId }).qtyOf);
    }
  }
  // Skipped only if the invoice was done before and still is, so a mere payment state doesn't
  // touch the tax invoice.
  if (!isDone(invoice) || !isDone(before)) updateTaxInvoice(call, invoice);
}

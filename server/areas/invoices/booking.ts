/*
 * Writes an invoice to the ledger. `bookInvoice` hands `book` at most one entry, whose lines come
 * from `entryLines`: the whole amount as receivable or payable, and against it the net value per
 * account and the tax. Net values and tax are converted with the invoice's `toCurrRate`.
 */
import { cents } from '@app/core/entity/money';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isIssued } from '@app/fms/entity/inv';
import { invoiceTotals } from '@app/oms/entity/order-totals';
import { Account } from '@server/areas/ledger/account';
import { book, credit, debit, Line, roundParts } from '@server/areas/ledger/book';
import { orderLines } from '@server/areas/orders/tables';
import { costAccount, revenueAccount } from '@server/areas/products/accounts';
import { Store } from '@server/store/store';
import { counts, linesOf, bookValue } from './invoices';
import { Invoice, InvoiceLine } from './tables';

const { STMTLOG_T_INV } = TypeParam;
const { GOODS_NOT_BILLED } = Account;

export function bookInvoice(store: Store, invoice: Invoice): void {
  const { invId: id, custRef: ref, crtDate: day } = invoice;
  // An invoice that doesn't count is still passed to `book`, with an empty list in place of an
  // entry.
  const entries = counts(invoice) ? [{ day, lines: entryLines(store, invoice) }] : [];
  book(store, { type: STMTLOG_T_INV, id, ref }, entries);
}

/** The tax is the one that the invoice names. Its net lines share the rest of the amount. */
function entryLines(store: Store, invoice: Invoice): Line[] {
  const { amt, toCurrRate } = invoice;
  const amount = bookValue(invoice, 0);
  const isSale = isIssued(invoice);
  const lines = linesOf(store, invoice);
  const tax = cents(invoiceTotals(lines, amt).tax * toCurrRate);
  const net = new Map<Account, number>();
  for (const line of lines) {
    const account = isSale ? revenueAccount(store, line) : purchaseAccount(store, line);
    const value = line.price * line.qty * toCurrRate;
    // Goods are billed as they came in, each line in cents, so that nothing stays open on their account.
    const part = account === GOODS_NOT_BILLED ? cents(value) : value;
    net.set(account, (net.get(account) ?? 0) + part);
  }
  // Goods not billed are already in cents, so another account is named for the rounding; if there
  // is no other, `ROUNDING` is used.
  const rest = [...net.keys()].find((one) => one !== GOODS_NOT_BILLED) ?? Account.ROUNDING;
  const parts = [...roundParts(amount - tax, net, rest), [Account.TAX_PAYABLE, tax] as const];
  // A sale of 109 with 9 tax debits `RECEIVABLE` with 109 and credits 100 and 9; a purchase
  // mirrors this with `PAYABLE`.
  return isSale
    ? [debit(Account.RECEIVABLE, amount), ...parts.map((part) => credit(part[0], part[1]))]
    : [credit(Account.PAYABLE, amount), ...parts.map((part) => debit(part[0], part[1]))];
}

function purchaseAccount(store: Store, line: InvoiceLine): Account {
  // An order line that can't be found counts as not stocked, so its value goes to a cost account.
  const isStocked = store.get(orderLines, line.prodTransItmId)?.invt === SystemParam.RS_YES;
  return isStocked ? GOODS_NOT_BILLED : costAccount(store, line);
}

import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isIssued } from '@app/fms/entity/inv';
import { Account } from '@server/areas/ledger/account';
import { book, credit, debit, Line } from '@server/areas/ledger/book';
import { orderLines } from '@server/areas/orders/tables';
import { costAccount, revenueAccount } from '@server/areas/products/accounts';
import { Store } from '@server/store/store';
import { counts, linesOf, bookValue } from './invoices';
import { Invoice, InvoiceLine } from './tables';

const { STMTLOG_T_INV } = TypeParam;

export function bookInvoice(store: Store, invoice: Invoice): void {
  const { invId: id, custRef: ref, crtDate: day } = invoice;
  const entries = counts(invoice) ? [{ day, lines: entryLines(store, invoice) }] : [];
  book(store, { type: STMTLOG_T_INV, id, ref }, entries);
}

/** The tax is what the net lines leave of the amount. */
function entryLines(store: Store, invoice: Invoice): Line[] {
  const amount = bookValue(invoice, 0);
  const isSale = isIssued(invoice);
  const net = new Map<Account, number>();
  for (const line of linesOf(store, invoice)) {
    const account = isSale ? revenueAccount(store, line) : purchaseAccount(store, line);
    net.set(account, (net.get(account) ?? 0) + line.price * line.qty * invoice.toCurrRate);
  }
  const tax = [...net.values()].reduce((rest, value) => rest - value, amount);
  const parts = [...net, [Account.TAX_PAYABLE, tax] as const];
  return isSale
    ? [debit(Account.RECEIVABLE, amount), ...parts.map((part) => credit(part[0], part[1]))]
    : [credit(Account.PAYABLE, amount), ...parts.map((part) => debit(part[0], part[1]))];
}

function purchaseAccount(store: Store, line: InvoiceLine): Account {
  const isStocked = store.get(orderLines, line.prodTransItmId)?.invt === SystemParam.RS_YES;
  return isStocked ? Account.GOODS_NOT_BILLED : costAccount(store, line);
}

/*
 * Turns payments and bank transfers into balanced ledger entries. `bookPayment` lets `counts`
 * decide whether a payment is booked at all, then builds its lines from the invoices it settles or
 * from its pay item. `bookTransfer` does the same for an active transfer. Both hand their entries
 * to `book` under the document's type and id.
 */
import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isOutgoing } from '@app/fms/entity/mny-trans';
import { bookValue } from '@server/areas/invoices/invoices';
import { invoices } from '@server/areas/invoices/tables';
import { Account } from '@server/areas/ledger/account';
import { book, credit, debit, Line } from '@server/areas/ledger/book';
import { getRow } from '@server/channel/rows';
import { Store } from '@server/store/store';
import { moneyAccount } from './money-account';
import { payItemOf } from './other-sides';
import { counts, linesOf, sharesOf, totalOf } from './payments';
import { BankTransfer, Payment, PaymentLine } from './tables';

export function bookPayment(store: Store, payment: Payment): void {
  const { mnyTransId: id, custRef: ref, transDate: day } = payment;
  const linesFor = payment.transType === TypeParam.MNYTRANS_TT_PAYMENT ? invoiceLines : otherLines;
  // An empty list still goes to `book`, so that a payment that no longer counts loses its earlier
  // entry.
  const entries = counts(payment) ? [{ day, lines: linesFor(store, payment) }] : [];
  book(store, { type: TypeParam.STMTLOG_T_MNY, id, ref }, entries);
}

/** The money goes at the payment's rate, and each invoice at its own. */
function invoiceLines(store: Store, payment: Payment): Line[] {
  // If 130 is paid for invoices that stand in the books at 125, the difference of 5 is debited for
  // a payment and credited for a receipt. That line is what makes both sides equal.
  const money = cents(payment.mny * payment.toCurrRate);
  const settled = sumOf(linesOf(store, payment), (line) => valueOf(store, line));
  return isOutgoing(payment)
    ? [
        debit(Account.PAYABLE, settled),
        debit(Account.EXCHANGE_DIFFERENCES, money - settled),
        credit(moneyAccount(payment), money),
      ]
    : [
        debit(moneyAccount(payment), money),
        credit(Account.RECEIVABLE, settled),
        credit(Account.EXCHANGE_DIFFERENCES, money - settled),
      ];
}

/** The book value of the line's invoice after the older payments, less that after this one. */
function valueOf(store: Store, { mnyTransId, invId, mnyInv }: PaymentLine): number {
  const invoice = getRow(store, invoices, invId);
  const shares = sharesOf(store, invId).filter(counts);
  // The shares must run from oldest to newest. This payment must be among them, as -1 would make
  // `slice` take all but the last; `bookPayment` comes here only if the payment counts.
  const place = shares.findIndex((share) => share.mnyTransId === mnyTransId);
  const paid = totalOf(shares.slice(0, place));
  // Taking differences lets the parts add up exactly: payments of 30 and 70 on 100 book V(0) -
  // V(30) and V(30) - V(100), together V(0) - V(100), however each value is rounded.
  return bookValue(invoice, paid) - bookValue(invoice, paid + mnyInv);
}

/** An "other" expense or income goes to the account of its pay item. */
function otherLines(store: Store, record: Payment): Line[] {
  const { mny } = record;
  const named = payItemOf(store, record)?.stmtId;
  // `||` also sends an account id of 0 to the sundry account.
  return isOutgoing(record)
    ? [debit(named || Account.SUNDRY_EXPENSES, mny), credit(moneyAccount(record), mny)]
    : [debit(moneyAccount(record), mny), credit(named || Account.SUNDRY_INCOME, mny)];
}

export function bookTransfer(store: Store, transfer: BankTransfer): void {
  const { bankAccountLogId: id, custRef: ref, crtDate: day, frId, toId, stat } = transfer;
  const amount = transfer.mny * transfer.toCurrRate;
  // The receiving account is debited and the giving one credited with the same amount, such as 100
  // × 1.25 = 125.
  const entry = { day, lines: [debit(toId, amount), credit(frId, amount)] };
  const entries = stat === StatusParam.COMMON_ACTIVE ? [entry] : [];
  book(store, { type: TypeParam.STMTLOG_T_BANKTRANSFER, id, ref }, entries);
}

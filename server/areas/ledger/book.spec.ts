/*
 * Tests how a document's entries become lines of the ledger. `bookLines` books the same
 * certificate each time, one entry for each group of lines, and `booked` reads back the account's
 * code, the amount and the money mark. The cases share one store and one document, so each booking
 * replaces what the case before it left.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { Account } from './account';
import { book, credit, debit, findAccount, Line } from './book';
import { ledgerLines, stmts } from './tables';

const { BANK, SUNDRY_EXPENSES, WAGES, WAGES_PAYABLE, ROUNDING } = Account;

describe('book', () => {
  const [{ store }, other] = openDemo().users('mei', 'siti');
  const document = { type: TypeParam.STMTLOG_T_CERTIFICATE, id: 9001, ref: 'J-1' };
  const bookLines = (...entries: Line[][]) =>
    book(
      store,
      document,
      entries.map((lines) => ({ day: '2026-03-01', lines })),
    );
  const booked = () =>
    store
      .find(ledgerLines, { type: document.type, owner: document.id })
      .map(({ stmtId, amount, movesMoney }) => [
        store.get(stmts, stmtId)?.code,
        amount,
        movesMoney,
      ]);

  it('replaces what the document had booked, and marks the entries that move money', () => {
    bookLines([debit(SUNDRY_EXPENSES, 5), credit(BANK, 5)]);
    const chosen = findAccount(store, WAGES).stmtId;
    // An account may be given by id, as `chosen` is, or by code. The bank line of 0 is dropped
    // before the money mark is set, so the first entry stays at 0.
    bookLines(
      [debit(chosen, 80), credit(WAGES_PAYABLE, 80), credit(BANK, 0)],
      [debit(WAGES_PAYABLE, 30), credit(BANK, 30)],
    );
    expect(booked()).toEqual([
      [WAGES, 80, 0],
      [WAGES_PAYABLE, -80, 0],
      [WAGES_PAYABLE, 30, 1],
      [BANK, -30, 1],
    ]);
    bookLines();
    expect(booked()).toEqual([]);
  });

  it('rounds each line, and books what is left over', () => {
    const third = debit(WAGES, 10 / 3);
    bookLines([third, third, third, credit(WAGES_PAYABLE, 10)]);
    // Three times 3.33 is 9.99 against a credit of 10, so the missing cent is debited to the
    // rounding account.
    expect(booked().slice(2)).toEqual([
      [WAGES, 3.33, 0],
      [WAGES_PAYABLE, -10, 0],
      [ROUNDING, 0.01, 0],
    ]);
    checkBooks(store);
  });

  it("refuses an entry that doesn't balance, and another company's account", () => {
    expect(() => bookLines([debit(WAGES, 10), credit(BANK, 9.99)])).toThrow('not equal');
    // An id of the other company finds no account in this store.
    const theirs = findAccount(other.store, BANK).stmtId;
    expect(() => bookLines([debit(WAGES, 10), credit(theirs, 10)])).toThrow('select an account');
  });
});

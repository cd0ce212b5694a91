/*
 * Tests journals from draft to approval through the actions that clients call, and checks what
 * each step leaves in the ledger. `writeJournal` brings a journal up to "Done", `decide` approves
 * or rejects it, and `booked` reads the balance that this one journal gives an account. The cases
 * share one store with demo data, so they compare with earlier balances and numbers or look at
 * their own journal only. After each case `checkBooks` goes over the whole store.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { StmtLog } from '@app/fms/entity/stmt-log';
import { balanceOf, checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { Account } from './account';
import { credit, debit } from './book';
import { writeJournal } from './demo';
import { Journal, journalLines, journals, stmts } from './tables';

const [mei, arun] = openDemo().users('mei', 'arun');
const { store } = mei;
const { BANK, WAGES, INCOME_TAX, ROUNDING, SHARE_CAPITAL } = Account;
const DOLLAR_ACCOUNT = store.first(stmts, { curr: 'USD' })!.stmtId;

const wages = (amount: number) => [debit(WAGES, amount), credit(BANK, amount)];
const decide = (decision: 'approve' | 'reject', certificateIdList: number) =>
  mei.do(`mny/${decision}CertificateList`, { certificateIdList });
const booked = (owner: number, account: Account) =>
  balanceOf(store, account, { type: TypeParam.STMTLOG_T_CERTIFICATE, owner });
const changeLine = ({ stmtLogId }: StmtLog, changes: object) =>
  mei.do('mny/updateCertificateJournalEntry', { stmtLog: { stmtLogId, ...changes } });

afterEach(() => checkBooks(store));

it('books a journal while it is approved, and keeps it from being changed meanwhile', () => {
  const id = writeJournal(mei, {}, wages(1200));
  const [first, second] = store.find(journalLines, { owner: id });
  const remove = () => mei.do('mny/deleteCertificateListByStat', { certificateIdList: id });
  // The journal is done but not approved, so nothing is in the ledger yet.
  expect(booked(id, WAGES)).toBe(0);

  decide('approve', id);
  expect([booked(id, WAGES), booked(id, BANK)]).toEqual([1200, -1200]);
  // While it is approved, its lines, its head and its deletion are closed alike.
  for (const change of [
    () => changeLine(first, { mny: 1 }),
    () => mei.do('mny/createCertificateJournalEntry', { stmtLog: { owner: id } }),
    () => mei.do('mny/deleteCertificateJournalEntry', { stmtLog: { stmtLogId: first.stmtLogId } }),
    () => mei.do('mny/saveCertificate', { certificate: { certificateId: id, curr: 'USD' } }),
    remove,
  ]) {
    expect(change).toThrow('This can no longer be changed');
  }

  // Rejecting takes the entries out of the ledger and opens the journal to changes again.
  decide('reject', id);
  expect(booked(id, WAGES)).toBe(0);
  changeLine(first, { mny: 1250 });
  // The debit is now 1,250 and the credit still 1,200. Balance is checked at approval too, since
  // lines can change after "Done".
  expect(() => decide('approve', id)).toThrow('Debit and credit are not equal');
  changeLine(second, { mny: 1250 });
  decide('approve', id);
  expect(booked(id, WAGES)).toBe(1250);
});

it('books a foreign currency at the rate of the journal, to the cent', () => {
  const lines = [debit(WAGES, 0.35), debit(INCOME_TAX, 0.35), credit(DOLLAR_ACCOUNT, 0.7)];
  const id = writeJournal(mei, { curr: 'USD', toCurrRate: 1.33 }, lines);
  decide('approve', id);
  const accounts = [WAGES, INCOME_TAX, DOLLAR_ACCOUNT, ROUNDING];
  // 0.35 × 1.33 = 0.4655 becomes 0.47 twice, and 0.7 × 1.33 = 0.931 becomes 0.93. Debits exceed
  // credits by a cent, which is credited to the rounding account.
  expect(accounts.map((account) => booked(id, account))).toEqual([0.47, 0.47, -0.93, -0.01]);
});

it('clears what a change of rates has left on an emptied dollar account', () => {
  const { EXCHANGE_DIFFERENCES: difference } = Account;
  // The demo data may already have used this account, so the case measures only the change.
  const before = balanceOf(store, DOLLAR_ACCOUNT);
  const move = (head: object, lines: ReturnType<typeof wages>) =>
    decide('approve', writeJournal(mei, head, lines));
  const dollars = { curr: 'USD', toCurrRate: 1.35 };
  move(dollars, [debit(DOLLAR_ACCOUNT, 100), credit(SHARE_CAPITAL, 100)]);
  move({ ...dollars, toCurrRate: 1.33 }, [debit(WAGES, 100), credit(DOLLAR_ACCOUNT, 100)]);
  // 100 dollars came in at 135 and went out at 133: no dollars are left of them, but 2 in the home
  // currency are.
  expect(balanceOf(store, DOLLAR_ACCOUNT) - before).toBeCloseTo(2);
  // An empty head keeps the home currency, in which the 2 can be cleared without moving any
  // dollars.
  move({}, [debit(difference, 2), credit(DOLLAR_ACCOUNT, 2)]);
  expect(balanceOf(store, DOLLAR_ACCOUNT)).toBeCloseTo(before);
});

// Each row holds the expected message, the head and the lines. The refusal comes while the journal
// is written, before anyone approves it.
it.each([
  ['Please add an entry', {}, []],
  ['Debit and credit are not equal', {}, [debit(WAGES, 10), credit(BANK, 9.99)]],
  ['Please enter the amount', {}, wages(0.004)],
  [
    'This account takes only',
    { curr: 'CNY' },
    [debit(DOLLAR_ACCOUNT, 5), credit(SHARE_CAPITAL, 5)],
  ],
  ['Please enter the sequence number', { seq: ' ' }, wages(1)],
  ['Another journal has this sequence number', { seq: 'JV-000001' }, wages(1)],
  ['Please select the date', { crtDate: '' }, wages(1)],
  ['Please enter the exchange rate', { curr: 'USD', toCurrRate: 0 }, wages(1)],
  ['Something that you selected does not exist', { curr: 'XYZ', toCurrRate: 2 }, wages(1)],
])('refuses: %s', (message, head, lines) => {
  expect(() => writeJournal(mei, head, lines)).toThrow(message);
});

it('approves no draft, and drops the lines that were never filled in when it is done', () => {
  const { certificateId } = mei.do('mny/gotoCreateCertificateWithoutEntity', {}) as Journal;
  expect(() => decide('approve', certificateId)).toThrow('This can no longer be changed');

  const owner = writeJournal(mei, {}, wages(5));
  // A journal that is done but not approved still takes new lines. This one stays without an
  // account, so the second "Done" drops it and leaves the two of the wages.
  mei.do('mny/createCertificateJournalEntry', { stmtLog: { owner } });
  mei.do('mny/doneCertificate', { certificate: { certificateId: owner } });
  expect(store.count(journalLines, { owner })).toBe(2);
});

it('passes over a number that a user has taken', () => {
  const seqOf = (head: object) => store.get(journals, writeJournal(mei, head, wages(1)))!.seq;
  const last = Number(seqOf({}).slice(3));
  const after = (count: number) => `JV-${String(last + count).padStart(6, '0')}`;
  // This journal's draft draws number last + 1 before it is renamed to last + 2. The next draft
  // draws last + 2, finds it taken and goes on to last + 3.
  seqOf({ seq: after(2) });
  expect(seqOf({})).toBe(after(3));
});

it('shows journals only to those who keep the books', () => {
  // Only the memo action needs this input. The other two are refused for the missing right before
  // they look for theirs.
  const memo = { rmk: { type: TypeParam.RMK_T_CERT, owner: writeJournal(mei, {}, wages(1)) } };
  for (const action of [
    'mny/getCertificateList',
    'report/getJournalEntryById',
    'rmk/getRmkByAttr',
  ]) {
    expect(() => arun.do(action, memo)).toThrow('You do not have the right to do this');
  }
});

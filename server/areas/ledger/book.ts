import { cents, sumOf } from '@app/core/entity/money';
import { refuse } from '@server/channel/refusal';
import { Store } from '@server/store/store';
import { Account, AccountUse } from './account';
import { ledgerLines, stmts } from './tables';

/** What is booked. */
interface BookedDocument {
  /** A `STMTLOG_T_` code. No two tables share one, since it tells their ids apart. */
  type: number;
  id: number;
  /** The number that users see. */
  ref: string;
}

export interface Entry {
  day: string;
  lines: Line[];
}

export interface Line {
  account: Account;
  /** In the company's currency. A debit is positive, a credit negative. */
  amount: number;
}

export function debit(account: Account, amount: number): Line {
  return { account, amount };
}

export function credit(account: Account, amount: number): Line {
  return { account, amount: -amount };
}

/**
 * Replaces the document's lines in the ledger, which nothing else writes. A document that doesn't
 * count (a draft, a cancelled or a rejected one) is booked without entries.
 */
export function book(store: Store, { type, id, ref }: BookedDocument, entries: Entry[]): void {
  store.delete(ledgerLines, { type, owner: id });
  entries.forEach(({ day, lines }, entry) => {
    const booked = roundLines(lines).map(({ account, amount }) => ({
      ...findAccount(store, account),
      amount,
    }));
    const movesMoney = Number(booked.some(({ kind }) => kind === AccountUse.MONEY));
    const shared = { type, owner: id, ownerCustRef: ref, entry, day, movesMoney };
    for (const { stmtId, amount } of booked) {
      store.insert(ledgerLines, { ...shared, stmtId, amount });
    }
  });
}

/** Rounds the parts of an amount to cents. `rest` gets what that leaves of it. */
export function roundParts(
  amount: number,
  parts: Map<Account, number>,
  rest = [...parts.keys()][0],
): Map<Account, number> {
  const rounded = new Map([...parts].map(([account, part]) => [account, cents(part)]));
  const left = amount - sumOf([...rounded.values()], (part) => part);
  return rounded.set(rest, (rounded.get(rest) ?? 0) + left);
}

export function findAccount(store: Store, account: Account) {
  const criteria = typeof account === 'number' ? { stmtId: account } : { code: account };
  return store.first(stmts, criteria) ?? refuse('Please select an account');
}

/** The lines in cents, without those of 0, and a line for what the rounding leaves over. */
function roundLines(lines: Line[]): Line[] {
  if (balanceOf(lines) !== 0) refuse('Debit and credit are not equal');
  const rounded = lines.map(({ account, amount }) => debit(account, cents(amount)));
  return [...rounded, credit(Account.ROUNDING, balanceOf(rounded))].filter(({ amount }) => amount);
}

function balanceOf(lines: Line[]): number {
  return cents(sumOf(lines, ({ amount }) => amount));
}

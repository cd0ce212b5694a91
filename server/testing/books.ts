import { expect } from 'vitest';
import { cents } from '@app/core/entity/money';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
import { isIssued } from '@app/fms/entity/inv';
import { BALANCE_GROUPS, INCOME_GROUPS, incomeFigures, totalOf } from '@app/fms/entity/statement';
import { COUNTING, linesOf, bookValue } from '@server/areas/invoices/invoices';
import { Invoice, invoices } from '@server/areas/invoices/tables';
import { Account } from '@server/areas/ledger/account';
import { idsOf } from '@server/areas/ledger/balances';
import { findAccount } from '@server/areas/ledger/book';
import {
  balanceRows,
  cashFlowRows,
  DAILY_SERIES,
  dailyTotals,
  incomeRows,
} from '@server/areas/ledger/statements';
import { ledgerLines, stmts } from '@server/areas/ledger/tables';
import { homePrice } from '@server/areas/orders/orders';
import { orderLines, orders } from '@server/areas/orders/tables';
import { worthOf } from '@server/areas/stock/move';
import { batches } from '@server/areas/stock/tables';
import { dayAfter } from '@server/store/days';
import { Criteria, Except, Store } from '@server/store/store';
import { Row } from '@server/store/table';

/**
 * The accounts whose balance follows from other records, each with the balance that they give
 * (debit less credit). A domain that keeps such records adds its account here. Where the
 * account `rounds`, each of its lines may be off by half a cent.
 */
const EXPLAINED: { account: Account; expected(store: Store): number; rounds?: boolean }[] = [
  {
    account: Account.INVENTORY,
    expected: (store) => store.find(batches).reduce((sum, batch) => sum + worthOf(batch), 0),
  },
  {
    account: Account.GOODS_NOT_BILLED,
    expected: (store) => billedValue(store) - receivedValue(store),
    rounds: true,
  },
  { account: Account.RECEIVABLE, expected: (store) => openValue(store, isIssued) },
  { account: Account.PAYABLE, expected: (store) => -openValue(store, (inv) => !isIssued(inv)) },
];

/** What the invoices of one side stand at. */
function openValue(store: Store, isOfSide: (invoice: Invoice) => boolean): number {
  return store
    .find(invoices, COUNTING)
    .filter(isOfSide)
    .reduce((sum, invoice) => sum + bookValue(invoice, invoice.amtRcvd), 0);
}

/** The stocked goods that suppliers have billed, at their net prices. */
function billedValue(store: Store): number {
  const purchases = store.find(invoices, COUNTING).filter((invoice) => !isIssued(invoice));
  return purchases
    .flatMap((invoice) =>
      linesOf(store, invoice)
        .filter((line) => store.get(orderLines, line.prodTransItmId)?.invt === SystemParam.RS_YES)
        .map(({ price, qty }) => cents(price * qty * invoice.toCurrRate)),
    )
    .reduce((sum, value) => sum + value, 0);
}

/** The stocked goods that have come in on purchases, at their orders' net prices. */
function receivedValue(store: Store): number {
  const purchases = store.find(orders).filter(({ transType }) => isPurchaseTrans(transType));
  return purchases
    .flatMap((order) =>
      store
        .find(orderLines, { prodTransId: order.prodTransId, invt: SystemParam.RS_YES })
        .map((line) => line.deliyQty * homePrice(order, line)),
    )
    .reduce((sum, value) => sum + value, 0);
}

/** Checks what always holds of a company's stock and books. Every story that books ends with it. */
export function checkBooks(store: Store): void {
  // Reads all as it stood at one moment, also while a server is booking.
  store.transaction(() => checkAll(store));
}

function checkAll(store: Store): void {
  const entries = store.sums(ledgerLines, ['amount'], ['type', 'owner', 'entry']);
  const unbalanced = entries.filter(({ amount }) => cents(amount) !== 0);
  expect(unbalanced, 'entries that do not balance').toEqual([]);

  checkStatements(store);

  const overdrawn = store
    .find(batches)
    .filter(({ qtyLeft, qtyBooked }) => qtyBooked < 0 || qtyLeft < qtyBooked);
  expect(overdrawn, 'batches below zero, or picked beyond what is left').toEqual([]);

  // A journal may put anything on any account.
  const type = new Except(TypeParam.STMTLOG_T_CERTIFICATE);
  for (const { account, expected, rounds } of EXPLAINED) {
    const { stmtId } = findAccount(store, account);
    const rounded = rounds ? store.count(ledgerLines, { stmtId }) : 0;
    const difference = balanceOf(store, account, { type }) - expected(store);
    expect(Math.abs(difference), `account ${account}`).toBeLessThan(0.005 * (1 + rounded));
  }
}

/** Checks that the statements of the last weeks agree with each other and with the daily totals. */
function checkStatements(store: Store): void {
  const days = { frDate: dayAfter(today(), -45), toDate: today() };
  const ids = (catgyVal: number[]) => idsOf(store.find(stmts, { catgyVal }));
  const difference = (one: number, other: number) => Math.abs(cents(one - other));

  const { netProfit } = incomeFigures(incomeRows(store, ids(INCOME_GROUPS), days));
  const [revenue, cost, expenses, otherRevenue, otherExpenses] = [...DAILY_SERIES.keys()].map(
    (type) => totalOf(dailyTotals(store, type, days)),
  );
  const ofDays = revenue + otherRevenue - cost - expenses - otherExpenses;
  expect(difference(netProfit, ofDays), 'net profit less that of its days').toBe(0);

  const cash = cashFlowRows(store, days);
  const change = totalOf(cash.filter(({ val }) => val === TypeParam.STMT_V_NET_CHANGE_IN_CASH));
  const flows = totalOf(cash.filter(({ catgyVal }) => catgyVal));
  expect(difference(change, flows), 'change in money less the cash flows').toBe(0);

  const sheet = balanceRows(store, ids(BALANCE_GROUPS), days.toDate);
  const side = (kind: number) => totalOf(sheet.filter(({ accountKind }) => accountKind === kind));
  const [assets, claims] = [TypeParam.STMT_AK_DEBIT, TypeParam.STMT_AK_CREDIT].map(side);
  expect(difference(assets, claims), 'assets less liabilities and equity').toBe(0);
}

/** Debit less credit, of all lines or of those that match. */
export function balanceOf(
  store: Store,
  account: Account,
  criteria?: Criteria<Row<typeof ledgerLines>>,
): number {
  const { stmtId } = findAccount(store, account);
  const [{ amount }] = store.sums(ledgerLines, ['amount'], [], { ...criteria, stmtId });
  // Adding 0 turns -0 into 0, which `toBe` tells apart.
  return cents(amount) + 0;
}

/** Those of several accounts. */
export function balancesOf(
  store: Store,
  accounts: Account[],
  criteria?: Criteria<Row<typeof ledgerLines>>,
): number[] {
  return accounts.map((account) => balanceOf(store, account, criteria));
}

/** Answers a function that tells by how much these accounts have changed since now. */
export function watchBalances(store: Store, ...accounts: Account[]): () => number[] {
  const before = balancesOf(store, accounts);
  return () => balancesOf(store, accounts).map((balance, at) => cents(balance - before[at]) + 0);
}

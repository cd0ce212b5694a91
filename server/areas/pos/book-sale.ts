/*
 * Turns a paid counter order into one ledger entry and a call to `move` for each line. The loop
 * gathers net revenue by account while it hands the goods and their cost account to stock. Then
 * the money received is debited, and revenue and tax are credited.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { netPrice, reducedSale } from '@app/oms/entity/order-totals';
import { Account } from '@server/areas/ledger/account';
import { book, credit, debit, roundParts } from '@server/areas/ledger/book';
import { Order, orderLines } from '@server/areas/orders/tables';
import { moneyAccount } from '@server/areas/payments/money-account';
import { costAccount, revenueAccount } from '@server/areas/products/accounts';
import { move } from '@server/areas/stock/move';
import { Store } from '@server/store/store';

const { IL_T_SHIPING, PRODTRANSF_T_DO, STMTLOG_T_COUNTER_SALE } = TypeParam;

/**
 * Books a sale that has been paid on the spot, and takes its goods out of stock. Call it once.
 * Discount, vouchers and points lower its lines and its tax in proportion.
 */
export function bookPaidSale(store: Store, order: Order, day: string): void {
  const { prodTransId: id, custRef: ref, amtType, mnySale, payType } = order;
  const lines = store.find(orderLines, { prodTransId: id });
  const { share, tax } = reducedSale(order, lines);
  const revenue = new Map<Account, number>();
  for (const line of lines) {
    const { prodId, qty } = line;
    const account = revenueAccount(store, line);
    // Lines of the same account add up unrounded; rounding each one could put the entry off by a
    // cent.
    revenue.set(account, (revenue.get(account) ?? 0) + netPrice(line, amtType) * qty * share);
    const cost = costAccount(store, line);
    move(
      store,
      { type: IL_T_SHIPING, prodTransfType: PRODTRANSF_T_DO, ref, day },
      { prodId, qty, atCounter: true },
      cost,
    );
  }
  // The revenue parts are rounded to sum to `mnySale` less tax, so that the credits equal the
  // debit. Two lines of 8.455 become 8.45 and 8.46, together 16.91.
  const entry = [
    debit(moneyAccount({ stmtId: 0, payType }), mnySale),
    ...[...roundParts(mnySale - tax, revenue)].map(([account, net]) => credit(account, net)),
    credit(Account.TAX_PAYABLE, tax),
  ];
  book(store, { type: STMTLOG_T_COUNTER_SALE, id, ref }, [{ day, lines: entry }]);
}

import { TypeParam } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { ReadonlyStore } from '@server/store/store';
import { prods } from './tables';

/** Where the sales of a product are booked. */
export function revenueAccount(store: ReadonlyStore, { prodId }: { prodId: number }): Account {
  const prod = store.first(prods, { prodId });
  if (prod?.salesStmtId) return prod.salesStmtId;
  return prod?.prodType === TypeParam.PROD_T_SERVICE
    ? Account.SERVICE_INCOME
    : Account.SALES_OF_GOODS;
}

/** Where what a product costs is booked: when it leaves the stock or, if not stocked, is bought. */
export function costAccount(store: ReadonlyStore, { prodId }: { prodId: number }): Account {
  const prod = store.first(prods, { prodId });
  if (prod?.purchaseStmtId) return prod.purchaseStmtId;
  return prod?.prodType === TypeParam.PROD_T_SERVICE
    ? Account.COST_OF_SERVICES
    : Account.COST_OF_GOODS;
}

/*
 * Offers the chart of accounts to the screens that need it, each list behind the rights of its own
 * screens. The full chart is paged, journals get all active accounts, and the other lists are
 * narrowed to one purpose by category, kind or a shared set of criteria. Amounts are added to the
 * accounts only in the first two.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { BOOKKEEPING } from '@server/areas/right-groups';
import { Action, Area, long, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { hasRight } from '@server/channel/rights';
import { findPage, list } from '@server/channel/standard-actions';
import { Criteria } from '@server/store/store';
import { AccountUse } from './account';
import { withAmount } from './balances';
import {
  ASSET_COST_ACCOUNTS,
  CLAIM_ACCOUNTS,
  DEPRECIATION_ACCOUNTS,
  PAY_ITEM_ACCOUNTS,
} from './chosen-account';
import { stmts } from './tables';

/**
 * Has to stand above `accountActions`, which uses these values as soon as the module loads. The
 * functions below it may follow, as declarations are hoisted.
 */
const { STMT_CATGY_T_MAIN_REVENUE, STMT_CATGY_T_MAIN_COST_OF_SALES, STMT_CATGY_T_MAIN_EXPENSES } =
  TypeParam;
/**
 * Each of these rights opens only the lists for its own work: POS gets the money accounts, for
 * example, but not those for products.
 */
const { POS, PRODMGT, SYSTEM_CLAIM_SETTING, SYSTEM_PAYROLL_SETTING } = FuncParam;

/** The chart of accounts, whole and as forms offer it. */
export const accountActions: Area = {
  ...requireRight([FuncParam.INCOME_REPORT, FuncParam.BALANCE_SHEET_REPORT], {
    getChartOfAccountForCustListByAttrOrdering: long(getChartOfAccountForCustListByAttrOrdering),
  }),
  ...requireRight([FuncParam.CERTIFICATEMGT], {
    getChartOfAccountForCustDebit: long(journalAccounts),
    getChartOfAccountForCustCredit: long(journalAccounts),
  }),
  ...requireRight([FuncParam.ASSETMGT], {
    getChartOfAccountForCustAssetDepreciated: accountsFor(DEPRECIATION_ACCOUNTS),
    getChartOfAccountForCustAssetCost: accountsFor(ASSET_COST_ACCOUNTS),
  }),
  ...requireRight([...BOOKKEEPING, POS], {
    getChartOfAccountForCustPaymentList: accountsFor({ kind: AccountUse.MONEY }),
  }),
  ...requireRight([...BOOKKEEPING, PRODMGT], {
    getChartOfAccountForCustProdSales: accountsFor({ catgyVal: STMT_CATGY_T_MAIN_REVENUE }),
    getChartOfAccountForCustProdPurchase: accountsFor({
      catgyVal: [STMT_CATGY_T_MAIN_COST_OF_SALES, STMT_CATGY_T_MAIN_EXPENSES],
    }),
    getChartOfAccountForCustProdInvt: accountsFor({ kind: AccountUse.INVENTORY }),
  }),
  ...requireRight([...BOOKKEEPING, SYSTEM_PAYROLL_SETTING], {
    getChartOfAccountForCustPayItmList: accountsFor(PAY_ITEM_ACCOUNTS),
  }),
  ...requireRight([...BOOKKEEPING, SYSTEM_CLAIM_SETTING], {
    getChartOfAccountForCustClaimList: accountsFor(CLAIM_ACCOUNTS),
  }),
};

/** The balances are only for who may read the balance sheet. */
function getChartOfAccountForCustListByAttrOrdering(call: Call) {
  const accounts = findPage(call, stmts);
  // The right to the income report is enough to call this action, so the balance sheet right is
  // checked again here. Without it the same accounts are answered, with no amounts added.
  const mayRead = hasRight(call, FuncParam.BALANCE_SHEET_REPORT);
  return { Stmt: mayRead ? accounts.map((account) => withAmount(call.store, account)) : accounts };
}

/** A journal may debit or credit any active account. */
function journalAccounts({ store }: Call) {
  // Debit and credit share this function, so both sides of a journal offer the same accounts in
  // the same order.
  const accounts = store.find(stmts, { stat: StatusParam.COMMON_ACTIVE }, { ordering: 'ord' });
  return { Stmt: accounts.map((account) => withAmount(store, account)) };
}

/** The active accounts for a purpose. Ignores `parId`, for which clients post -1 ("all levels"). */
function accountsFor(purpose: Criteria<Stmt>): Action {
  // An undefined `parId` takes the place of the posted one. The purpose is spread last, so a
  // `stat` or `parId` in it would win over the two defaults.
  return list(stmts, { parId: undefined, stat: StatusParam.COMMON_ACTIVE, ...purpose });
}

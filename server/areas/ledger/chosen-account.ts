import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { homeCurr } from '@server/areas/company/profile';
import { refuse } from '@server/channel/refusal';
import { checkSelected } from '@server/channel/rows';
import { Criteria, Store } from '@server/store/store';
import { Account, AccountUse } from './account';
import { findAccount } from './book';
import { stmts } from './tables';

export const PAY_ITEM_ACCOUNTS: Criteria<Stmt> = {
  catgyVal: [
    TypeParam.STMT_CATGY_T_MAIN_EXPENSES,
    TypeParam.STMT_CATGY_T_NON_MAIN_REVENUE,
    TypeParam.STMT_CATGY_T_NON_MAIN_EXPENSES,
  ],
};

export const CLAIM_ACCOUNTS: Criteria<Stmt> = { catgyVal: TypeParam.STMT_CATGY_T_MAIN_EXPENSES };

export const DEPRECIATION_ACCOUNTS: Criteria<Stmt> = { kind: AccountUse.DEPRECIATION };

export const ASSET_COST_ACCOUNTS: Criteria<Stmt> = {
  catgyVal: TypeParam.STMT_CATGY_T_MAIN_EXPENSES,
};

/** Refuses an id that is neither 0 nor one of the active accounts that a form offers. */
export function checkChosenAccount(store: Store, stmtId: number, offered: Criteria<Stmt>): void {
  checkSelected(store, stmts, [stmtId], { ...offered, stat: StatusParam.COMMON_ACTIVE });
}

/** Refuses an account that holds no money, and a foreign one in another currency than `curr`. */
export function checkMoneyAccount(store: Store, account: Account, curr: string): void {
  const { kind, stat, curr: kept } = findAccount(store, account);
  if (kind !== AccountUse.MONEY || stat !== StatusParam.COMMON_ACTIVE) {
    refuse('Please select an account');
  }
  if (kept !== curr && kept !== homeCurr(store)) {
    refuse('This account takes only {{curr}}', { curr: kept });
  }
}

import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { refuse } from '@server/channel/refusal';
import { Criteria, Store } from '@server/store/store';
import { AccountUse } from './account-use';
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
  if (stmtId && !store.count(stmts, { ...offered, stmtId, stat: StatusParam.COMMON_ACTIVE })) {
    refuse('Something that you selected does not exist');
  }
}

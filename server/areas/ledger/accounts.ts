import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { BOOKKEEPING } from '@server/areas/right-groups';
import { Action, Area, requireRight } from '@server/channel/action';
import { list } from '@server/channel/standard-actions';
import { Criteria } from '@server/store/store';
import { AccountUse } from './account-use';
import { stmts } from './tables';

const {
  STMT_CATGY_T_MAIN_REVENUE,
  STMT_CATGY_T_MAIN_COST_OF_SALES,
  STMT_CATGY_T_MAIN_EXPENSES,
  STMT_CATGY_T_NON_MAIN_REVENUE,
  STMT_CATGY_T_NON_MAIN_EXPENSES,
} = TypeParam;
const { FUNDMGT, PAYROLLMGT, POS, PRODMGT, SYSTEM_CLAIM_SETTING, SYSTEM_PAYROLL_SETTING } =
  FuncParam;

/** The chart of accounts, whole and as forms offer it. */
export const accountActions: Area = {
  ...requireRight(BOOKKEEPING, {
    getChartOfAccountForCustListByAttrOrdering: list(stmts),
    getChartOfAccountForCustDebit: accountsFor({}),
    getChartOfAccountForCustCredit: accountsFor({}),
    getChartOfAccountForCustAssetDepreciated: accountsFor({ kind: AccountUse.DEPRECIATION }),
    getChartOfAccountForCustAssetCost: accountsFor({ catgyVal: STMT_CATGY_T_MAIN_EXPENSES }),
  }),
  ...requireRight([...BOOKKEEPING, POS, PAYROLLMGT, FUNDMGT], {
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
    getChartOfAccountForCustPayItmList: accountsFor({
      catgyVal: [
        STMT_CATGY_T_MAIN_EXPENSES,
        STMT_CATGY_T_NON_MAIN_REVENUE,
        STMT_CATGY_T_NON_MAIN_EXPENSES,
      ],
    }),
  }),
  ...requireRight([...BOOKKEEPING, SYSTEM_CLAIM_SETTING], {
    getChartOfAccountForCustClaimList: accountsFor({ catgyVal: STMT_CATGY_T_MAIN_EXPENSES }),
  }),
};

/** The active accounts for a purpose. Ignores `parId`, for which clients post -1 ("all levels"). */
function accountsFor(purpose: Criteria<Stmt>): Action {
  return list(stmts, { parId: undefined, stat: StatusParam.COMMON_ACTIVE, ...purpose });
}

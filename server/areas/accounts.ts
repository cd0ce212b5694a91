/*
 * Answers the requests for accounts out of the one table of stmts. One action lists them without
 * criteria of its own, while the others are made by the same helper, which narrows the list to a
 * kind or to categories. The actions are built once when the module loads and hold nothing but
 * their criteria.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { Action, Area, list } from '../channel/area';
import { Criteria } from '../store/store';
import { stmts } from '../store/tables/fms';
import { AccountUse } from './chart';

const {
  STMT_CATGY_T_MAIN_REVENUE,
  STMT_CATGY_T_MAIN_COST_OF_SALES,
  STMT_CATGY_T_MAIN_EXPENSES,
  STMT_CATGY_T_NON_MAIN_REVENUE,
  STMT_CATGY_T_NON_MAIN_EXPENSES,
} = TypeParam;

/** The chart of accounts, whole and as forms offer it. */
export const accounts: Area = {
  getChartOfAccountForCustListByAttrOrdering: list(stmts),
  getChartOfAccountForCustPaymentList: offer({ kind: AccountUse.MONEY }),
  getChartOfAccountForCustProdSales: offer({ catgyVal: STMT_CATGY_T_MAIN_REVENUE }),
  getChartOfAccountForCustProdPurchase: offer({
    catgyVal: [STMT_CATGY_T_MAIN_COST_OF_SALES, STMT_CATGY_T_MAIN_EXPENSES],
  }),
  getChartOfAccountForCustProdInvt: offer({ kind: AccountUse.INVENTORY }),
  getChartOfAccountForCustDebit: offer({}),
  getChartOfAccountForCustCredit: offer({}),
  getChartOfAccountForCustAssetDepreciated: offer({ kind: AccountUse.DEPRECIATION }),
  getChartOfAccountForCustAssetCost: offer({ catgyVal: STMT_CATGY_T_MAIN_EXPENSES }),
  getChartOfAccountForCustPayItmList: offer({
    catgyVal: [
      STMT_CATGY_T_MAIN_EXPENSES,
      STMT_CATGY_T_NON_MAIN_REVENUE,
      STMT_CATGY_T_NON_MAIN_EXPENSES,
    ],
  }),
  getChartOfAccountForCustClaimList: offer({ catgyVal: STMT_CATGY_T_MAIN_EXPENSES }),
};

/** The active accounts of a purpose. Clients ask for all levels with a -1 that no account bears. */
function offer(purpose: Criteria<Stmt>): Action {
  // The purpose is spread last, so one that named a parent or a status would replace the values
  // before it; none above does. The empty purpose of debit and credit leaves just those two.
  return list(stmts, { parId: undefined, stat: StatusParam.COMMON_ACTIVE, ...purpose });
}

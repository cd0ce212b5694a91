import { TypeParam } from '@app/core/entity/type-param';
import { Area, list } from '../channel/area';
import { payItms } from '../store/tables/erp';

/** What other expenses and incomes are for. What is kept back from a pay is money gained. */
const INCOMES = [TypeParam.PAYITM_T_DEDUCTION, TypeParam.PAYITM_T_INCOME];
const EXPENSES = [
  0, // named, but given no category
  TypeParam.PAYITM_T_ADDITION,
  TypeParam.PAYITM_T_REIMBURSEMENT,
  TypeParam.PAYITM_T_ALLOWANCE,
  TypeParam.PAYITM_T_EXPENSE,
];

export const payItems: Area = {
  getExpensePayItmList: list(payItms, { catgyType: EXPENSES }),
  getIncomePayItmList: list(payItms, { catgyType: INCOMES }),
};

import { TypeParam } from '@app/core/entity/type-param';
import { Area, signedIn } from '@server/channel/action';
import { list } from '@server/channel/standard-actions';
import { payItms } from './tables';

/** The pay item categories that count as income. A salary deduction is income to the company. */
const INCOMES = [TypeParam.PAYITM_T_DEDUCTION, TypeParam.PAYITM_T_INCOME];
const EXPENSES = [
  0, // named, but given no category
  TypeParam.PAYITM_T_ADDITION,
  TypeParam.PAYITM_T_REIMBURSEMENT,
  TypeParam.PAYITM_T_ALLOWANCE,
  TypeParam.PAYITM_T_EXPENSE,
];

export const payItemActions: Area = signedIn({
  getExpensePayItmList: list(payItms, { catgyType: EXPENSES }),
  getIncomePayItmList: list(payItms, { catgyType: INCOMES }),
});

import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { NewCompany } from '@server/areas/company/create-company';
import { StarterName } from '@server/areas/company/editions';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { payItms } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

/** What a company pays its staff, and what else it spends and earns. */
const PAY_ITEMS: [catgyType: number, account: Account, ...name: StarterName][] = [
  [TypeParam.PAYITM_T_ADDITION, Account.WAGES, 'Overtime', '加班费'],
  [TypeParam.PAYITM_T_ADDITION, Account.WAGES, 'Bonus', '奖金'],
  [TypeParam.PAYITM_T_REIMBURSEMENT, Account.SUNDRY_EXPENSES, 'Expense claims', '费用报销'],
  [TypeParam.PAYITM_T_DEDUCTION, Account.WAGES, 'Salary deduction', '工资扣款'],
  [TypeParam.PAYITM_T_ALLOWANCE, Account.WAGES, 'Transport allowance', '交通补贴'],
  [TypeParam.PAYITM_T_ALLOWANCE, Account.WAGES, 'Meal allowance', '餐费补贴'],
  [TypeParam.PAYITM_T_EXPENSE, Account.RENT, 'Rent', '房租'],
  [TypeParam.PAYITM_T_EXPENSE, Account.UTILITIES, 'Utilities', '水电费'],
  [TypeParam.PAYITM_T_EXPENSE, Account.TELEPHONE, 'Telephone and internet', '通讯费'],
  [TypeParam.PAYITM_T_EXPENSE, Account.OFFICE_SUPPLIES, 'Office supplies', '办公用品'],
  [TypeParam.PAYITM_T_EXPENSE, Account.BANK_CHARGES, 'Bank charges', '银行手续费'],
  [TypeParam.PAYITM_T_EXPENSE, Account.SUNDRY_EXPENSES, 'Other expenses', '其他费用'],
  [TypeParam.PAYITM_T_INCOME, Account.INTEREST_RECEIVED, 'Interest', '利息'],
  [TypeParam.PAYITM_T_INCOME, Account.SUNDRY_INCOME, 'Commission', '佣金'],
  [TypeParam.PAYITM_T_INCOME, Account.SUNDRY_INCOME, 'Other income', '其他收入'],
];

export function starter({ store, localName }: NewCompany): void {
  for (const [catgyType, account, ...name] of PAY_ITEMS) {
    const { stmtId } = findAccount(store, account);
    store.insert(payItms, { name: localName(...name), catgyType, stmtId, stat });
  }
}

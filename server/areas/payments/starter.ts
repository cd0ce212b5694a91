import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { NewCompany } from '@server/areas/company/create-company';
import { StarterName } from '@server/areas/company/editions';
import { payItms } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

/** What a company pays its staff, and what else it spends and earns. */
const PAY_ITEMS: [catgyType: number, ...name: StarterName][] = [
  [TypeParam.PAYITM_T_ADDITION, 'Overtime', '加班费'],
  [TypeParam.PAYITM_T_ADDITION, 'Bonus', '奖金'],
  [TypeParam.PAYITM_T_REIMBURSEMENT, 'Expense claims', '费用报销'],
  [TypeParam.PAYITM_T_DEDUCTION, 'Salary deduction', '工资扣款'],
  [TypeParam.PAYITM_T_ALLOWANCE, 'Transport allowance', '交通补贴'],
  [TypeParam.PAYITM_T_ALLOWANCE, 'Meal allowance', '餐费补贴'],
  [TypeParam.PAYITM_T_EXPENSE, 'Rent', '房租'],
  [TypeParam.PAYITM_T_EXPENSE, 'Utilities', '水电费'],
  [TypeParam.PAYITM_T_EXPENSE, 'Telephone and internet', '通讯费'],
  [TypeParam.PAYITM_T_EXPENSE, 'Office supplies', '办公用品'],
  [TypeParam.PAYITM_T_EXPENSE, 'Bank charges', '银行手续费'],
  [TypeParam.PAYITM_T_EXPENSE, 'Others', '其他'],
  [TypeParam.PAYITM_T_INCOME, 'Interest', '利息'],
  [TypeParam.PAYITM_T_INCOME, 'Commission', '佣金'],
  [TypeParam.PAYITM_T_INCOME, 'Others', '其他'],
];

export function starter({ store, localName }: NewCompany): void {
  for (const [catgyType, ...name] of PAY_ITEMS) {
    store.insert(payItms, { name: localName(...name), catgyType, stat });
  }
}

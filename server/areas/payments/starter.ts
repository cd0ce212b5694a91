import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { NewCompany } from '@server/areas/company/create-company';
import { payItms } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

/** What a company pays its staff, and what else it spends and earns. */
const PAY_ITEMS: [catgyType: number, names: string[]][] = [
  [TypeParam.PAYITM_T_ADDITION, ['Overtime', 'Bonus']],
  [TypeParam.PAYITM_T_REIMBURSEMENT, ['Expense claims']],
  [TypeParam.PAYITM_T_DEDUCTION, ['Salary deduction']],
  [TypeParam.PAYITM_T_ALLOWANCE, ['Transport allowance', 'Meal allowance']],
  [
    TypeParam.PAYITM_T_EXPENSE,
    ['Rent', 'Utilities', 'Telephone and internet', 'Office supplies', 'Bank charges', 'Others'],
  ],
  [TypeParam.PAYITM_T_INCOME, ['Interest', 'Commission', 'Others']],
];

export function starter({ store, localName }: NewCompany): void {
  for (const [catgyType, names] of PAY_ITEMS) {
    for (const name of names) store.insert(payItms, { name: localName(name), catgyType, stat });
  }
}

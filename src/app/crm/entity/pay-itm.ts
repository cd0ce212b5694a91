import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';
import { TypeParam } from '@app/core/entity/type-param';

/** The categories of what a salary is made of. The others are for other expenses and incomes. */
export const SALARY_CATEGORIES: number[] = [
  TypeParam.PAYITM_T_ADDITION,
  TypeParam.PAYITM_T_REIMBURSEMENT,
  TypeParam.PAYITM_T_DEDUCTION,
  TypeParam.PAYITM_T_ALLOWANCE,
];

/** A pay item: a kind of pay, expense or income that the company has set up. */
export class PayItm extends BaseEntity {
  payItmId?: number;
  name?: string;
  /** One of the `PAYITM_T_` codes. */
  catgyType?: number;
  /** The wage class for the statutory fund: one of the `WAGE_T_` codes. */
  fundType?: number;
  iraCodeId?: number;
  /** The account to which it is booked. */
  stmtId?: number;
  /** The name of that account, which forms may not offer. */
  stmtName?: string;
  descri = '';
  stat?: number;

  static readonly schema = schema<PayItm>('PayItm', {
    payItmId: 'int',
    catgyType: 'int',
    fundType: 'int',
    iraCodeId: 'int',
    stmtId: 'int',
    stat: 'int',
  });
}

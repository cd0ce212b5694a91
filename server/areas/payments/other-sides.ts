import { FuncParam as Func } from '@app/core/entity/func-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { ReadonlyStore } from '@server/store/store';
import { Row } from '@server/store/table';
import { linesOf } from './payments';
import { payItms, Payment } from './tables';

/** What tells an "other" expense from an "other" income. */
export interface OtherSide {
  transType: number;
  right: number;
  /** The party that is the company itself. */
  companyId: 'frId' | 'toId';
  /** The categories of the pay items that it may name. */
  categories: number[];
}

export const EXPENSE: OtherSide = {
  transType: Type.MNYTRANS_TT_OTHER_EXPENSE,
  right: Func.EXPENSEMGT,
  companyId: 'frId',
  categories: [
    Type.PAYITM_T_ADDITION,
    Type.PAYITM_T_REIMBURSEMENT,
    Type.PAYITM_T_ALLOWANCE,
    Type.PAYITM_T_EXPENSE,
  ],
};

export const INCOME: OtherSide = {
  transType: Type.MNYTRANS_TT_OTHER_INCOME,
  right: Func.INCOMEMGT,
  companyId: 'toId',
  // A salary deduction is income to the company.
  categories: [Type.PAYITM_T_DEDUCTION, Type.PAYITM_T_INCOME],
};

/** The pay item of an "other" expense or income. A draft may have none yet. */
export function payItemOf(store: ReadonlyStore, record: Payment): Row<typeof payItms> | undefined {
  const line = linesOf(store, record).at(0);
  return line && store.get(payItms, line.invId);
}

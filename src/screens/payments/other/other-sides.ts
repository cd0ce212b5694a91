import { TypeParam } from '@app/core/entity/type-param';
import { MessageText } from '@app/erp/entity/message-text';
import { isOutgoing, MnyTrans } from '@app/fms/entity/mny-trans';

const EXPENSE = {
  title: MessageText.l_other_expense,
  partnerName: 'toName',
  audit: TypeParam.AUDITREL_T_OTHER_EXPENSE,
} as const;

const INCOME = {
  title: MessageText.l_other_income,
  partnerName: 'frName',
  audit: TypeParam.AUDITREL_T_OTHER_INCOME,
} as const;

/** The title, the customer and the approval follow the payer. Until it is known, an expense's. */
export function sideOf(record?: MnyTrans) {
  return !record || isOutgoing(record) ? EXPENSE : INCOME;
}

/** The pay items and the actions follow the record's type, whoever pays. */
export function isExpense({ transType }: MnyTrans): boolean {
  return transType === TypeParam.MNYTRANS_TT_OTHER_EXPENSE;
}

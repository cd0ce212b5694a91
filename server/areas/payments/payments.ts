import { oneOf } from '@app/core/entity/code';
import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isCleared } from '@server/store/codes';
import { Except, ReadonlyStore } from '@server/store/store';
import { Payment, PaymentLine, paymentLines, payments } from './tables';

const { MNY_CREATE, MNY_FINISH, COMMON_CREATE } = StatusParam;

const isSubmittedState = oneOf(MNY_CREATE, MNY_FINISH);

/** A submitted payment is `MNY_FINISH` while it counts, and else `MNY_CREATE`. */
export function isSubmitted({ stat }: Payment): boolean {
  return isSubmittedState(stat);
}

/** Submitted, and approved where that is needed. */
export function counts(payment: Payment): boolean {
  return isSubmitted(payment) && isCleared(payment);
}

/** Submitted, and neither approved nor rejected yet. */
export function isPending(payment: Payment): boolean {
  return isSubmitted(payment) && payment.statAudit === COMMON_CREATE;
}

export function linesOf(store: ReadonlyStore, { mnyTransId }: Payment): PaymentLine[] {
  return store.find(paymentLines, { mnyTransId });
}

/** A payment, and how much of it goes to one invoice. */
type Share = Payment & Pick<PaymentLine, 'mnyInv'>;

/** The payments of an invoice in whatever state, the oldest first. */
export function sharesOf(store: ReadonlyStore, invId: number): Share[] {
  // On the line of an "other" income or expense, `invId` names a pay item.
  const lines = store.find(paymentLines, {
    invId,
    type: new Except(TypeParam.MNYTRANSDET_T_PAYITM),
  });
  const amounts = new Map(lines.map(({ mnyTransId, mnyInv }) => [mnyTransId, mnyInv]));
  return store
    .find(payments, { mnyTransId: [...amounts.keys()] }, { ordering: 'transDate' })
    .map((payment) => ({ ...payment, mnyInv: amounts.get(payment.mnyTransId) ?? 0 }));
}

export function totalOf(parts: Pick<PaymentLine, 'mnyInv'>[]): number {
  return cents(sumOf(parts, ({ mnyInv }) => mnyInv));
}

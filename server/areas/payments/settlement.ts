import { StatusParam } from '@app/core/entity/status-param';
import { setPaid } from '@server/areas/invoices/paid';
import { Call } from '@server/channel/call';
import { bookPayment } from './booking';
import { counts, isPending, linesOf, sharesOf, totalOf } from './payments';
import { Payment, payments } from './tables';

/** Brings a payment's status, its invoices and the books up to date after a change. */
export function settle(call: Call, payment: Payment, before?: Payment): void {
  // The invoices of a payment that neither counted nor waited may be gone by now.
  if (!before || ![payment, before].some((one) => counts(one) || isPending(one))) return;
  const { store } = call;
  store.update(payments, payment.mnyTransId, statusOf(payment));

  // What a payment takes off an invoice depends on the older ones, so all are booked anew.
  const affected = new Map([[payment.mnyTransId, payment]]);
  for (const { invId } of linesOf(store, payment)) {
    const shares = sharesOf(store, invId);
    const counting = shares.filter(counts);
    setPaid(call, invId, { paid: totalOf(counting), pending: totalOf(shares.filter(isPending)) });
    for (const share of counting) affected.set(share.mnyTransId, share);
  }
  for (const one of affected.values()) bookPayment(store, one);
}

/** The same for an "other" expense or income, which has no invoices, and its budget in `mnyUse`. */
export function settleOther({ store }: Call, record: Payment): void {
  if (counts(record)) store.update(payments, record.mnyTransId, { stat: StatusParam.MNY_FINISH });
  bookPayment(store, record);
}

function statusOf(payment: Payment): Pick<Payment, 'stat' | 'mnyUse'> {
  if (counts(payment)) return { stat: StatusParam.MNY_FINISH, mnyUse: payment.mny };
  return { stat: payment.stat, mnyUse: 0 };
}

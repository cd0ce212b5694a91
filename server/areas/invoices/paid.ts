import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { getRow } from '@server/channel/rows';
import { setDocumentState } from '@server/documents/changes';
import { counts } from './invoices';
import { invoices } from './tables';

const { COMMON_CREATE, COMMON_SELECTION, COMMON_ACTIVE, COMMON_FINISH } = StatusParam;

/** The sums of an invoice's payments, in its currency. */
interface PaymentSums {
  /** Of those that count. */
  paid: number;
  /** Of those that wait for their approval. */
  pending: number;
}

/**
 * The only way in which payments change an invoice, and through it its order. Refuses an invoice
 * that doesn't count, and more than its amount.
 */
export function setPaid(call: Call, invId: number, sums: PaymentSums): void {
  const invoice = getRow(call.store, invoices, invId);
  if (!counts(invoice)) refuse('This invoice can not be paid');
  if (cents(sums.paid + sums.pending) > invoice.amt) refuse('This is more than is left to pay');
  const amtRcvd = cents(sums.paid);
  const stat = sums.pending ? COMMON_SELECTION : stateOf(invoice.amt, amtRcvd);
  setDocumentState(call, invoices, invId, { amtRcvd, stat });
}

/** The state of an invoice that counts, and of which so much is paid. */
export function stateOf(amt: number, paid: number): number {
  if (!paid) return COMMON_CREATE;
  return paid < amt ? COMMON_ACTIVE : COMMON_FINISH;
}

/*
 * Lets signed-in users approve or reject a step in a payment's audit; "other" payments share the
 * table and the handlers.
 */
import { Area, signedIn } from '@server/channel/action';
import { decideStep } from '@server/documents/approval';
import { payments } from './tables';

export const approvalActions: Area = signedIn({
  approvePaymentAudit: decideStep(payments, 'approve'),
  rejectPaymentAudit: decideStep(payments, 'reject'),
  approveOtherPaymentAudit: decideStep(payments, 'approve'),
  rejectOtherPaymentAudit: decideStep(payments, 'reject'),
});

/*
 * Binds the shared approval step to the orders table, for approving and for rejecting.
 */
import { Area, signedIn } from '@server/channel/action';
import { decideStep } from '@server/documents/approval';
import { orders } from './tables';

export const approvalActions: Area = signedIn({
  approveProdTransAudit: decideStep(orders, 'approve'),
  rejectProdTransAudit: decideStep(orders, 'reject'),
});

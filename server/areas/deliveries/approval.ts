/*
 * Lets signed-in users approve or reject deliveries by binding the shared decision step to their
 * table.
 */
import { Area, signedIn } from '@server/channel/action';
import { decideStep } from '@server/documents/approval';
import { deliveries } from './tables';

export const approvalActions: Area = signedIn({
  approveProdTransfAudit: decideStep(deliveries, 'approve'),
  rejectProdTransfAudit: decideStep(deliveries, 'reject'),
});

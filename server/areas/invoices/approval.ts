/*
 * Lets signed-in users approve or reject an invoice's approval step; plain and China actions work
 * alike on the same table.
 */
import { Area, signedIn } from '@server/channel/action';
import { decideStep } from '@server/documents/approval';
import { invoices } from './tables';

export const approvalActions: Area = signedIn({
  approveInvAudit: decideStep(invoices, 'approve'),
  rejectInvAudit: decideStep(invoices, 'reject'),
  approveInvChinaAudit: decideStep(invoices, 'approve'),
  rejectInvChinaAudit: decideStep(invoices, 'reject'),
});

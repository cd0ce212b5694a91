/*
 * Binds approving and rejecting to the tables of quotations and contracts; decideStep does the
 * work, and callers must be signed in.
 */
import { Area, signedIn } from '@server/channel/action';
import { decideStep } from '@server/documents/approval';
import { contracts, rentalQuotas } from './tables';

export const approvalActions: Area = signedIn({
  approveRentalQuotaAudit: decideStep(rentalQuotas, 'approve'),
  rejectRentalQuotaAudit: decideStep(rentalQuotas, 'reject'),
  approveRentalContractAudit: decideStep(contracts, 'approve'),
  rejectRentalContractAudit: decideStep(contracts, 'reject'),
});

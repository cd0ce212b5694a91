import { schema } from '@app/core/entity/schema';
import { today } from '@app/core/entity/today';
import { AGREEMENT_TYPES, RentalAgreement } from './rental-agreement';

/** An offer to rent machines to a customer. */
export class RentalQuota extends RentalAgreement {
  rentalQuotaId?: number;
  quotaDate = today();
  /** The last day on which the offer holds. */
  expireDate?: string;

  static readonly schema = schema<RentalQuota>('RentalQuota', {
    rentalQuotaId: 'int',
    ...AGREEMENT_TYPES,
  });
}

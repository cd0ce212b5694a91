import { schema } from '@app/core/entity/schema';
import { AGREEMENT_TYPES, RentalAgreement } from './rental-agreement';

/** The terms on which a customer rents machines. It is made from an approved quotation. */
export class RentalContract extends RentalAgreement {
  rentalContractId?: number;
  /** The quotation that it was made from. */
  rentalQuotaId?: number;
  contractDate?: string;
  /** The first and the last day of the rental. */
  startDate?: string;
  endDate?: string;

  static readonly schema = schema<RentalContract>('RentalContract', {
    rentalContractId: 'int',
    rentalQuotaId: 'int',
    ...AGREEMENT_TYPES,
  });
}

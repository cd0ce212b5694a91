import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A customer's request to have a rented device looked after. */
export class RentalServiceEnquiry extends BaseEntity {
  title = '';
  descri = '';
  toId?: number;
  rentalContractCustRef?: string;
  rentalServiceCustRef?: string;
  stat?: number;

  static readonly schema = schema<RentalServiceEnquiry>('RentalServiceEnquiry', {
    toId: 'int',
    stat: 'int',
  });
}

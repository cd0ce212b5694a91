import { BaseEntity } from '@app/core/entity/base-entity';

/** A customer's request to have a rented device looked after. */
export class RentalServiceEnquiry extends BaseEntity {
  title = '';
  descri = '';
  toId?: number;
  rentalContractCustRef?: string;
  rentalServiceCustRef?: string;
  stat?: number;
}

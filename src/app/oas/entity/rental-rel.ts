import { schema } from '@app/core/entity/schema';

/** Links a rental quotation or contract to its operator. */
export class RentalRel {
  rentalRelId?: number;
  /** The id of the quotation or contract; the `RENTALREL_T_` code in `type` says which. */
  rentalId?: number;
  type?: number;
  /** The operator's user id. */
  relId?: number;

  static readonly schema = schema<RentalRel>('RentalRel', {
    rentalRelId: 'int',
    rentalId: 'int',
    type: 'int',
    relId: 'int',
  });
}

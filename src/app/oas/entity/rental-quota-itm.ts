/*
 * Adds the ids of the line and its quotation to the shared machine line.
 */
import { schema } from '@app/core/entity/schema';
import { MACHINE_LINE_TYPES, MachineLine } from './machine-line';

export class RentalQuotaItm extends MachineLine {
  rentalQuotaItmId?: number;
  rentalQuotaId?: number;
  /**
   * Starts as an empty string, whereas the base class leaves it undefined.
   */
  override prodName = '';

  static readonly schema = schema<RentalQuotaItm>('RentalQuotaItm', {
    rentalQuotaItmId: 'int',
    rentalQuotaId: 'int',
    ...MACHINE_LINE_TYPES,
  });
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A rented device that is installed at a customer's. */
export class RentalContractInstallItm extends BaseEntity {
  rentalContractInstallItmId?: number;

  static readonly schema = schema<RentalContractInstallItm>('RentalContractInstallItm', {
    rentalContractInstallItmId: 'int',
  });
}

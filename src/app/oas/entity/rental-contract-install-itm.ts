import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A rented device that is installed at a customer's. */
export class RentalContractInstallItm extends BaseEntity {
  rentalContractInstallItmId?: number;
  rentalContractId?: number;
  /** The product of the contract that is installed. */
  rentalContractItmId?: number;
  prodId?: number;
  prodName?: string;
  prodBrand?: string;
  prodModel?: string;
  prodRef?: string;
  prodCode?: string;
  prodSerialNum?: string;
  qtyProd?: number;
  /** How many are delivered. */
  qtyDly?: number;
  rmk?: string;
  /** The customer's company. */
  toId?: number;

  // Lists add the site contact, the contract and the day of the last meter reading.
  contactName?: string;
  contactAddrVal?: string;
  toName?: string;
  rentalContractCustRef?: string;
  rentalContractStartDate?: string;
  rentalContractEndDate?: string;
  rentalContractStat?: number;
  lastReadDate?: string;

  static readonly schema = schema<RentalContractInstallItm>('RentalContractInstallItm', {
    rentalContractInstallItmId: 'int',
    rentalContractId: 'int',
    rentalContractItmId: 'int',
    prodId: 'int',
    qtyProd: 'real',
    qtyDly: 'real',
    toId: 'int',
    rentalContractStat: 'int',
  });
}

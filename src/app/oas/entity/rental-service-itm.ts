import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A line of a service order: the serviced device with its meter readings, or a part that was used. */
export class RentalServiceItm extends BaseEntity {
  rentalServiceItmId?: number;
  rentalServiceId?: number;
  /** `RENTALSERVICEITM_T_DEVICE` for the device. */
  type?: number;
  prodId?: number;
  prodName = '';
  prodRef = '';
  prodModel = '';
  /** The device's QR code. */
  prodCode = '';
  prodSerialNum?: string;
  prodBrand = '';
  qtyProd?: number;
  qtyBlack?: number;
  qtyColor?: number;
  qtyA3Black?: number;
  qtyA3Color?: number;
  /** Of one unit, including tax. */
  price?: number;
  mny?: number;
  curr?: string;
  rmk = '';

  static readonly schema = schema<RentalServiceItm>('RentalServiceItm', {
    rentalServiceItmId: 'int',
    rentalServiceId: 'int',
    type: 'int',
    prodId: 'int',
    qtyProd: 'real',
    qtyBlack: 'int',
    qtyColor: 'int',
    qtyA3Black: 'int',
    qtyA3Color: 'int',
    price: 'real',
    mny: 'real',
  });
}

/** The fields that describe the device, with their labels. */
export const DEVICE_FIELDS = [
  { field: 'prodBrand', label: 'Brand' },
  { field: 'prodName', label: 'Product' },
  { field: 'prodModel', label: 'Model' },
  { field: 'prodSerialNum', label: 'Serial Number' },
  { field: 'prodCode', label: 'QR Code' },
] as const;

/** The device's page counters, with their labels. */
export const METERS = [
  { field: 'qtyBlack', label: 'A4 B/W' },
  { field: 'qtyColor', label: 'A4 Color' },
  { field: 'qtyA3Black', label: 'A3 B/W' },
  { field: 'qtyA3Color', label: 'A3 Color' },
] as const;

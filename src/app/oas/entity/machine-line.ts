import { BaseEntity } from '@app/core/entity/base-entity';
import { FieldTypes } from '@app/core/entity/schema';

/** One model of machine on a rental quotation or contract. Rent and pages are for each machine. */
export class MachineLine extends BaseEntity {
  prodId?: number;
  prodName?: string;
  qtyProd?: number;
  mnyRent?: number;
  curr?: string;
  /** The A4 pages that the rent includes. */
  qtyBlack?: number;
  qtyColor?: number;
  /** The price of each further A4 page. */
  mnyOverBlack?: number;
  mnyOverColor?: number;
  taxId?: number;
  rmk = '';
}

export const MACHINE_LINE_TYPES: FieldTypes<MachineLine> = {
  prodId: 'int',
  qtyProd: 'real',
  mnyRent: 'real',
  qtyBlack: 'real',
  qtyColor: 'real',
  mnyOverBlack: 'real',
  mnyOverColor: 'real',
  taxId: 'int',
};

/** The fields that follow the machine's name in every form of a line. */
export const RATE_FIELDS = [
  'qtyProd',
  'mnyRent',
  'curr',
  'qtyBlack',
  'qtyColor',
  'mnyOverBlack',
  'mnyOverColor',
  'taxId',
  'rmk',
] satisfies (keyof MachineLine)[];

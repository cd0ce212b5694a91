import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** One line of an order. */
export class ProdTransItm extends BaseEntity {
  /** The unit price after the discount. */
  price = 0;
  /** The list price. */
  price1 = 0;
  qty = 0;
  /** Invoiced so far. */
  invQty = 0;
  /** Delivered so far. */
  deliyQty = 0;
  taxId = 0;

  prodTransItmId?: number;
  prodTransId?: number;
  transType?: number;
  prodId?: number;
  prodAttrId?: number;
  prodType?: number;
  /** `RS_YES` if the product was stocked when the line was written. */
  invt?: number;
  prodName?: string;
  prodFullName?: string;
  batchRef?: string;
  /** The day on which the batch expires. */
  date1?: string;
  /** How many rented machines came back. */
  backQty?: number;
  unit?: string;
  curr?: string;
  /** The tax per unit. */
  tax?: number;
  taxName?: string;
  stat?: number;

  static readonly schema = schema<ProdTransItm>('ProdTransItm', {
    price: 'real',
    price1: 'real',
    qty: 'real',
    invQty: 'real',
    deliyQty: 'real',
    backQty: 'real',
    taxId: 'int',
    prodTransItmId: 'int',
    prodTransId: 'int',
    transType: 'int',
    prodId: 'int',
    prodAttrId: 'int',
    prodType: 'int',
    invt: 'int',
    tax: 'real',
    stat: 'int',
  });
}

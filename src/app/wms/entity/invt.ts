import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A stock record: how much of one product a company, or one of its warehouses, holds. */
export class Invt extends BaseEntity {
  prodName = '';

  invtId?: number;
  /** The company's id, or the warehouse's. */
  owner?: number;
  ownerName?: string;
  /** The related company whose stock it is. */
  entId?: number;
  entName?: string;
  prodId?: number;
  prodBrandName?: string;
  prodModel?: string;
  qty?: number;
  unit?: string;
  /** An `INVT_T_` code. */
  type?: number;
  stat?: number;

  static readonly schema = schema<Invt>('Invt', {
    invtId: 'int',
    owner: 'int',
    entId: 'int',
    prodId: 'int',
    qty: 'real',
    type: 'int',
    stat: 'int',
  });
}

import { schema } from '@app/core/entity/schema';
import { Prod } from './prod';

/** A part from which another product is built, with the fields of the part. */
export class ProdRel extends Prod {
  prodRelId?: number;
  /** The `prodId` of the part. */
  frProdId?: number;
  /** The `prodId` of the product that is built. */
  toProdId?: number;
  relType?: number;
  relStat?: number;
  /** The quantity of the part per built unit, as lists give it. It is saved as `num1`. */
  relNum1?: number;
  rmk?: string;

  static override readonly schema = schema<ProdRel>('ProdRel', {
    ...Prod.schema.types,
    num1: 'real',
    prodRelId: 'int',
    frProdId: 'int',
    toProdId: 'int',
    relType: 'int',
    relStat: 'int',
    relNum1: 'real',
  });
}

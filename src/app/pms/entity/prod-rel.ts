import { schema } from '@app/core/entity/schema';
import { Prod } from './prod';

/** A part from which another product is built, with the fields of the part. */
export class ProdRel extends Prod {
  prodRelId?: number;
  /** The part. */
  frProdId?: number;
  /** What is built. */
  toProdId?: number;
  relType?: number;
  relStat?: number;
  /** How many go into one. A part that is saved carries the number in `num1`. */
  relNum1?: number;
  rmk?: string;

  static override readonly schema = schema<ProdRel>('ProdRel', {
    ...Prod.schema.types,
    prodRelId: 'int',
    frProdId: 'int',
    toProdId: 'int',
    relType: 'int',
    relStat: 'int',
    relNum1: 'real',
  });
}

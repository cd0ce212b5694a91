import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

export class ProdCatgy extends BaseEntity {
  name = '';
  descri = '';
  levl = 0;
  /** The parent category's id; 0 for a top-level category. */
  parId = 0;
  prodCatgyId?: number;
  ord?: number;
  type?: number;
  owner?: number;
  stat?: number;
  /** The company that created the category. It can be edited only if this equals `entId`. */
  frId?: number;
  entId?: number;

  static readonly schema = schema<ProdCatgy>('ProdCatgy', {
    levl: 'int',
    parId: 'int',
    prodCatgyId: 'int',
    ord: 'int',
    type: 'int',
    owner: 'int',
    stat: 'int',
    frId: 'int',
    entId: 'int',
  });
}

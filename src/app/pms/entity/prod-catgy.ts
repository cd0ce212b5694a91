import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

export class ProdCatgy extends BaseEntity {
  name = '';
  descri = '';
  levl = 0;
  /** 0 for a category that stands under no other. */
  parId = 0;
  prodCatgyId?: number;
  ord?: number;
  type?: number;
  owner?: number;
  stat?: number;
  /** The company that made the category. Only where it is `entId` can it be changed. */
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

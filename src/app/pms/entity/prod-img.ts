import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A picture in a product's album. */
export class ProdImg extends BaseEntity {
  title = '';
  imgUrl = '';
  data = '';
  prodImgId?: number;
  prodId?: number;
  ord?: number;
  descri?: string;
  stat?: number;
  thurUrl?: string;
  thurUrl2?: string;

  static readonly schema = schema<ProdImg>('ProdImg', {
    imgUrl: 'raw',
    prodImgId: 'int',
    prodId: 'int',
    ord: 'int',
    stat: 'int',
    thurUrl: 'raw',
    thurUrl2: 'raw',
  });
}

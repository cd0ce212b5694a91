import { BaseEntity } from '@app/core/entity/base-entity';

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
}

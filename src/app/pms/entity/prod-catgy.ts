import { BaseEntity } from '@app/core/entity/base-entity';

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
}

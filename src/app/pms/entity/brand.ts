import { BaseEntity } from '@app/core/entity/base-entity';

export class Brand extends BaseEntity {
  catgyId = 0;
  brandCatgyId = 0;
  name = '';
  brandId?: number;
  stat?: number;
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

export class Brand extends BaseEntity {
  catgyId = 0;
  brandCatgyId = 0;
  name = '';
  brandId?: number;
  stat?: number;

  static readonly schema = schema<Brand>('Brand', {
    catgyId: 'int',
    brandCatgyId: 'int',
    brandId: 'int',
    stat: 'int',
  });
}

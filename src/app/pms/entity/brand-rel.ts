import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** The brand of a product. */
export class BrandRel extends BaseEntity {
  brandId = 0;
  brandName = '';
  relName = '';
  brandRelId?: number;
  /** The product's `prodId`, where `type` says that it is a product. */
  relId?: number;
  type?: number;

  static readonly schema = schema<BrandRel>('BrandRel', {
    brandId: 'int',
    brandRelId: 'int',
    relId: 'int',
    type: 'int',
  });
}

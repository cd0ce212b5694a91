import { BaseEntity } from '@app/core/entity/base-entity';

/** The brand of a product. */
export class BrandRel extends BaseEntity {
  brandId = 0;
  brandName = '';
  relName = '';
  brandRelId?: number;
  /** The product's `prodId`, where `type` says that it is a product. */
  relId?: number;
  type?: number;
}

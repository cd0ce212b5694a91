import { schema } from '@app/core/entity/schema';

/** A link from a product to a record (`extendId`) that extends it. */
export class ProdExtend {
  prodExtendId?: number;
  prodId?: number;
  prodAttrId?: number;
  extendId?: number;
  extendType?: number;

  static readonly schema = schema<ProdExtend>('ProdExtend', {
    prodExtendId: 'int',
    prodId: 'int',
    prodAttrId: 'int',
    extendId: 'int',
    extendType: 'int',
  });
}

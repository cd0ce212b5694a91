import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** An entry of the company's pool of product IDs. */
export class ProdCodePool extends BaseEntity {
  prodName = '';
  prodCode = '';
  ownerName = '';
  prodCodePoolId?: number;
  prodCodeId?: number;
  owner?: number;
  stat?: number;
  crtDate?: string;

  static readonly schema = schema<ProdCodePool>('ProdCodePool', {
    prodCodePoolId: 'int',
    prodCodeId: 'int',
    owner: 'int',
    stat: 'int',
  });
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A table of a restaurant. */
export class Resource extends BaseEntity {
  resourceId?: number;
  name?: string;
  type?: number;
  /** The position in the list. */
  num2?: number;
  text1 = '';
  /** `COMMON_SELECTION` while guests sit at it. */
  stat?: number;
  owner?: number;
  selected = false;

  static readonly schema = schema<Resource>('Resource', {
    resourceId: 'int',
    type: 'int',
    num2: 'int',
    stat: 'int',
    owner: 'int',
  });
}

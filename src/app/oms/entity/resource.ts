import { BaseEntity } from '@app/core/entity/base-entity';

/** A table of a restaurant. */
export class Resource extends BaseEntity {
  resourceId?: number;
  name?: string;
  type?: number;
  /** Where it stands in the list. */
  num2?: number;
  text1 = '';
  /** `COMMON_SELECTION` while guests sit at it. */
  stat?: number;
  owner?: number;
  selected = false;
}

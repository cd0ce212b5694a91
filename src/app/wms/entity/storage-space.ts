import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A shelf, a bin or the like in an area of a warehouse. */
export class StorageSpace extends BaseEntity {
  storageSpaceId?: number;
  storageAreaId?: number;
  /** The warehouse's id. */
  owner?: number;
  ref?: string;
  custRef?: string;
  name?: string;
  type?: number;
  rmk?: string;
  stat?: number;

  static readonly schema = schema<StorageSpace>('StorageSpace', {
    storageSpaceId: 'int',
    storageAreaId: 'int',
    owner: 'int',
    type: 'int',
    stat: 'int',
  });
}

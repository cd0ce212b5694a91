/*
 * Describes an area of a warehouse and nests its storage spaces in it, so that one record can
 * carry both.
 */
import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';
import { StorageSpace } from './storage-space';

/** An area of a warehouse, which holds storage spaces. */
export class StorageArea extends BaseEntity {
  storageSpaceList: StorageSpace[] = [];
  storageAreaId?: number;
  /** The warehouse's id. */
  owner?: number;
  ref?: string;
  custRef?: string;
  name?: string;
  type?: number;
  parId?: number;
  levl?: number;
  ord?: number;
  descri?: string;
  stat?: number;

  /**
   * The brackets mark a list of entities; the fields that hold text have no entry.
   */
  static readonly schema = schema<StorageArea>('StorageArea', {
    storageSpaceList: [StorageSpace],
    storageAreaId: 'int',
    owner: 'int',
    type: 'int',
    parId: 'int',
    levl: 'int',
    ord: 'int',
    stat: 'int',
  });
}

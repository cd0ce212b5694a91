import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** The pictures of one document. */
export class Album extends BaseEntity {
  albumId?: number;
  /** The document's id. */
  owner?: number;
  /** The document's kind: one of the `ALBUM_T_` codes. */
  type?: number;

  static readonly schema = schema<Album>('Album', { albumId: 'int', owner: 'int', type: 'int' });
}

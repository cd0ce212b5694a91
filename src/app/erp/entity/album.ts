import { BaseEntity } from '@app/core/entity/base-entity';

/** The pictures of one document. */
export class Album extends BaseEntity {
  albumId?: number;
  /** The document. */
  owner?: number;
  /** The document's kind: one of the `ALBUM_T_` codes. */
  type?: number;
}

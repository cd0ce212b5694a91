import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A user's bookmark of a document. */
export class Favorite extends BaseEntity {
  /** The document's reference. */
  title = '';

  favoriteId?: number;
  owner?: number;
  /** The document. */
  customer?: number;
  /** The kind of document: a `FAVORITE_T_` code. */
  type?: number;
  /** The document's status, and its second one. */
  custStat1?: number;
  custStat2?: number;
  crtDate?: string;

  static readonly schema = schema<Favorite>('Favorite', {
    favoriteId: 'int',
    owner: 'int',
    customer: 'int',
    type: 'int',
    custStat1: 'int',
    custStat2: 'int',
  });
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A project, to which staff members book their time. */
export class Prj extends BaseEntity {
  prjId = 0;
  /** The parent project's id; 0 for a top-level project. */
  parId = 0;
  levl = 0;
  catgyId = 0;
  name = '';
  sDescri?: string;
  stat?: number;

  static readonly schema = schema<Prj>('Prj', {
    prjId: 'int',
    parId: 'int',
    levl: 'int',
    catgyId: 'int',
    stat: 'int',
  });
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A piece of the company's work, to which the staff ascribes its time. */
export class Prj extends BaseEntity {
  prjId = 0;
  /** 0 for a project that stands under no other. */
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

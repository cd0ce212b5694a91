import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A company: one that uses the system, or a customer or supplier of one. */
export class Ent extends BaseEntity {
  entId = 0;
  entCode = '';
  name = '';
  email = '';
  mobile = '';
  tel = '';
  crtDate = '';
  date1 = '';
  webSiteInfo = '';
  fullName?: string;
  userCode?: string;
  text3?: string;
  parId?: number;
  /** In a query: the company under which the listed ones stand. */
  owner?: number;
  stat?: number;

  static readonly schema = schema<Ent>('Ent', {
    entId: 'int',
    parId: 'int',
    owner: 'int',
    stat: 'int',
  });
}

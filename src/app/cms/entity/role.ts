/*
 * Describes a company's role, and declares its number fields in a schema; `name` is not among
 * them.
 */
import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

export class Role extends BaseEntity {
  roleId?: number;
  entId?: number;
  type?: number;
  name = '';
  purview?: number;
  stat?: number;

  static readonly schema = schema<Role>('Role', {
    roleId: 'int',
    entId: 'int',
    type: 'int',
    purview: 'int',
    stat: 'int',
  });
}

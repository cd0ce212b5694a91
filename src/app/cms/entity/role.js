/*
 * Holds a company's role as plain fields, with only the name preset.
 */
import { BaseEntity } from '@app/core/entity/base-entity';
export class Role extends BaseEntity {
  roleId;
  entId;
  type;
  name = '';
  purview;
  stat;
}

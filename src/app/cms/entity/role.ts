import { BaseEntity } from '@app/core/entity/base-entity';

export class Role extends BaseEntity {
  roleId?: number;
  entId?: number;
  type?: number;
  name = '';
  purview?: number;
  stat?: number;
}

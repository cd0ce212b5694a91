import { BaseEntity } from '@app/core/entity/base-entity';

/** A project category or a department. */
export class CatgyData extends BaseEntity {
  catgyId?: number;
  owner?: number;
  type?: number;
  name = '';
  /** The category or department above this one. */
  num1?: number;
  descri = '';
  catgyType?: number;
  ord?: number;
  stat?: number;
}

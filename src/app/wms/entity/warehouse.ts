import { BaseEntity } from '@app/core/entity/base-entity';

export class Warehouse extends BaseEntity {
  warehouseId?: number;
  /** The company that runs it. */
  owner?: number;
  name?: string;
  type?: number;
  descri?: string;
  text1?: string;
  stat?: number;
}

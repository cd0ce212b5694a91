/*
 * Describes a warehouse of a company, with a schema that names its number fields; the text fields
 * have no entry there.
 */
import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

export class Warehouse extends BaseEntity {
  warehouseId?: number;
  /** The company's id. */
  owner?: number;
  name?: string;
  type?: number;
  descri?: string;
  text1?: string;
  stat?: number;

  static readonly schema = schema<Warehouse>('Warehouse', {
    warehouseId: 'int',
    owner: 'int',
    type: 'int',
    stat: 'int',
  });
}

/*
 * Describes a province by id and name, declaring only the id in its schema.
 */
import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

export class Province extends BaseEntity {
  provinceId?: number;
  name = '';

  static readonly schema = schema<Province>('Province', { provinceId: 'int' });
}

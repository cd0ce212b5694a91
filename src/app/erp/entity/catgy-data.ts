import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A project category or a department. */
export class CatgyData extends BaseEntity {
  catgyId?: number;
  owner?: number;
  type?: number;
  name = '';
  /** The id of the parent category or department. */
  num1?: number;
  descri = '';
  catgyType?: number;
  ord?: number;
  stat?: number;

  static readonly schema = schema<CatgyData>('CatgyData', {
    catgyId: 'int',
    owner: 'int',
    type: 'int',
    num1: 'int',
    catgyType: 'int',
    ord: 'int',
    stat: 'int',
  });
}

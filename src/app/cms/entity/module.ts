import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A group of features that a company opens or closes for its site. */
export class Module extends BaseEntity {
  moduleId?: number;
  name?: string;
  /** Whether it is open for the site. Only the client sets this. */
  selected = false;

  static readonly schema = schema<Module>('Module', { moduleId: 'int' });
}

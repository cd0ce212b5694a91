import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** Whether a distributor may see the company's data. */
export class DataAcs extends BaseEntity {
  /** The distributor. */
  frId?: number;
  frName?: string;
  stat?: number;

  static readonly schema = schema<DataAcs>('DataAcs', { frId: 'int', stat: 'int' });
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A distributor's access to the company's data. */
export class DataAcs extends BaseEntity {
  /** The distributor's company id. */
  frId?: number;
  frName?: string;
  stat?: number;

  static readonly schema = schema<DataAcs>('DataAcs', { frId: 'int', stat: 'int' });
}

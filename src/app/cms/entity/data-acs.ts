import { BaseEntity } from '@app/core/entity/base-entity';

/** Whether a distributor may see the company's data. */
export class DataAcs extends BaseEntity {
  /** The distributor. */
  frId?: number;
  frName?: string;
  stat?: number;
}

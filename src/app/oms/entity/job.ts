import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** An order line that the kitchen is to prepare. */
export class Job extends BaseEntity {
  jobId?: number;
  owner?: number;
  crtDate?: string;
  /** The order's reference. */
  text1?: string;
  /** The dish. */
  title?: string;
  /** The quantity. */
  num1?: number;
  /** The unit. */
  text2?: string;
  rmk?: string;
  prodTransId?: number;
  prodTransItmId?: number;
  stat?: number;

  static readonly schema = schema<Job>('Job', {
    jobId: 'int',
    owner: 'int',
    num1: 'real',
    prodTransId: 'int',
    prodTransItmId: 'int',
    stat: 'int',
  });
}

import { schema } from '@app/core/entity/schema';

/** Whether one of a shop's services is open to its customers. */
export class Flag {
  flagId?: number;
  name?: string;
  /** `COMMON_ACTIVE` while it is open. */
  stat?: number;

  static readonly schema = schema<Flag>('Flag', { flagId: 'int', stat: 'int' });
}

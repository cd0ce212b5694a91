import { BaseEntity } from '@app/core/entity/base-entity';
import { nearestHalfHour } from '@app/core/entity/half-hour';
import { schema } from '@app/core/entity/schema';
import { today } from '@app/core/entity/today';

export const JobPriority = { HIGH: 10, MEDIUM: 20, LOW: 30 } as const;

/** A piece of work that one staff member does for a project. */
export class PrjJob extends BaseEntity {
  prjJobId = 0;
  prjId = 0;
  prjName = '';
  title = '';
  staffId = 0;
  staffName?: string;
  staffUserName = '';
  /** A `JobPriority`. */
  priority?: number;
  /** The description. */
  rmk?: string;
  dueDate = '';
  dueDateTime = '';
  currDate = today();
  /** The day of the start. */
  bizDate = today();
  /** The form holds both as "09:00"; the server writes "2026-03-02 09:00:00". */
  startDate = nearestHalfHour();
  endDate = this.startDate;
  /** Where it was started and closed: "latitude|longitude". */
  startAddr = '';
  endAddr = '';
  startRmk = '';
  endRmk = '';
  stat?: number;

  static readonly schema = schema<PrjJob>('PrjJob', {
    prjJobId: 'int',
    prjId: 'int',
    staffId: 'int',
    priority: 'int',
    stat: 'int',
  });
}

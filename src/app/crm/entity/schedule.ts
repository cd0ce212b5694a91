import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';
import { today } from '@app/core/entity/today';

/** The planned working time of one staff member on one day. */
export class Schedule extends BaseEntity {
  scheduleId?: number;
  ref?: string;
  staffId?: number;
  staffName?: string;
  type?: number;
  name?: string;
  crtDate?: string;
  bizDate = today();
  /** Both lie on the schedule's day: "2026-03-02 09:00:00". */
  startDate?: string;
  endDate?: string;
  descri?: string;
  /** One of the `SCHEDULE_` codes. */
  stat?: number;

  static readonly schema = schema<Schedule>('Schedule', {
    scheduleId: 'int',
    staffId: 'int',
    type: 'int',
    stat: 'int',
  });
}

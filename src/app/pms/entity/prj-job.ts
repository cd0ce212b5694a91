import { BaseEntity } from '@app/core/entity/base-entity';
import { FuncParam } from '@app/core/entity/func-param';
import { nearestHalfHour } from '@app/core/entity/half-hour';
import { schema } from '@app/core/entity/schema';
import { today } from '@app/core/entity/today';

export const JobPriority = { HIGH: 10, MEDIUM: 20, LOW: 30 } as const;

/** Those who approve attendances or read the project report also deal with the jobs of others. */
export const JOB_OVERSEERS = [FuncParam.ATTENDANCEAUDIT, FuncParam.PRJ];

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
  currDate = today();
  /*
   * The server writes `dueDate`, `startDate` and `endDate` as "2026-03-02 09:00:00". The form holds
   * each as a day and a time, in the pairs below.
   */
  dueDate = '';
  dueDateTime = '';
  bizDate = today();
  startDate = nearestHalfHour();
  endBizDate = '';
  endDate = this.startDate;
  /** Where it was started and closed: "latitude|longitude". */
  startAddr?: string = '';
  endAddr?: string = '';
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

import { BaseEntity } from '@app/core/entity/base-entity';
import { nearestHalfHour } from '@app/core/entity/half-hour';
import { schema } from '@app/core/entity/schema';
import { today } from '@app/core/entity/today';

/** One staff member's working day as it was recorded. */
export class Attendance extends BaseEntity {
  attendanceId?: number = 0;
  ref?: string;
  staffId = 0;
  staffName?: string;
  staffUserName = '';
  projectId?: number;
  currDate = today();
  bizDate = today();
  /** The form holds both as "09:00"; the server writes "2026-03-02 09:00:00". */
  startDate = nearestHalfHour();
  endDate = this.startDate;
  /** Where the day began and ended: "latitude|longitude". */
  startLoc?: string = '';
  endLoc?: string = '';
  startFileUrl?: string;
  endFileUrl?: string;
  /** The pay items that apply, each id followed by a comma: "3,7,". */
  payItmIdList = '';
  rmk?: string;
  /** The share of a working day that counts: 1 for a whole one. */
  workDay?: number;
  /** The regular hours, without breaks and overtime. */
  workHours?: number;
  /** In hours. */
  overtime?: number;
  /** The multiple of the hourly pay at which the overtime is paid. */
  paidType?: number;
  /** Pending, approved, rejected or deleted. */
  stat?: number;
  /** The payroll that has used the approved attendance. */
  usedBy?: number;
  /** On time, late or left early, as an `ATTENDANCE_` code. */
  statAttendance?: number;

  static readonly schema = schema<Attendance>('Attendance', {
    attendanceId: 'int',
    staffId: 'int',
    projectId: 'int',
    startFileUrl: 'raw',
    endFileUrl: 'raw',
    workDay: 'real',
    workHours: 'real',
    overtime: 'real',
    paidType: 'real',
    stat: 'int',
    usedBy: 'int',
    statAttendance: 'int',
  });
}

import { Attendance } from '@app/crm/entity/attendance';
import { PayItmRel } from '@app/crm/entity/pay-itm-rel';
import { Schedule } from '@app/crm/entity/schedule';
import { PrjImg } from '@app/pms/entity/prj-img';
import { JobPriority, PrjJob } from '@app/pms/entity/prj-job';
import { prjs } from '@server/areas/projects/tables';
import { users } from '@server/channel/tables';
import { PICTURE_COLUMNS } from '@server/channel/uploads';
import { Row, table } from '@server/store/table';

/** It keeps the terms of the work schedule that it was made from, since that one may change. */
class StoredSchedule extends Schedule {
  workHours?: number;
  breakHours?: number;
  overtimeMultiple?: number;
  /** The minutes that one may come late, and leave early. */
  lateAllowance?: number;
  leaveEarlyAllowance?: number;
}

export const schedules = table(
  StoredSchedule,
  {
    scheduleId: 'id',
    ref: 'text',
    name: 'text',
    bizDate: 'day',
    workHours: 'real',
    breakHours: 'real',
    overtimeMultiple: 'real',
    lateAllowance: 'real',
    leaveEarlyAllowance: 'real',
    stat: 'int',
  },
  {
    missing: 'The schedule was not found',
    form: { staffId: users, startDate: 'dateTime', endDate: 'dateTime', descri: 'note' },
    alias: 'schedule',
    date: 'bizDate',
    indexes: [['staffId', 'bizDate'], ['bizDate']],
  },
);

export type ScheduleRow = Row<typeof schedules>;

class StoredAttendance extends Attendance {
  /** The first day of the month whose payroll has counted it, once that is approved. */
  payMonth?: string;
}

/** At most one for a staff member and day, besides the deleted ones. */
export const attendances = table(
  StoredAttendance,
  {
    attendanceId: 'id',
    ref: 'text',
    // For its notice. Lists and details show the present name.
    staffName: 'text',
    bizDate: 'day',
    startFileUrl: 'text',
    endFileUrl: 'text',
    workDay: 'real',
    workHours: 'real',
    overtime: 'real',
    paidType: 'real',
    payMonth: 'day',
    stat: 'int',
    statAttendance: 'int',
  },
  {
    missing: 'The attendance was not found',
    form: {
      staffId: users,
      projectId: prjs,
      startDate: 'dateTime',
      endDate: 'dateTime',
      startLoc: 'text',
      endLoc: 'text',
      rmk: 'note',
    },
    alias: 'attendance',
    date: 'bizDate',
    indexes: [['staffId', 'bizDate'], ['projectId', 'bizDate'], ['bizDate']],
  },
);

export type AttendanceRow = Row<typeof attendances>;

class AttendancePayItm extends PayItmRel {
  payItmRelId?: number;
}

/** The pay items that are ticked on attendances. `relId` is the attendance. */
export const attendancePayItms = table(
  AttendancePayItm,
  { payItmRelId: 'id', relId: 'int', payItmId: 'int' },
  { indexes: [['relId']] },
);

export const prjJobs = table(
  PrjJob,
  { prjJobId: 'id', stat: 'int' },
  {
    missing: 'The job was not found',
    form: {
      title: 'text',
      prjId: prjs,
      staffId: users,
      priority: Object.values(JobPriority),
      dueDate: 'dateTime',
      startDate: 'dateTime',
      endDate: 'dateTime',
      startAddr: 'text',
      endAddr: 'text',
      startRmk: 'note',
      endRmk: 'note',
      rmk: 'note',
    },
    date: 'startDate',
    indexes: [['staffId', 'startDate'], ['prjId', 'startDate'], ['startDate']],
  },
);

export type JobRow = Row<typeof prjJobs>;

class JobPhoto extends PrjImg {
  fileId?: number;
}

export const jobPhotos = table(
  JobPhoto,
  { prjImgId: 'id', owner: 'int', type: 'int', ...PICTURE_COLUMNS },
  { indexes: [['owner']] },
);

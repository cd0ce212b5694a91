import { Leve } from '@app/crm/entity/leve';
import { LeveRecord } from '@app/crm/entity/leve-record';
import { users } from '@server/channel/tables';
import { Row, table } from '@server/store/table';

export const leveRecords = table(
  LeveRecord,
  { leveRecordId: 'id', leveId: 'int', stat: 'int' },
  {
    form: {
      staffId: users,
      type: 'int',
      days: 'real',
      daysUse: 'real',
      startDate: 'day',
      endDate: 'day',
      rmk: 'note',
    },
    indexes: [['staffId']],
  },
);

export const leves = table(
  Leve,
  {
    leveId: 'id',
    ref: 'text',
    typeName: 'text',
    // For its notice. Lists and details show the present name.
    staffName: 'text',
    days: 'real',
    paidDays: 'real',
    notPaidDays: 'real',
    stat: 'int',
  },
  {
    missing: 'The leave was not found',
    form: {
      staffId: users,
      type: 'int',
      title: 'text',
      startDate: 'day',
      endDate: 'day',
      rmk: 'note',
    },
    indexes: [['staffId', 'startDate'], ['startDate']],
  },
);

export type LeaveRow = Row<typeof leves>;

class LeaveDay {
  leaveDayId?: number;
  staffId?: number;
  bizDate?: string;
  /** The shares of the day that are paid and unpaid leave. The rest of it is for work. */
  paid?: number;
  unpaid?: number;
  /** The first day of the month whose payroll has counted it, once that is approved. */
  payMonth?: string;
}

/** All days of approved leave. Those that it doesn't count, such as public holidays, are neither. */
export const leaveDays = table(
  LeaveDay,
  {
    leaveDayId: 'id',
    staffId: 'int',
    bizDate: 'day',
    paid: 'real',
    unpaid: 'real',
    payMonth: 'day',
  },
  { date: 'bizDate', indexes: [['staffId', 'bizDate']] },
);

class LeaveUse {
  leaveUseId?: number;
  leveId?: number;
  leveRecordId?: number;
  days?: number;
}

/** How much each approved request has used of each entitlement. */
export const leaveUses = table(
  LeaveUse,
  { leaveUseId: 'id', leveId: 'int', leveRecordId: 'int', days: 'real' },
  { indexes: [['leveId']] },
);

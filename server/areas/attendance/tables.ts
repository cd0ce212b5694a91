import { Schedule } from '@app/crm/entity/schedule';
import { table } from '@server/store/table';

class StoredSchedule extends Schedule {
  /** The company's work schedule from which it was made, if any. */
  systemInfoId?: number;
}

export const schedules = table(
  StoredSchedule,
  {
    scheduleId: 'id',
    staffId: 'int',
    systemInfoId: 'int',
    name: 'text',
    bizDate: 'day',
    startDate: 'dateTime',
    endDate: 'dateTime',
    stat: 'int',
  },
  { alias: 'schedule', date: 'bizDate', indexes: [['staffId', 'bizDate']] },
);

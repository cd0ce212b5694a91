import { LeveRecord } from '@app/crm/entity/leve-record';
import { users } from '@server/channel/tables';
import { table } from '@server/store/table';

export const leveRecords = table(
  LeveRecord,
  { leveRecordId: 'id', stat: 'int' },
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

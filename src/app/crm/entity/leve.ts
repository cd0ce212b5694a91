import { schema } from '@app/core/entity/schema';
import { today } from '@app/core/entity/today';
import { StaffRequest } from './staff-request';

/** A staff member's request for leave, from its first day to its last. */
export class Leve extends StaffRequest {
  leveId?: number = 0;
  currDate = today();
  startDate?: string;
  endDate?: string;
  /** The server counts these three; the approver may change them. */
  days?: number;
  paidDays?: number;
  notPaidDays?: number;

  static readonly schema = schema<Leve>('Leve', {
    leveId: 'int',
    staffId: 'int',
    type: 'int',
    auditor: 'int',
    stat: 'int',
    usedBy: 'int',
    days: 'real',
    paidDays: 'real',
    notPaidDays: 'real',
  });
}

import { ReportTime } from '@app/rms/entity/report-time';
import { table } from '@server/store/table';

// The rows that a calculation stores for its span, until it is calculated again.

const SPAN = { rowId: 'id', startDate: 'day', endDate: 'day' } as const;
const bySpan = { indexes: [['startDate', 'endDate']] as ('startDate' | 'endDate')[][] };

class ProjectTime extends ReportTime {
  rowId?: number;
  /** Whether it sums up attendances or jobs. */
  source?: string;
}

export const projectTimes = table(
  ProjectTime,
  {
    ...SPAN,
    source: 'text',
    reportOwner: 'int',
    frName: 'text',
    mins: 'real',
    hours: 'real',
    days: 'real',
    hourCost: 'real',
    dayCost: 'real',
  },
  bySpan,
);

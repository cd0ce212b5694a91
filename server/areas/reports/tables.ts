import { ReportProd } from '@app/rms/entity/report-prod';
import { ReportSales } from '@app/rms/entity/report-sales';
import { ReportTime } from '@app/rms/entity/report-time';
import { ReportTotal } from '@app/rms/entity/report-total';
import { table } from '@server/store/table';

// The rows that a calculation stores for its span, until it is calculated again.

const SPAN = { rowId: 'id', startDate: 'day', endDate: 'day' } as const;
const bySpan = { indexes: [['startDate', 'endDate']] as ('startDate' | 'endDate')[][] };

class RelationTotal extends ReportTotal {
  rowId?: number;
}

export const relationTotals = table(
  RelationTotal,
  { ...SPAN, reportOwner: 'int', name: 'text', curr: 'text', mny: 'real', mny1: 'real' },
  bySpan,
);

class ProductTotal extends ReportProd {
  rowId?: number;
}

export const productTotals = table(
  ProductTotal,
  {
    ...SPAN,
    reportOwner: 'int',
    name: 'text',
    prodName: 'text',
    curr: 'text',
    amt1: 'real',
    amt2: 'real',
  },
  bySpan,
);

class StaffTotal extends ReportSales {
  rowId?: number;
}

export const staffTotals = table(
  StaffTotal,
  {
    ...SPAN,
    frId: 'int',
    frName: 'text',
    toId: 'int',
    toName: 'text',
    curr: 'text',
    amt: 'real',
    count: 'int',
  },
  bySpan,
);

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

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** One total of a report, for a day or a range of days. */
export class ReportTotal extends BaseEntity {
  /** One of the `REPORT_TOTAL_` codes. */
  type?: number;
  /** The company whose total it is, and its name. */
  reportOwner?: number;
  name = '';
  startDate = '';
  endDate = '';
  curr = '';
  /** The total; in a report on related companies, what they received. */
  mny = 0;
  /** In a report on related companies, what they sold. */
  mny1 = 0;
  count = 0;
  count1 = 0;

  static readonly schema = schema<ReportTotal>('ReportTotal', {
    type: 'int',
    reportOwner: 'int',
    mny: 'real',
    mny1: 'real',
    count: 'int',
    count1: 'int',
  });
}

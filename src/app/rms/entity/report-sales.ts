import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** What one staff member of a related company sold, from `startDate` until before `endDate`. */
export class ReportSales extends BaseEntity {
  /** The staff member. */
  frId?: number;
  frName = '';
  /** The related company. */
  toId?: number;
  toName = '';
  startDate = '';
  endDate = '';
  curr = '';
  amt = 0;
  count = 0;
  text1 = '';
  text2 = '';

  static readonly schema = schema<ReportSales>('ReportSales', {
    frId: 'int',
    toId: 'int',
    amt: 'real',
    count: 'int',
  });
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** What a related company sold of one product, from `startDate` until before `endDate`. */
export class ReportProd extends BaseEntity {
  /** The related company's id. */
  reportOwner?: number;
  /** The heading above the product. */
  name = '';
  prodName?: string;
  startDate = '';
  endDate = '';
  curr = '';
  /** The quantity. */
  amt1 = 0;
  /** The amount. */
  amt2 = 0;
  text1 = '';
  text2 = '';

  static readonly schema = schema<ReportProd>('ReportProd', {
    reportOwner: 'int',
    amt1: 'real',
    amt2: 'real',
  });
}

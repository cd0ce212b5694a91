import { schema } from '@app/core/entity/schema';
import { PayItm } from './pay-itm';

/** One of the company's pay items as it applies to a staff member, for a range of months. */
export class StaffPayItm extends PayItm {
  staffPayItmId?: number;
  staffId?: number;
  curr?: string;
  mny?: number;
  /** The first day of the first month, and the first day of the last. */
  startDate = '';
  endDate = '';
  rmk = '';

  static override readonly schema = schema<StaffPayItm>('StaffPayItm', {
    ...PayItm.schema.types,
    staffPayItmId: 'int',
    staffId: 'int',
    mny: 'real',
  });
}

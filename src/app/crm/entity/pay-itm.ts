import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A pay item: a kind of pay, expense or income that the company has set up. */
export class PayItm extends BaseEntity {
  payItmId?: number;
  name?: string;
  /** One of the `PAYITM_T_` codes. */
  catgyType?: number;
  /** The wage class for the statutory fund. */
  fundType?: number;
  iraCodeId?: number;
  /** The account to which it is booked. */
  stmtId?: number;
  descri = '';
  stat?: number;

  static readonly schema = schema<PayItm>('PayItm', {
    payItmId: 'int',
    catgyType: 'int',
    fundType: 'int',
    iraCodeId: 'int',
    stmtId: 'int',
    stat: 'int',
  });
}

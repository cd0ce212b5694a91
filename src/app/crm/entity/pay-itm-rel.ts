import { schema } from '@app/core/entity/schema';

/** A pay item that applies to a record, such as a meal allowance to an attendance. */
export class PayItmRel {
  payItmId?: number;
  name?: string;
  /** The record's id, and its kind as a `PAYITMREL_T_` code. */
  relId?: number;
  relType?: number;

  static readonly schema = schema<PayItmRel>('PayItmRel', {
    payItmId: 'int',
    relId: 'int',
    relType: 'int',
  });
}

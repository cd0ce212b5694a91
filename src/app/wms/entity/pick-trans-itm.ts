import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A line of a pick order: so much of one batch, from one place. */
export class PickTransItm extends BaseEntity {
  num1 = -1;
  num2 = -1;

  pickTransItmId?: number;
  pickTransId?: number;
  /** The batch's id. */
  frId?: number;
  /** The line of the delivery order that it is picked for. */
  toId?: number;
  /** The place. */
  frName?: string;
  qty?: number;
  /** The batch number. */
  text2?: string;
  prodName?: string;

  static readonly schema = schema<PickTransItm>('PickTransItm', {
    num1: 'int',
    num2: 'int',
    pickTransItmId: 'int',
    pickTransId: 'int',
    frId: 'int',
    toId: 'int',
    qty: 'real',
  });
}

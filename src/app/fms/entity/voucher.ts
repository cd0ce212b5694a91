import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

export class Voucher extends BaseEntity {
  voucherId?: number;
  /** The code that is printed on it. */
  ref = '';
  /** The id of the counter order that it is applied to. */
  num1?: number;
  name?: string;
  /** A voucher of kind 1 is worth its `mny`. */
  type?: number;
  mny?: number;

  static readonly schema = schema<Voucher>('Voucher', {
    voucherId: 'int',
    num1: 'int',
    type: 'int',
    mny: 'real',
  });
}

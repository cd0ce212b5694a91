import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A pick order: where in a warehouse the goods of a delivery order are taken from. */
export class PickTrans extends BaseEntity {
  ref = '';
  transDate = '';

  pickTransId?: number;
  /** The delivery order's id. */
  transId?: number;
  frId?: number;
  toId?: number;
  frName?: string;
  /** The customer's name. */
  toName?: string;
  owner?: number;
  stat?: number;

  static readonly schema = schema<PickTrans>('PickTrans', {
    pickTransId: 'int',
    transId: 'int',
    frId: 'int',
    toId: 'int',
    owner: 'int',
    stat: 'int',
  });
}

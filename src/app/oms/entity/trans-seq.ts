import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A numbered queue ticket of the day `frDate`. */
export class TransSeq extends BaseEntity {
  /** The queue number. */
  ord = 0;
  prefix = '';
  custId = 0;
  custType = 0;
  custOwner = 0;

  transSeqId?: number;
  owner?: number;
  type?: number;
  /** The text of its QR code. */
  code?: string;
  stat?: number;
  crtDate?: string;

  static readonly schema = schema<TransSeq>('TransSeq', {
    ord: 'int',
    custId: 'int',
    custType: 'int',
    custOwner: 'int',
    transSeqId: 'int',
    owner: 'int',
    type: 'int',
    stat: 'int',
  });
}

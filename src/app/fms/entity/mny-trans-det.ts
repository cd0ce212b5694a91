import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** What a payment pays of one invoice, or what another expense or income is for. */
export class MnyTransDet extends BaseEntity {
  invRef = '';
  invCustRef = '';
  mnyTransRef = '';
  mnyTransCustRef = '';
  /** The order that the invoice came from. */
  transRef = '';
  transCustRef = '';

  mnyTransDetId?: number;
  mnyTransId?: number;
  /** The invoice; the pay item of another expense or income. */
  invId?: number;
  type?: number;
  mnyInv?: number;

  static readonly schema = schema<MnyTransDet>('MnyTransDet', {
    mnyTransDetId: 'int',
    mnyTransId: 'int',
    invId: 'int',
    type: 'int',
    mnyInv: 'real',
  });
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/**
 * A line of a payment: the amount for one invoice, or for one pay item of an "other" expense or
 * income.
 */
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
  /** The invoice's id; on an "other" expense or income, the pay item's id. */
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

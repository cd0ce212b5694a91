import { schema } from '@app/core/entity/schema';

/** A rate of tax on sales or purchases. */
export class Tax {
  taxId?: number;
  name?: string;
  /** `TAX_T_PURCHASE` or `TAX_T_SALES`. */
  type?: number;
  /** In percent. */
  rate?: number;
  stat?: number;
  owner?: number;

  static readonly schema = schema<Tax>('Tax', {
    taxId: 'int',
    type: 'int',
    rate: 'real',
    stat: 'int',
    owner: 'int',
  });
}

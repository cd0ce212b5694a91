import { schema } from '@app/core/entity/schema';
import { TransItm } from './trans-itm';

/** A line of an invoice as the reports on products read it. */
export class TransItmInv extends TransItm {
  invAmt = 0;
  invToCurrRate = 0;

  frId?: number;
  toId?: number;

  static override readonly schema = schema<TransItmInv>('TransItmInv', {
    ...TransItm.schema.types,
    invAmt: 'real',
    invToCurrRate: 'real',
    frId: 'int',
    toId: 'int',
  });
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/**
 * The totals of the trade between a buyer (`frId`) and a seller (`toId`), computed by the server.
 * "LatestMon" means the last 30 days.
 */
export class Rel extends BaseEntity {
  quotationTot = 0;
  quotationTotLatestMon = 0;
  prodTransTot = 0;
  prodTransTotLatestMon = 0;
  servTransTot = 0;
  servTransTotLatestMon = 0;
  prjTransTot = 0;
  /** Ordered, but not invoiced. */
  invTotPending = 0;
  invTot = 0;
  /** Overdue */
  invTotDue = 0;
  /** Invoiced, but not paid. */
  invTotPendingPaid = 0;
  pointTot = 0;
  /** The amount paid, and the part of it that was applied to invoices. */
  mnyTransTot = 0;
  mnyTransTotUse = 0;
  /** The same for a second kind of money. The wallet shows the sum of both. */
  mnyTransIdealTot = 0;
  mnyTransIdealTotUse = 0;
  mnyTransTotLatestMon = 0;
  curr = '';
  balance = 0;
  frName = '';
  toName = '';

  relId?: number;
  frId?: number;
  toId?: number;
  cust?: number;
  supplier?: number;
  stat?: number;

  static readonly schema = schema<Rel>('Rel', {
    quotationTot: 'real',
    quotationTotLatestMon: 'real',
    prodTransTot: 'real',
    prodTransTotLatestMon: 'real',
    servTransTot: 'real',
    servTransTotLatestMon: 'real',
    prjTransTot: 'real',
    invTotPending: 'real',
    invTot: 'real',
    invTotDue: 'real',
    invTotPendingPaid: 'real',
    pointTot: 'real',
    mnyTransTot: 'real',
    mnyTransTotUse: 'real',
    mnyTransIdealTot: 'real',
    mnyTransIdealTotUse: 'real',
    mnyTransTotLatestMon: 'real',
    balance: 'real',
    relId: 'int',
    frId: 'int',
    toId: 'int',
    cust: 'int',
    supplier: 'int',
    stat: 'int',
  });
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** An invoice. It runs from a seller (`frId`) to a buyer (`toId`), as the order that it bills. */
export class Inv extends BaseEntity {
  /** Ticked in a list of invoices to pay. */
  selected = false;
  ref = '';
  /** The number that users see; in China that of the tax invoice. */
  custRef = '';
  transType = 0;
  /** The number of the order. */
  transCustRef = '';

  invId?: number;
  owner?: number;
  frId?: number;
  frName?: string;
  toId?: number;
  toName?: string;
  /** The order's id. */
  transId?: number;
  curr?: string;
  /** How much of the company's own currency one unit of `curr` is. */
  toCurrRate?: number;
  amt?: number;
  /** Paid so far. */
  amtRcvd?: number;
  crtDate?: string;
  dueDate?: string;
  /** The id of the payment terms. */
  num1?: number;
  rmk?: string;
  stat?: number;
  statAudit?: number;

  static readonly schema = schema<Inv>('Inv', {
    transType: 'int',
    invId: 'int',
    owner: 'int',
    frId: 'int',
    toId: 'int',
    transId: 'int',
    toCurrRate: 'real',
    amt: 'real',
    amtRcvd: 'real',
    num1: 'int',
    stat: 'int',
    statAudit: 'int',
  });
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { cents } from '@app/core/entity/money';
import { schema } from '@app/core/entity/schema';

/** An invoice. It runs from a seller (`frId`) to a buyer (`toId`), as the order that it bills. */
export class Inv extends BaseEntity {
  /** Ticked in a list of invoices to pay. */
  selected = false;
  ref = '';
  /** The number that users see; in China that of the tax invoice. */
  custRef = '';
  /** The server's code for the kind of invoice, which screens only send back. */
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
  /** The delivery that it bills, if it was made from one. */
  prodTransfId?: number;
  /** Of a tax invoice: the invoice for which it is issued. */
  parId?: number;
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
  /** Their name when the invoice was done. */
  termsName?: string;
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
    prodTransfId: 'int',
    parId: 'int',
    toCurrRate: 'real',
    amt: 'real',
    amtRcvd: 'real',
    num1: 'int',
    stat: 'int',
    statAudit: 'int',
  });
}

/** True for a sales invoice, false for one that the company has received. */
export function isIssued({ frId, owner }: Pick<Inv, 'frId' | 'owner'>): boolean {
  return frId === owner;
}

/** The company on the other side of an invoice. */
export function counterparty(inv: Inv): { entId?: number; entName?: string } {
  return isIssued(inv)
    ? { entId: inv.toId, entName: inv.toName }
    : { entId: inv.frId, entName: inv.frName };
}

/** What is still to be paid, in the invoice's currency. */
export function openAmount({ amt = 0, amtRcvd = 0 }: Pick<Inv, 'amt' | 'amtRcvd'>): number {
  return cents(amt - amtRcvd);
}

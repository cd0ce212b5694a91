import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/**
 * Money that goes from a payer (`frId`) to a payee (`toId`): a payment, a receipt, or another
 * expense or income.
 */
export class MnyTrans extends BaseEntity {
  ref = '';
  /** The number that users see. */
  custRef = '';
  mny = 0;
  /** The part of `mny` applied to invoices; on an "other" expense or income, its budget. */
  mnyUse = 0;
  curr = '';

  mnyTransId?: number;
  owner?: number;
  frId?: number;
  frName?: string;
  toId?: number;
  toName?: string;
  type?: number;
  transType?: number;
  /** How much of the company's own currency one unit of `curr` is. */
  toCurrRate?: number;
  payType?: number;
  /** The bank of a cheque, and its number. */
  val1?: string;
  val2?: string;
  /** The account that the money leaves or enters. */
  stmtId?: number;
  transDate?: string;
  crtDate?: string;
  rmk?: string;
  text1?: string;
  /** The department. */
  text2?: string;
  /** The id of the user who requested the payment. */
  userId?: number;
  userName?: string;
  stat?: number;
  statAudit?: number;
  bankStat?: number;

  static readonly schema = schema<MnyTrans>('MnyTrans', {
    mny: 'real',
    mnyUse: 'real',
    mnyTransId: 'int',
    owner: 'int',
    frId: 'int',
    toId: 'int',
    type: 'int',
    transType: 'int',
    toCurrRate: 'real',
    payType: 'int',
    stmtId: 'int',
    userId: 'int',
    stat: 'int',
    statAudit: 'int',
    bankStat: 'int',
  });
}

/** Whether the company that keeps the record pays the money. */
export function isOutgoing({ owner, frId }: Pick<MnyTrans, 'owner' | 'frId'>): boolean {
  return frId === owner;
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** Money that goes from one of the company's bank accounts (`frId`) to another (`toId`). */
export class BankAccountLog extends BaseEntity {
  frName = '';
  toName = '';
  curr = '';
  mny = 0;

  bankAccountLogId?: number;
  /** The number under which it stands in the books. */
  custRef?: string;
  frId?: number;
  toId?: number;
  /** How much of the company's own currency one unit of `curr` is. */
  toCurrRate?: number;
  /** The day of the transfer. */
  crtDate?: string;
  rmk?: string;
  type?: number;
  stat?: number;

  static readonly schema = schema<BankAccountLog>('BankAccountLog', {
    mny: 'real',
    bankAccountLogId: 'int',
    frId: 'int',
    toId: 'int',
    toCurrRate: 'real',
    type: 'int',
    stat: 'int',
  });
}

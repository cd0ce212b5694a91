import { BaseEntity } from '@app/core/entity/base-entity';
import { sumOf } from '@app/core/entity/money';
import { schema } from '@app/core/entity/schema';
import { TypeParam } from '@app/core/entity/type-param';
import { StmtLog } from './stmt-log';

/** The head of a journal: a booking that is written by hand. Its lines are `StmtLog` records. */
export class Certificate extends BaseEntity {
  certificateId?: number;
  /** The number that users see, and may change. */
  seq?: string;
  ref = '';
  /** The day on which it is booked. */
  crtDate = '';
  curr = '';
  /** `RS_YES` if `curr` isn't the company's currency. */
  otherCurr?: number;
  /** One unit of `curr` is worth `toCurrRate` units of `toCurr`, the company's currency. */
  toCurr?: string;
  toCurrRate?: number;
  /** The message to the staff. */
  rmk = '';
  stat?: number;

  static readonly schema = schema<Certificate>('Certificate', {
    certificateId: 'int',
    otherCurr: 'int',
    toCurrRate: 'real',
    stat: 'int',
  });
}

/** The sums of a journal's two sides, in its own currency. */
export function journalTotals(lines: StmtLog[]): { creditTotal: number; debitTotal: number } {
  const sum = (kind: number) => sumOf(lines, (line) => (line.kind === kind ? line.mny : 0));
  return { creditTotal: sum(TypeParam.STMT_AK_CREDIT), debitTotal: sum(TypeParam.STMT_AK_DEBIT) };
}

import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A line of a journal, or a line that any document has booked on an account. */
export class StmtLog extends BaseEntity {
  stmtLogId?: number;
  /** The document: its `STMTLOG_T_` code, its id and the number that users see. */
  type?: number;
  owner?: number;
  ownerCustRef?: string;
  ref = '';
  /** `STMT_AK_CREDIT` or `STMT_AK_DEBIT`. */
  kind?: number;
  mny = 0;
  curr = '';
  /** One unit of `curr` is worth `toCurrRate` units of `toCurr`, the company's currency. */
  toCurr?: string;
  toCurrRate?: number;
  stmtId?: number;
  stmtName = '';
  stmtNameLabel = '';
  stmtNameLabelName = '';
  rmk?: string;
  transLocationId?: number;
  transClassId?: number;

  static readonly schema = schema<StmtLog>('StmtLog', {
    stmtLogId: 'int',
    type: 'int',
    owner: 'int',
    kind: 'int',
    mny: 'real',
    toCurrRate: 'real',
    stmtId: 'int',
    transLocationId: 'int',
    transClassId: 'int',
  });
}

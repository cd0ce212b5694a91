import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

export const StmtSource = { INCOME_STATEMENT: 1, BALANCE_SHEET: 2 } as const;

/** An account of the company's books, and a row of its statements. */
export class Stmt extends BaseEntity {
  stmtId?: number;
  /** The parent account's id; 0 for a top-level account. */
  parId?: number;
  levl?: number;
  code?: string;
  name = '';
  /** Shown instead of `name` when a payment's account is chosen. */
  labelName?: string;
  kind?: number;
  type?: number;
  catgyId?: number;
  /** One of the `STMT_CATGY_T_` codes. */
  catgyVal?: number;
  catgyName = '';
  /** One of the `STMT_V_` codes, on a row with a fixed role in a statement. */
  val?: number;
  ord?: number;
  stat?: number;
  owner?: number;
  mny?: number;
  curr?: string;
  /** The side on which the account grows: `STMT_AK_CREDIT` or `STMT_AK_DEBIT`. */
  accountKind?: number;

  // Set by the screens
  /** Another account of the same list has this one as its parent. */
  hasSub?: boolean;
  /** The row is a heading of a statement. */
  catgy?: boolean;
  /** The heading shows no amount. */
  cust?: boolean;
  /** Where the row was tapped: one of `StmtSource`, or else the chart of accounts. */
  dataType?: number;
  label?: string;

  static readonly schema = schema<Stmt>('Stmt', {
    stmtId: 'int',
    parId: 'int',
    levl: 'int',
    kind: 'int',
    type: 'int',
    catgyId: 'int',
    catgyVal: 'int',
    val: 'int',
    ord: 'int',
    stat: 'int',
    owner: 'int',
    mny: 'real',
    accountKind: 'int',
    dataType: 'int',
  });
}

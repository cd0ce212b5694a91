import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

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
  });
}

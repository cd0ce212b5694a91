import { Certificate } from '@app/fms/entity/certificate';
import { Stmt } from '@app/fms/entity/stmt';
import { StmtLog } from '@app/fms/entity/stmt-log';
import { transClasses, transLocations } from '@server/areas/settings/tables';
import { codesOf } from '@server/store/codes';
import { Row, table } from '@server/store/table';

export const stmts = table(
  Stmt,
  {
    stmtId: 'id',
    parId: 'int',
    code: 'text',
    name: 'text',
    labelName: 'text',
    kind: 'int',
    catgyVal: 'int',
    catgyName: 'text',
    val: 'int',
    ord: 'int',
    curr: 'text',
    accountKind: 'int',
    stat: 'int',
  },
  { indexes: [['code']] },
);

/** One account's part in an entry. No account keeps a balance: statements add these lines up. */
class LedgerLine {
  ledgerLineId?: number;
  /** The document: its `STMTLOG_T_` code, its id and the number that users see. */
  type?: number;
  owner?: number;
  ownerCustRef?: string;
  /** Counts the document's entries from 0. */
  entry?: number;
  day?: string;
  stmtId?: number;
  /** In the company's currency. A debit is positive, a credit negative. */
  amount?: number;
  /** 1 on every line of an entry that touches a money account: these make the cash flows. */
  movesMoney?: number;
}

export const ledgerLines = table(
  LedgerLine,
  {
    ledgerLineId: 'id',
    type: 'int',
    owner: 'int',
    ownerCustRef: 'text',
    entry: 'int',
    day: 'day',
    stmtId: 'int',
    amount: 'signed',
    movesMoney: 'int',
  },
  // The second index holds all that a statement adds up, so that it reads no row.
  {
    date: 'day',
    indexes: [
      ['type', 'owner'],
      ['stmtId', 'day', 'movesMoney', 'amount'],
    ],
  },
);

export const journals = table(
  Certificate,
  { certificateId: 'id', otherCurr: 'int', toCurr: 'text', stat: 'int' },
  {
    missing: 'The journal was not found',
    form: { seq: 'text', crtDate: 'day', curr: 'text', toCurrRate: 'real', rmk: 'note' },
    date: 'crtDate',
    indexes: [['seq']],
  },
);

export type Journal = Row<typeof journals>;

/** What the user wrote, in the journal's currency; `owner` is the journal. This isn't the ledger. */
export const journalLines = table(
  StmtLog,
  { stmtLogId: 'id', owner: 'int' },
  {
    form: {
      stmtId: stmts,
      kind: codesOf('STMT_AK_'),
      mny: 'real',
      rmk: 'note',
      transLocationId: transLocations,
      transClassId: transClasses,
    },
    indexes: [['owner']],
  },
);

export type JournalLine = Row<typeof journalLines>;

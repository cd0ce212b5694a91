import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { isAuditEditable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { journalTotals } from '@app/fms/entity/certificate';
import { homeCurr } from '@server/areas/company/profile';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { documentKind } from '@server/documents/kind';
import { Except, Store } from '@server/store/store';
import { AccountUse } from './account';
import { book, credit, debit, Entry, findAccount } from './book';
import { checkMoneyAccount } from './chosen-account';
import { Journal, journalLines, journals } from './tables';

const { COMMON_CREATING, COMMON_ACTIVE, COMMON_DELETE } = StatusParam;

/** A journal is approved or rejected in its list by whoever keeps the books, so it has no steps. */
export const journalKind = documentKind({
  table: journals,
  writers: [FuncParam.CERTIFICATEMGT],
  readers: [],
  isEditable: ({ stat }) => isAuditEditable(stat),
  isSubmitted: ({ stat }) => stat !== COMMON_CREATING && stat !== COMMON_DELETE,
  summary: ({ seq }) => ({ ref: seq }),
  memo: TypeParam.RMK_T_CERT,
  album: TypeParam.ALBUM_T_CERT_ATTACHMENT,
  afterChange: bookJournal,
});

/** Its lines may have changed since it was done, so the approval checks them again. */
function bookJournal({ store }: Call, journal: Journal): void {
  const { certificateId: id, seq: ref, stat } = journal;
  const entries = stat === COMMON_ACTIVE ? [entryOf(store, journal)] : [];
  book(store, { type: TypeParam.STMTLOG_T_CERTIFICATE, id, ref }, entries);
}

/** What a journal books. Refuses one that is empty or doesn't balance. */
export function entryOf(store: Store, journal: Journal): Entry {
  const { certificateId: owner, crtDate: day, curr, toCurrRate } = journal;
  // A line that was added but never filled in has no account.
  const lines = store.find(journalLines, { owner, stmtId: new Except(0) });
  if (!lines.length) refuse('Please add an entry');
  const { creditTotal, debitTotal } = journalTotals(lines);
  if (cents(creditTotal - debitTotal)) refuse('Debit and credit are not equal');
  for (const { stmtId } of lines) {
    const { kind, curr: kept } = findAccount(store, stmtId);
    // In the company's currency, a journal corrects what a change of rates has left on any account.
    const taken = curr === homeCurr(store) ? kept : curr;
    if (kind === AccountUse.MONEY) checkMoneyAccount(store, stmtId, taken);
  }
  return {
    day,
    lines: lines.map(({ kind, stmtId, mny }) =>
      (kind === TypeParam.STMT_AK_DEBIT ? debit : credit)(stmtId, mny * toCurrRate),
    ),
  };
}

/*
 * Reads and changes the lines of a journal, for users with the right to manage journals. Each
 * change runs inside `editDocument` on the owning journal, which refuses it while that journal is
 * approved; reading has no such limit. A new line starts without an account and is filled in by a
 * later update. Lines go out through `describeLine`, which adds what the row itself doesn't hold.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { StmtLog } from '@app/fms/entity/stmt-log';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse, requireAmount } from '@server/channel/refusal';
import { getRow, postedRow } from '@server/channel/rows';
import { editDocument } from '@server/documents/changes';
import { Store } from '@server/store/store';
import { Journal, JournalLine, journalLines, journals, stmts } from './tables';

export const journalLineActions: Area = requireRight([FuncParam.CERTIFICATEMGT], {
  getCertificateJournalEntryList,
  createCertificateJournalEntry,
  updateCertificateJournalEntry,
  deleteCertificateJournalEntry,
});

/** Clients ask for one line in another area than for all else of a journal. */
export const singleLineActions: Area = requireRight([FuncParam.CERTIFICATEMGT], {
  // Only the line's id is posted, so the journal is found through the line's owner.
  getJournalEntryById: (call) => {
    const line = getRow(call.store, journalLines, call.number('stmtLogId'));
    return describeLine(call.store, getRow(call.store, journals, line.owner), line);
  },
});

function getCertificateJournalEntryList(call: Call): { StmtLog: StmtLog[] } {
  const { store } = call;
  const journal = getRow(store, journals, call.number('stmtLog.owner'));
  const lines = store.find(journalLines, { owner: journal.certificateId });
  return { StmtLog: lines.map((line) => describeLine(store, journal, line)) };
}

function createCertificateJournalEntry(call: Call): StmtLog {
  const { store } = call;
  const owner = call.number('stmtLog.owner');
  return editDocument(call, journals, owner, (journal) => {
    // The line is stored before it has an account or an amount, so that the client gets an id to
    // update. If it still has no account when the journal is done, it is dropped.
    const line = store.insert(journalLines, { owner, kind: TypeParam.STMT_AK_CREDIT });
    return describeLine(store, journal, line);
  });
}

function updateCertificateJournalEntry(call: Call): string {
  editPostedLine(call, (stored) => {
    // A form may post just some fields, such as the amount. The stored line supplies the others,
    // and the checks below see the merged line.
    const line = { ...stored, ...call.record(journalLines) };
    if (!line.stmtId) refuse('Please select an account');
    if (!line.kind) refuse('Please select a type');
    const mny = requireAmount(line.mny);
    call.store.update(journalLines, line.stmtLogId, { ...line, mny });
  });
  return 'Save successfully';
}

function deleteCertificateJournalEntry(call: Call): string {
  editPostedLine(call, ({ stmtLogId }) => call.store.delete(journalLines, stmtLogId));
  return 'Deleted';
}

/** The line itself says which journal is changed, whichever one the form names. */
function editPostedLine(call: Call, edit: (line: JournalLine) => void): void {
  const line = postedRow(call, journalLines);
  editDocument(call, journals, line.owner, () => edit(line));
}

/** A line with the name of its account, and with the number and currency of its journal. */
function describeLine(store: Store, journal: Journal, line: JournalLine): StmtLog {
  const { seq: ownerCustRef, curr, toCurr, toCurrRate } = journal;
  // A line that was just created has no account yet, and gets an empty name.
  const stmtName = store.get(stmts, line.stmtId)?.name ?? '';
  const type = TypeParam.STMTLOG_T_CERTIFICATE;
  return { ...line, type, ownerCustRef, curr, toCurr, toCurrRate, stmtName };
}

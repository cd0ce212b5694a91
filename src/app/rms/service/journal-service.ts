import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { Id, Params } from '@app/core/util/fields';
import { asList, asRecord } from '@app/core/util/readers';
import { Stmt } from '@app/fms/entity/stmt';
import { StmtLog } from '@app/fms/entity/stmt-log';

/** One line of a journal, and the lines that are booked on an account. */
@Injectable({ providedIn: 'root' })
export class JournalService extends ActionService {
  getJournalEntryById = (stmtLogId: Id) =>
    this.ask('report/getJournalEntryById.action', asRecord(StmtLog), { stmtLogId });
  getIncomeStmtJournalEntryList = (stmt: Partial<Stmt>) =>
    this.ask('report/getIncomeStmtJournalEntryList.action', asList(StmtLog), accountAndDays(stmt));

  getBalanceSheetStmtJournalEntryList = ({ stmtId, toDate }: Partial<Stmt>) =>
    this.ask(
      'report/getBalanceSheetStmtJournalEntryList.action',
      asList(StmtLog),
      accountAndDays({ stmtId, toDate }),
    );

  getChartOfAccountJournalEntryList = (stmt: Partial<Stmt>) =>
    this.ask(
      'report/getChartOfAccountJournalEntryList.action',
      asList(StmtLog),
      accountAndDays(stmt),
    );
}

/** A day that the server didn't send with the row is left out, not posted as an empty text. */
function accountAndDays({ stmtId, frDate, toDate }: Partial<Stmt>): Params {
  return {
    'stmt.stmtId': stmtId,
    'stmt.frDate': frDate || undefined,
    'stmt.toDate': toDate || undefined,
  };
}

import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Id, Params } from '@app/core/util/fields';
import { asList, asRecord } from '@app/core/util/readers';
import { Stmt } from '@app/fms/entity/stmt';
import { StmtLog } from '@app/fms/entity/stmt-log';

/** One line of a journal, and the lines that are booked on an account. */
@Injectable({ providedIn: 'root' })
export class JournalService {
  private readonly _requestService = inject(RequestService);

  getJournalEntryById(stmtLogId: Id): Reply<StmtLog> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getJournalEntryById.action',
      params: { stmtLogId },
      read: asRecord(StmtLog),
    });
  }

  getIncomeStmtJournalEntryList(stmt: Partial<Stmt>): Reply<StmtLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getIncomeStmtJournalEntryList.action',
      params: accountAndDays(stmt),
      read: asList(StmtLog),
    });
  }

  getBalanceSheetStmtJournalEntryList({ stmtId, toDate }: Partial<Stmt>): Reply<StmtLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getBalanceSheetStmtJournalEntryList.action',
      params: accountAndDays({ stmtId, toDate }),
      read: asList(StmtLog),
    });
  }

  getChartOfAccountJournalEntryList(stmt: Partial<Stmt>): Reply<StmtLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountJournalEntryList.action',
      params: accountAndDays(stmt),
      read: asList(StmtLog),
    });
  }
}

/** A day that the server didn't send with the row is left out, not posted as an empty text. */
function accountAndDays({ stmtId, frDate, toDate }: Partial<Stmt>): Params {
  return {
    'stmt.stmtId': stmtId,
    'stmt.frDate': frDate || undefined,
    'stmt.toDate': toDate || undefined,
  };
}

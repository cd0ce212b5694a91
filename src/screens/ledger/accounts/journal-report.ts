/*
 * Lists the journal lines behind one amount, under a heading with the account's name and total.
 * The tapped row arrives as stmt and does double duty: it fills the heading, and its dataType
 * selects the report to query. The line's kind is compared with the account's to decide on the
 * minus, so the amount itself is shown as it was delivered.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { typeLabel } from '@app/erp/entity/type-labels';
import { Stmt, StmtSource } from '@app/fms/entity/stmt';
import { StmtLog } from '@app/fms/entity/stmt-log';
import { JournalService } from '@app/rms/service/journal-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';
import { AmountRow } from '@screens/shared/report/amount-row';

/** The lines that make up the amount of an account. A minus marks those on its other side. */
@Component({
  selector: 'journal-report',
  imports: [kit, AmountRow],
  template: `
    <screen-page heading="Account Journal">
      <amount-row toolbar heading [amount]="stmt.mny ?? 0">{{ stmt.name }}</amount-row>
      <record-list [loader]="loader">
        <amount-row
          *row="loader; let line"
          [mark]="line.kind === stmt.accountKind ? '' : '-'"
          [amount]="line.mny"
        >
          @if (labelOf(line); as label) {
            <span class="quiet">{{ label | translate }}:</span>
          }
          <span class="ref">{{ line.ownerCustRef }}</span>
        </amount-row>
      </record-list>
    </screen-page>
  `,
})
export class JournalReport extends WholeListPage<StmtLog> {
  private readonly journalService = inject(JournalService);
  /** The row that was tapped. */
  stmt!: Needed<Stmt>;

  protected fetch(): Reply<StmtLog[]> {
    const { journalService, stmt } = this;
    // The same account can be opened from different reports, and each has its own query for the
    // lines. Rows from the chart of accounts take the default branch.
    switch (stmt.dataType) {
      case StmtSource.INCOME_STATEMENT:
        return journalService.getIncomeStmtJournalEntryList(stmt);
      case StmtSource.BALANCE_SHEET:
        return journalService.getBalanceSheetStmtJournalEntryList(stmt);
      default:
        return journalService.getChartOfAccountJournalEntryList(stmt);
    }
  }

  /**
   * The template leaves out the label and its colon when this text is empty.
   */
  protected labelOf({ type }: StmtLog): string {
    return typeLabel('statementLog', type);
  }
}

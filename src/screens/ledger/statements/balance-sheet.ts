/*
 * Reads account figures up to the end of the report day, arranges them in sections, and offers
 * printing and a step down to the journal report of one account. One StatementAccounts object
 * serves both screen and print: readRows supplies the ids for the request, and printing takes
 * currStmtIdList from it.
 */
import { Component } from '@angular/core';
import { Reply, success } from '@app/core/entity/result';
import { today } from '@app/core/entity/today';
import { MessageText } from '@app/erp/entity/message-text';
import { BALANCE_GROUPS, balanceSheet, StatementSection } from '@app/fms/entity/statement';
import { Stmt, StmtSource } from '@app/fms/entity/stmt';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { kit } from '@screens/shared/page/kit';
import { ReportPage } from './report-page';
import { endOfDay } from './period-report';
import { StatementAccounts } from './statement-accounts';
import { StatementList } from './statement-list';

/** Assets, liabilities and equity at the end of today. */
@Component({
  selector: 'balance-sheet',
  imports: [kit, ActionMenu, StatementList],
  template: `
    <screen-page heading="Balance Sheet">
      <action-menu end [screen]="this" />
      <statement-list [sections]="record" (tapped)="gotoStmtDetail($event)" />
    </screen-page>
  `,
})
export class BalanceSheet extends ReportPage<StatementSection[]> {
  private readonly accounts = new StatementAccounts(BALANCE_GROUPS);
  /** The day of the statement. */
  private readonly reportDateList = today();

  override readonly options = [
    { text: MessageText.l_print_email, run: () => this.gotoPrintReport() },
  ];

  protected async read(): Reply<StatementSection[]> {
    // The day is fixed when the page is created, so a page left open past midnight keeps its date
    // on screen and in print.
    const query = { toDate: endOfDay(this.reportDateList) };
    const rows = await this.accounts.readRows((ids) =>
      this.reportService.generateBalanceSheetReport(ids, query),
    );
    return success(balanceSheet(rows).sections);
  }

  gotoPrintReport(): Promise<void> {
    const address = this.printService.getBalanceSheetData(
      this.accounts.currStmtIdList,
      this.reportDateList,
    );
    return this.print(address, `balancesheet_${this.reportDateList}`);
  }

  gotoStmtDetail(row: Stmt): void {
    // The mark goes on a copy, telling the journal report which statement the account was tapped
    // in while the row on screen stays as it was.
    const stmt = { ...row, dataType: StmtSource.BALANCE_SHEET };
    void this.navigation.push('JournalReport', { stmt });
  }
}

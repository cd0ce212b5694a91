/*
 * Shows the profit and loss of the chosen period: its totals on one card, then sections whose rows
 * open their journal lines. `read` has `accounts` pair each account with its amount, and
 * `incomeStatement` turns those rows into the record that the template draws. The accounts are
 * kept after the first successful read, so another period needs only new amounts.
 */
import { Component, inject } from '@angular/core';
import { Reply, success } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { LanguageService } from '@app/core/service/language-service';
import { MessageText } from '@app/erp/entity/message-text';
import { INCOME_GROUPS, incomeStatement } from '@app/fms/entity/statement';
import { Stmt, StmtSource } from '@app/fms/entity/stmt';
import { TotalList } from '@screens/shared/document/total-list';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { kit } from '@screens/shared/page/kit';
import { PeriodReport } from './period-report';
import { PeriodSelect } from './period-select';
import { StatementAccounts } from './statement-accounts';
import { StatementList } from './statement-list';

/**
 * Taken from the function, so the record's type follows whatever `incomeStatement` returns.
 */
type Statement = ReturnType<typeof incomeStatement>;

/** The profit and loss of a period. */
@Component({
  selector: 'income-stmt',
  imports: [kit, ActionMenu, PeriodSelect, StatementList, TotalList],
  template: `
    <screen-page heading="Profit & Loss">
      <action-menu end [screen]="this" />
      <period-select toolbar [screen]="this" />
      @if (record; as statement) {
        <div class="card"><total-list [totals]="statement.totals" /></div>
        <statement-list [sections]="statement.sections" (tapped)="gotoStmtDetail($event)" />
      }
    </screen-page>
  `,
})
export class IncomeStmt extends PeriodReport<Statement> {
  private readonly language = inject(LanguageService);
  /** The accounts of the last category aren't shown; they count only by their `val`. */
  private readonly accounts = new StatementAccounts([
    ...INCOME_GROUPS,
    TypeParam.STMT_CATGY_T_PROFIT,
  ]);

  /**
   * Replaces the empty list of `ReportPage`. The arrow functions keep `this` bound to the screen
   * when an entry is run.
   */
  override readonly options = [
    { text: MessageText.l_calculate, run: () => this.calculateCurrReport() },
    { text: MessageText.l_daily_profit_lost, run: () => this.gotoDailyProfitLostChart() },
    { text: MessageText.l_print_email, run: () => this.gotoPrintReport() },
  ];

  protected async read(): Reply<Statement> {
    // Both are taken before the wait for the accounts, so the request keeps the period with which
    // this read began, even if another is chosen meanwhile.
    const { currStmt, reportService } = this;
    const rows = await this.accounts.readRows((ids) =>
      reportService.generateIncomeReport(ids, currStmt),
    );
    return success(incomeStatement(rows, (text) => this.language.text(text)));
  }

  calculateCurrReport(): Promise<void> {
    // The request starts here. `calculate` waits for its reply and reads the report again only if
    // it succeeded.
    return this.calculate(this.reportService.calculateDailyIncomeReportTotal(this.currStmt));
  }

  gotoDailyProfitLostChart(): void {
    // Passes no period, so the chart opens with its own default one.
    void this.navigation.push('IncomeStmtDaily');
  }

  gotoPrintReport(): Promise<void> {
    // The ids are those of the accounts that `read` has fetched, so this depends on an earlier
    // read.
    const address = this.printService.getIncomeStmtData(
      this.accounts.currStmtIdList,
      this.reportDateList,
    );
    return this.print(address, `incomestmt_${this.reportDateList}`);
  }

  gotoStmtDetail(row: Stmt): void {
    // Later spreads win: the period's dates replace any that the row has, so the journal covers
    // the same days as the tapped amount.
    const stmt = { ...row, ...this.currStmt, dataType: StmtSource.INCOME_STATEMENT };
    void this.navigation.push('JournalReport', { stmt });
  }
}

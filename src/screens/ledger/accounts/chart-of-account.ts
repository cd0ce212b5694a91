/*
 * Shows the chart of accounts by category and leads from an account to its journal. The inherited
 * loader calls fetch once and marks the parents, whose rows are disabled and show no balance.
 * Sub-accounts are indented by their parId.
 */
import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Stmt } from '@app/fms/entity/stmt';
import { kit } from '@screens/shared/page/kit';
import { AmountRow } from '@screens/shared/report/amount-row';
import { AccountList } from './account-list';
import { activeAccounts } from './active-accounts';

/** The company's accounts with their balances. One without sub-accounts opens its lines. */
@Component({
  selector: 'chart-of-account',
  imports: [kit, AmountRow],
  template: `
    <screen-page heading="Chart of Account">
      <record-list [loader]="loader" [groupBy]="category" [headingOf]="categoryName">
        <amount-row
          *row="loader; let stmt"
          [amount]="balanceOf(stmt)"
          [disabled]="!!stmt.hasSub"
          (act)="gotoStmtDetail(stmt)"
        >
          <div [class.sub-account]="(stmt.parId ?? 0) > 0">{{ stmt.name }}</div>
        </amount-row>
      </record-list>
    </screen-page>
  `,
  styles: `
    .sub-account {
      padding-inline-start: 16px;
    }
  `,
})
export class ChartOfAccount extends AccountList {
  protected fetch(): Reply<Stmt[]> {
    // The session's owner limits the query to the signed-in user's company.
    const query = activeAccounts(this.shareDataService.userSession.owner);
    return this.chartOfAccountService.getChartOfAccountListByAttrOrdering(query);
  }

  protected gotoStmtDetail(stmt: Stmt): void {
    // The whole row is passed on, because JournalReport takes its heading and total from it.
    void this.navigation.push('JournalReport', { stmt });
  }
}

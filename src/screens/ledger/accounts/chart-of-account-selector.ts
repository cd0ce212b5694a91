/*
 * Offers the accounts that suit one side of a journal line and closes with the chosen one. The
 * opener sets dataType, fetch picks the service call by it, and the inherited loader groups and
 * marks the result. Rows with sub-accounts are disabled, so a tap can't reach selectStmt for them.
 */
import { Component } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';
import { AmountRow } from '@screens/shared/report/amount-row';
import { AccountList } from './account-list';

/** Chooses the account of a journal's line. An account with sub-accounts can't be chosen. */
@Component({
  selector: 'chart-of-account-selector',
  imports: [kit, AmountRow],
  template: `
    <screen-page heading="Chart of Account">
      <record-list [loader]="loader" [groupBy]="category" [headingOf]="categoryName">
        <amount-row
          *row="loader; let stmt"
          [amount]="balanceOf(stmt)"
          [disabled]="!!stmt.hasSub"
          (act)="selectStmt(stmt)"
        >
          {{ stmt.name }}
        </amount-row>
      </record-list>
    </screen-page>
  `,
})
export class ChartOfAccountSelector extends AccountList<Stmt> {
  /** The side of the line: `STMT_AK_CREDIT` or `STMT_AK_DEBIT`. */
  dataType!: Needed<number>;

  protected fetch(): Reply<Stmt[]> {
    switch (this.dataType) {
      case TypeParam.STMT_AK_CREDIT:
        return this.chartOfAccountService.getChartOfAccountListForCredit();
      case TypeParam.STMT_AK_DEBIT:
        return this.chartOfAccountService.getChartOfAccountListForDebit();
      default:
        // Any other side gets an empty list without a call to the server.
        return answer([]);
    }
  }

  protected selectStmt(stmt: Stmt): Promise<void> {
    // The caller receives the whole account, not just its id.
    return this.close(stmt);
  }
}

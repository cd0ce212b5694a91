import { inject } from '@angular/core';
import { dataOf, Reply } from '@app/core/entity/result';
import { ShareDataService } from '@app/core/service/share-data-service';
import { commaList } from '@app/core/util/fields';
import { Stmt } from '@app/fms/entity/stmt';
import { ChartOfAccountService } from '@app/fms/service/chart-of-account-service';
import { activeAccounts } from '../accounts/active-accounts';

/**
 * The accounts of a statement, which are read category by category and then kept. Create it in a
 * field initialiser, since it injects.
 */
export class StatementAccounts {
  private readonly chartOfAccountService = inject(ChartOfAccountService);
  private readonly owner = inject(ShareDataService).userSession.owner;
  private accounts?: Stmt[];

  constructor(private readonly groups: number[]) {}

  get currStmtIdList(): string {
    return commaList((this.accounts ?? []).map(({ stmtId }) => stmtId));
  }

  /** A row for each account, with the amount that `generate` answers for it, or else with 0. */
  async readRows(generate: (stmtIdList: string) => Reply<Stmt[]>): Promise<Stmt[]> {
    const accounts = (this.accounts ??= await this.readAccounts());
    const rows = await dataOf(generate(this.currStmtIdList));
    const answered = new Map(rows.map((row) => [row.stmtId, row]));
    return accounts.map((account) => {
      const { catgyVal, catgyName } = account;
      return { ...account, mny: 0, ...answered.get(account.stmtId), catgyVal, catgyName };
    });
  }

  private async readAccounts(): Promise<Stmt[]> {
    const results = await Promise.all(this.groups.map((group) => this.readChart(group)));
    if (results.every((result) => result.ok)) return results.flatMap(({ data }) => data);
    // A server may refuse a category because it has no accounts, or for any other reason. Only the
    // whole chart tells which, and a category that is wrongly left out would falsify the totals.
    const chart = await dataOf(this.readChart());
    return this.groups.flatMap((group) => chart.filter(({ catgyVal }) => catgyVal === group));
  }

  private readChart(catgyVal?: number): Reply<Stmt[]> {
    const query = { ...activeAccounts(this.owner), catgyVal };
    return this.chartOfAccountService.getChartOfAccountListByAttrOrdering(query);
  }
}

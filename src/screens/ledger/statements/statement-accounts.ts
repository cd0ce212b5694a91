import { inject } from '@angular/core';
import { dataOf, replaceRefusal, Reply } from '@app/core/entity/result';
import { ShareDataService } from '@app/core/service/share-data-service';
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

  /** The ids of the last statement that was answered. */
  get currStmtIdList(): string {
    return idListOf(this.accounts ?? []);
  }

  /** A row for each account, with the amount that `generate` answers for it, or else with 0. */
  async rows(generate: (stmtIdList: string) => Reply<Stmt[]>): Promise<Stmt[]> {
    const accounts = this.accounts ?? (await this.readAccounts());
    const rows = await dataOf(generate(idListOf(accounts)));
    // Not kept sooner: whatever refuses the statement may have refused a category too.
    this.accounts = accounts;
    const answered = new Map(rows.map((row) => [row.stmtId, row]));
    return accounts.map((account) => {
      const { catgyVal, catgyName } = account;
      return { ...account, mny: 0, ...answered.get(account.stmtId), catgyVal, catgyName };
    });
  }

  private async readAccounts(): Promise<Stmt[]> {
    return (await Promise.all(this.groups.map((group) => this.readGroup(group)))).flat();
  }

  /** A server may refuse a category that has no accounts. */
  private readGroup(catgyVal: number): Promise<Stmt[]> {
    const query = { ...activeAccounts(this.owner), catgyVal };
    const reply = this.chartOfAccountService.getChartOfAccountListByAttrOrdering(query);
    return dataOf(reply.then((result) => replaceRefusal(result, [])));
  }
}

function idListOf(accounts: Stmt[]): string {
  return accounts.map(({ stmtId }) => `${stmtId},`).join('');
}

/*
 * Gives account screens a loaded list, grouped by category, in which accounts with sub-accounts
 * are marked. A subclass supplies only fetch; its reply passes through markParents before the
 * loader holds it. The headings are looked up in that same list.
 */
import { Directive, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { Stmt } from '@app/fms/entity/stmt';
import { ChartOfAccountService } from '@app/fms/service/chart-of-account-service';
import { preload } from '@screens/base/loading/loader';
import { SessionPage } from '@screens/base/page/session-page';

/** Accounts under the headings of their categories. They are read once, when the screen opens. */
@Directive()
export abstract class AccountList<R = void> extends SessionPage<R> {
  protected readonly chartOfAccountService = inject(ChartOfAccountService);
  readonly loader = preload(() => mapReply(this.fetch(), markParents));

  protected readonly category = ({ catgyVal }: Stmt) => String(catgyVal);
  protected readonly categoryName = (category: string) =>
    this.chartOfAccountList.find((stmt) => this.category(stmt) === category)?.catgyName ?? '';

  protected abstract fetch(): Reply<Stmt[]>;

  get chartOfAccountList(): Stmt[] {
    // Until the loader has a value the list is empty, so headings fall back to an empty text.
    return this.loader.value ?? [];
  }

  /** An account with sub-accounts shows none. */
  protected balanceOf({ hasSub, mny = 0 }: Stmt): number | undefined {
    return hasSub ? undefined : mny;
  }
}

function markParents(accounts: Stmt[]): Stmt[] {
  // An account is a parent if another row names it as parId, so the order of rows doesn't matter.
  // If account 5 has parId 2, account 2 gets hasSub true.
  const parents = new Set(accounts.map(({ parId }) => parId));
  return accounts.map((stmt) => ({ ...stmt, hasSub: parents.has(stmt.stmtId) }));
}

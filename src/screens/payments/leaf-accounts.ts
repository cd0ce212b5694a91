import { Stmt } from '@app/fms/entity/stmt';

/** The accounts that have none below them. Money is booked only on these. */
export function leafAccounts(accounts: Stmt[]): Stmt[] {
  const parents = new Set(accounts.map(({ parId }) => parId));
  return accounts.filter(({ stmtId }) => !parents.has(stmtId));
}

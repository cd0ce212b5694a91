import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { Ent } from '@app/crm/entity/ent';
import { users } from '@server/channel/tables';
import { NOT_DELETED } from '@server/store/codes';
import { Criteria, Except, Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { ents, signInCounts, webSites } from './tables';

/*
 * The directory of all companies and their user accounts. Sign-in, registration and the creation of
 * a customer or supplier need it; nothing read here is to be answered to a caller as it is.
 */

const { COMMON_ACTIVE: stat } = StatusParam;

export type UserAccount = Row<typeof users>;

export const MOBILE_NUMBER = /^\+?[\d -]{6,20}$/;

/** Inserts a company with the code that its users can type at sign-in, and gives its empty store. */
export function insertCompany({ everywhere }: Store, ent: Partial<Ent>) {
  const { entId } = everywhere.insert(ents, { fullName: ent.name, crtDate: today(), stat, ...ent });
  const entCode = `C${String(entId).padStart(5, '0')}`;
  everywhere.update(ents, entId, { entCode, userCode: entCode });
  return { entId, store: everywhere.of(entId) };
}

export function updateCompany({ everywhere }: Store, entId: number, changes: Partial<Ent>): void {
  everywhere.update(ents, entId, changes);
}

/** The accounts of that name, but for those that were deleted, alone or with their company. */
function findAccounts(
  { everywhere }: Store,
  typed: string,
  criteria: Criteria<UserAccount>,
): UserAccount[] {
  const userName = toUserName(typed);
  // Customers and suppliers who can't sign in have an account without a name.
  if (!userName) return [];
  return everywhere
    .find(users, { stat: NOT_DELETED, ...criteria, userName })
    .filter(({ owner }) => everywhere.count(ents, { entId: owner, stat: NOT_DELETED }) > 0);
}

/** The active accounts of that name, of whatever company or of the one with the given code. */
export function findActiveAccounts(store: Store, typed: string, entCode = ''): UserAccount[] {
  const coded = entCode ? store.everywhere.find(ents, { entCode }) : undefined;
  return findAccounts(store, typed, { owner: coded?.map(({ entId }) => entId), stat });
}

export function passwordHashOf({ everywhere }: Store, userId: number): Buffer | undefined {
  return everywhere.blob(users, 'secret', userId);
}

/** The site of an account's company. A customer's or supplier's company has none. */
export function siteOf(store: Store, { owner }: UserAccount) {
  return store.of(owner).first(webSites, {});
}

/** Enables, disables or deletes a company together with its site. */
export function setSiteStatus(store: Store, entId: number, stat: number): void {
  updateCompany(store, entId, { stat });
  store.of(entId).update(webSites, { owner: entId }, { stat });
}

export function countSignIn(anyStore: Store, { owner, userId }: UserAccount): void {
  const store = anyStore.of(owner);
  const key = { day: today(), userId };
  const { signInCountId, count } =
    store.first(signInCounts, key) ?? store.insert(signInCounts, key);
  store.update(signInCounts, signInCountId, { count: count + 1 });
}

export function updateAccount(
  { everywhere }: Store,
  userId: number,
  changes: Partial<UserAccount>,
): void {
  everywhere.update(users, userId, changes);
}

/** Whether a company that uses the system has the name. Deleted ones, customers and suppliers don't count. */
export function isCompanyNameTaken({ everywhere }: Store, name: string): boolean {
  return everywhere.count(webSites, { name, stat: NOT_DELETED }) > 0;
}

/** Whether a user of any company, other than the given one, has the name. */
export function isUserNameTaken(store: Store, typed: string, userId = 0): boolean {
  return findAccounts(store, typed, { userId: new Except(userId) }).length > 0;
}

/** A user name as accounts hold it: a mobile number is the same one with blanks, dashes or a plus. */
export function toUserName(typed: string): string {
  const name = typed.trim();
  return MOBILE_NUMBER.test(name) ? name.replace(/\D/g, '') : name;
}

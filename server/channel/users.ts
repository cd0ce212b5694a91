import { ReadonlyStore } from '@server/store/store';
import { users } from './tables';

/** The full name of one of the company's users; empty for any other id. */
export function nameOfUser(store: ReadonlyStore, userId: number): string {
  return store.get(users, userId)?.fullName ?? '';
}

/** A Chinese name begins with the last name, and has no space. */
export function fullNameOf(firstName: string, lastName: string): string {
  const chinese = lastName + firstName;
  return /^\p{Script=Han}+$/u.test(chinese) ? chinese : `${firstName} ${lastName}`;
}

import { ReadonlyStore } from '@server/store/store';
import { users } from './tables';

/** The full name of one of the company's users; empty for any other id. */
export function nameOfUser(store: ReadonlyStore, userId: number): string {
  return store.get(users, userId)?.fullName ?? '';
}

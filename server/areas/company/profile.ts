import { Store } from '@server/store/store';
import { transProfiles } from './tables';

export function homeCurr(store: Store): string {
  return store.first(transProfiles, {})?.curr ?? '';
}

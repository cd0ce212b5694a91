import { ReadonlyStore } from '@server/store/store';
import { transProfiles } from './tables';

export function homeCurr(store: ReadonlyStore): string {
  return store.first(transProfiles, {})?.curr ?? '';
}

/** The code of the company's country: "SG". */
export function homeCountry(store: ReadonlyStore): string {
  return store.first(transProfiles, {})?.loc ?? '';
}

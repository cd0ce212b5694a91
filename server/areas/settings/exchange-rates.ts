import { homeCurr } from '@server/areas/company/profile';
import { Store } from '@server/store/store';
import { exchangeRates } from './tables';

/** What one unit of a currency is worth in the company's own, by the company's list. */
export function listedRate(store: Store, curr: string): number | undefined {
  const home = homeCurr(store);
  return curr === home ? 1 : store.first(exchangeRates, { frCurr: curr, toCurr: home })?.rate;
}

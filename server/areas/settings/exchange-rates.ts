import { cents } from '@app/core/entity/money';
import { SystemParam } from '@app/core/entity/system-param';
import { homeCurr } from '@server/areas/company/profile';
import { Store } from '@server/store/store';
import { exchangeRates } from './tables';

/** What one unit of a currency is worth in the company's own, by the company's list. */
export function listedRate(store: Store, curr: string): number | undefined {
  const home = homeCurr(store);
  return curr === home ? 1 : store.first(exchangeRates, { frCurr: curr, toCurr: home })?.rate;
}

/** A price of another company in the company's own currency, to the cent if it has to be converted. */
export function inHomeCurr(store: Store, price: number, curr: string): number {
  const rate = listedRate(store, curr) ?? 1;
  return rate === 1 ? price : cents(price * rate);
}

/** The currency columns of a document. Without a rate of its own it takes the listed one, else 0. */
export function currencyOf(store: Store, curr: string, rate?: number) {
  const home = homeCurr(store);
  if (!curr || curr === home) {
    return { curr, otherCurr: SystemParam.RS_NO, toCurr: '', toCurrRate: 1 };
  }
  const toCurrRate = rate || listedRate(store, curr) || 0;
  return { curr, otherCurr: SystemParam.RS_YES, toCurr: home, toCurrRate };
}

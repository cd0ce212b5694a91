/** How many units of `toCurr` one unit of `frCurr` is worth. */
export class ExchangeRate {
  exchangeRateId?: number;
  type?: number;
  frCurr?: string;
  toCurr?: string;
  rate?: number;
  owner?: number;
}

import { schema } from '@app/core/entity/schema';

/** How many units of `toCurr` one unit of `frCurr` is worth. */
export class ExchangeRate {
  exchangeRateId?: number;
  type?: number;
  frCurr?: string;
  toCurr?: string;
  rate?: number;
  owner?: number;

  static readonly schema = schema<ExchangeRate>('ExchangeRate', {
    exchangeRateId: 'int',
    type: 'int',
    rate: 'real',
    owner: 'int',
  });
}

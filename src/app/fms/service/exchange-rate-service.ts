/*
 * Fetches exchange rates as a list, filtered by type, currencies or owner.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { ExchangeRate } from '../entity/exchange-rate';

@Injectable({ providedIn: 'root' })
export class ExchangeRateService extends ActionService {
  /**
   * Without an argument no criterion is set. The direction counts: `frCurr` and `toCurr` are sent
   * as separate criteria.
   */
  getCompanyExchangeRateList = (rate: ExchangeRate = {}) =>
    this.ask(
      'mny/getExchangeRateList.action',
      asList(ExchangeRate),
      fields('exchangeRate', rate, ['type', 'frCurr', 'toCurr', 'owner']),
    );
}

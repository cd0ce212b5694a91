import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { ExchangeRate } from '../entity/exchange-rate';

@Injectable({ providedIn: 'root' })
export class ExchangeRateService {
  private readonly _requestService = inject(RequestService);

  getCompanyExchangeRateList(rate: ExchangeRate = {}): Reply<ExchangeRate[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getExchangeRateList.action',
      params: fields('exchangeRate', rate, ['type', 'frCurr', 'toCurr', 'owner']),
      read: asList(ExchangeRate),
    });
  }
}

import { inject } from '@angular/core';
import { mapReply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { ExchangeRateService } from '@app/fms/service/exchange-rate-service';
import { preload } from '@screens/base/loading/loader';

/** The currencies in which a document can be written. Create it in a field initialiser. */
export class CurrencyChoice {
  private readonly exchangeRateService = inject(ExchangeRateService);
  private readonly homeCurr = inject(ShareDataService).transProfile.curr;

  /** The company's own currency, and then those of its list. */
  readonly currExchangeRateList = preload(() =>
    mapReply(this.exchangeRateService.getCompanyExchangeRateList(), (rates) => [
      { frCurr: this.homeCurr, rate: 1 },
      ...rates,
    ]),
  );

  /** What choosing `curr` changes on a document. One that isn't listed leaves the rate as it is. */
  changesFor({ toCurrRate }: { toCurrRate?: number }, curr: string) {
    const isForeign = curr !== this.homeCurr;
    const listed = this.currExchangeRateList.value?.find(({ frCurr }) => frCurr === curr);
    return {
      curr,
      otherCurr: isForeign ? SystemParam.RS_YES : SystemParam.RS_NO,
      toCurr: isForeign ? this.homeCurr : '',
      toCurrRate: listed?.rate ?? toCurrRate,
    };
  }
}

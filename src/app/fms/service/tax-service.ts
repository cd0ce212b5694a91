import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { Tax } from '../entity/tax';

@Injectable({ providedIn: 'root' })
export class TaxService {
  private readonly _requestService = inject(RequestService);

  getCompanyTaxList(tax: Tax): Reply<Tax[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getTaxList.action',
      params: fields('tax', tax, ['type', 'stat', 'owner']),
      read: asList(Tax),
    });
  }
}

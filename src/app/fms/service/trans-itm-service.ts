import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList, asOutcome, asRecord } from '@app/core/util/readers';
import { TransItm } from '../entity/trans-itm';

type Line = Partial<TransItm>;

const KEYS = ['transItmId', 'transId', 'transType'] satisfies (keyof TransItm)[];

/** The lines of invoices. */
@Injectable({ providedIn: 'root' })
export class TransItmService {
  private readonly _requestService = inject(RequestService);

  getTransItmList(transItm: Line): Reply<TransItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getTransItmList.action',
      params: fields('transItm', transItm, KEYS),
      read: asList(TransItm),
    });
  }

  getTransItmByAttr(transItm: Line): Reply<TransItm> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getTransItmByAttr.action',
      params: fields('transItm', transItm, KEYS),
      read: asRecord(TransItm),
    });
  }

  updateTransItmQty(transItm: Line): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateTransItmQty.action',
      params: fields('transItm', transItm, [...KEYS, 'prodTransItmId', 'prodId', 'qty']),
      read: asOutcome,
    });
  }
}

import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { ProdTrans } from '../entity/prod-trans';
import { orderQuery } from './prod-trans-service';

/** The table bookings of a restaurant. */
@Injectable({ providedIn: 'root' })
export class BookingTransService {
  private readonly _requestService = inject(RequestService);

  getBookingSaleProdTransList(prodTrans: Partial<ProdTrans>): Reply<ProdTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getBookingSaleProdTransList.action',
      params: orderQuery(prodTrans),
      read: asList(ProdTrans),
    });
  }

  confirmBookingSalesProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/confirmBookingSalesProdTransList.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  cancelBookingSalesProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/cancelBookingSalesProdTransList.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  /** Makes a counter order of a booking, and answers that order. */
  transferBookingAsSalesProdTrans(prodTrans: Partial<ProdTrans>): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/transferBookingAsSalesProdTrans.action',
      params: fields('prodTrans', prodTrans, ['prodTransId']),
      read: asRecord(ProdTrans),
    });
  }
}

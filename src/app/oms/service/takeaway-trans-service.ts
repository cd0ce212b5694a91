import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { ProdTrans } from '../entity/prod-trans';
import { orderQuery } from './prod-trans-service';

/** Takeaway orders, from the kitchen to their delivery. */
@Injectable({ providedIn: 'root' })
export class TakeawayTransService {
  private readonly _requestService = inject(RequestService);

  getTakeawaySaleProdTransList(prodTrans: Partial<ProdTrans>): Reply<ProdTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getTakeawaySaleProdTransList.action',
      params: orderQuery(prodTrans),
      read: asList(ProdTrans),
    });
  }

  /** Those that have gone to the kitchen and are yet to be delivered. */
  getTakeawaySaleProdTransListForDelivered(prodTrans: Partial<ProdTrans>): Reply<ProdTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getTakeawaySaleProdTransListForDelivered.action',
      params: orderQuery(prodTrans),
      read: asList(ProdTrans),
    });
  }

  openTakeawaySalesKitchenJob(prodTrans: Partial<ProdTrans>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/openTakeawaySalesKitchenJob.action',
      params: fields('prodTrans', prodTrans, ['prodTransId']),
      read: asMessage,
    });
  }

  deliveredTakeawaySalesProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/deliveredTakeawaySalesProdTransList.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }
}

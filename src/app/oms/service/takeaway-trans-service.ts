import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { ProdTrans } from '../entity/prod-trans';
import { orderQuery } from './prod-trans-service';

/** Takeaway orders, from the kitchen to their delivery. */
@Injectable({ providedIn: 'root' })
export class TakeawayTransService extends ActionService {
  getTakeawaySaleProdTransList = (prodTrans: Partial<ProdTrans>) =>
    this.ask('trans/getTakeawaySaleProdTransList.action', asList(ProdTrans), orderQuery(prodTrans));

  /** Those that have gone to the kitchen and are yet to be delivered. */
  getTakeawaySaleProdTransListForDelivered = (prodTrans: Partial<ProdTrans>) =>
    this.ask(
      'trans/getTakeawaySaleProdTransListForDelivered.action',
      asList(ProdTrans),
      orderQuery(prodTrans),
    );

  openTakeawaySalesKitchenJob = (prodTrans: Partial<ProdTrans>) =>
    this.ask(
      'trans/openTakeawaySalesKitchenJob.action',
      asMessage,
      fields('prodTrans', prodTrans, ['prodTransId']),
    );

  deliveredTakeawaySalesProdTransList = (prodTransIdList: Ids) =>
    this.ask('trans/deliveredTakeawaySalesProdTransList.action', asMessage, { prodTransIdList });
}

import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Id, Ids } from '@app/core/util/fields';
import { asMessage, asText } from '@app/core/util/readers';
import { ProdTrans } from '../entity/prod-trans';

type Order = Partial<ProdTrans>;

/** Turns an order that the company received into a distribute purchase from its own supplier. */
@Injectable({ providedIn: 'root' })
export class OrderTransferService {
  private readonly _requestService = inject(RequestService);

  transferSalesListToRelPurchase(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/transferSalesListToRelPurchase.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  transferRelPurchaseListToRelPurchase(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/transferRelPurchaseListToRelPurchase.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  transferSalesToRelPurchase({ prodTransId }: Order, supplier: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/transferSalesToRelPurchase.action',
      params: { 'prodTrans.prodTransId': prodTransId, 'relPurchase.frId': supplier },
      read: asMessage,
    });
  }

  transferRelPurchaseToRelPurchase({ prodTransId }: Order, supplier: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/transferRelPurchaseToRelPurchase.action',
      params: { 'prodTrans.prodTransId': prodTransId, 'relPurchase.frId': supplier },
      read: asMessage,
    });
  }

  checkAndGetSalesSameRelSupplier({ prodTransId }: Order): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/checkAndGetSalesSameRelSupplier.action',
      params: { 'prodTrans.prodTransId': prodTransId },
      read: asText,
    });
  }

  checkAndGetRelPurchaseSameRelSupplier({ prodTransId }: Order): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/checkAndGetRelPurchaseSameRelSupplier.action',
      params: { 'prodTrans.prodTransId': prodTransId },
      read: asText,
    });
  }
}

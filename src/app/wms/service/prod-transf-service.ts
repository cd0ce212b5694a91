import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { ProdTransf } from '../entity/prod-transf';

type Deliveries = Reply<{ ProdTransf: ProdTransf[] }>;

/** Delivery orders and goods receipts. */
@Injectable({ providedIn: 'root' })
export class ProdTransfService {
  private readonly _requestService = inject(RequestService);

  /** Drafts one with all that an order has not delivered yet. */
  createDOWithItmsByTrans(transId: Id): Reply<ProdTransf> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/createDOWithItmsByTrans.action',
      params: { 'prodTransf.transId': transId },
    });
  }

  getProdTransfListByAttr(prodTransf: Partial<ProdTransf>): Deliveries {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfList.action',
      params: fields('prodTransf', prodTransf, [
        'prodTransfId',
        'transId',
        'type',
        'prodType',
        'ref',
        'custRef',
        'frId',
        'toId',
        'stat',
        'owner',
      ]),
    });
  }

  /** Those of an order that still have to be delivered, or received. */
  getProdTransfListForPendingDlvy(transId: Id): Deliveries {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfListForPendingDlvy.action',
      params: { 'prodTransf.transId': transId },
    });
  }

  /** Those of an order that no invoice bills yet. */
  getProdTransfListForProdTransInv(transId: Id): Deliveries {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfListForInv.action',
      params: { 'prodTransf.transId': transId },
    });
  }

  delyProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/delyProdTransfList.action',
      params: { prodTransfIdList },
    });
  }

  cancelProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/cancelProdTransfList.action',
      params: { prodTransfIdList },
    });
  }

  deleteProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/deleteProdTransfListByStat.action',
      params: { prodTransfIdList },
    });
  }
}

import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { ProdTransf } from '../entity/prod-transf';

/** Delivery orders and goods receipts. */
@Injectable({ providedIn: 'root' })
export class ProdTransfService {
  private readonly _requestService = inject(RequestService);

  /** Drafts a delivery order for the undelivered rest of an order. */
  createDOWithItmsByTrans(transId: Id): Reply<ProdTransf> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/createDOWithItmsByTrans.action',
      params: { 'prodTransf.transId': transId },
      read: asRecord(ProdTransf),
    });
  }

  getProdTransfListByAttr(prodTransf: Partial<ProdTransf>): Reply<ProdTransf[]> {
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
      read: asList(ProdTransf),
    });
  }

  /** An order's delivery orders or goods receipts that are not completed yet. */
  getProdTransfListForPendingDlvy(transId: Id): Reply<ProdTransf[]> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfListForPendingDlvy.action',
      params: { 'prodTransf.transId': transId },
      read: asList(ProdTransf),
    });
  }

  /** An order's delivery orders or goods receipts that are not invoiced yet. */
  getProdTransfListForProdTransInv(transId: Id): Reply<ProdTransf[]> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfListForInv.action',
      params: { 'prodTransf.transId': transId },
      read: asList(ProdTransf),
    });
  }

  delyProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/delyProdTransfList.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  cancelProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/cancelProdTransfList.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  deleteProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/deleteProdTransfListByStat.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }
}

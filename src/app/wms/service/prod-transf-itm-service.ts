import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { ProdTransfItm } from '../entity/prod-transf-itm';

const QUERY_FIELDS = ['prodTransfId', 'prodId', 'ordering'] satisfies (keyof ProdTransfItm)[];

/** The lines of delivery orders, goods receipts and receiving orders. */
@Injectable({ providedIn: 'root' })
export class ProdTransfItmService {
  private readonly _requestService = inject(RequestService);

  getProdTransfItmById(prodTransfItmId: Id): Reply<ProdTransfItm> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfItmById.action',
      params: { prodTransfItmId },
      read: asRecord(ProdTransfItm),
    });
  }

  updateProdTransfItmQty(prodTransfItm: ProdTransfItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/updateProdTransfItmQty.action',
      params: fields('prodTransfItm', prodTransfItm, [
        'prodTransfId',
        'prodTransfItmId',
        'prodTransItmId',
        'prodId',
        'qty',
      ]),
      read: asOutcome,
    });
  }

  getProdTransfItmList(prodTransfItm: Partial<ProdTransfItm>): Reply<ProdTransfItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfItmList.action',
      params: fields('prodTransfItm', prodTransfItm, QUERY_FIELDS),
      read: asList(ProdTransfItm),
    });
  }

  getProdTransfItmListWithExpireDate(
    prodTransfItm: Partial<ProdTransfItm>,
  ): Reply<ProdTransfItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfItmListWithExpireDate.action',
      params: fields('prodTransfItm', prodTransfItm, QUERY_FIELDS),
      read: asList(ProdTransfItm),
    });
  }

  deleteProdTransfItmList(prodTransfItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/deleteProdTransfItmList.action',
      params: { prodTransfItmIdList },
      read: asMessage,
    });
  }
}

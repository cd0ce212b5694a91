import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { QUERY_FIELDS } from '@app/wms/service/prod-transf-service';

/** The delivery orders that the server makes of approved rental contracts. */
@Injectable({ providedIn: 'root' })
export class RentalTransfService {
  private readonly _requestService = inject(RequestService);

  getRentalContractDOList(prodTransf: ProdTransf): Reply<ProdTransf[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalContractDOList.action',
      params: fields('prodTransf', prodTransf, [...QUERY_FIELDS, ...PERIOD_AND_PAGING]),
      read: asList(ProdTransf),
    });
  }

  getRentalDOByAttr(prodTransf: ProdTransf): Reply<ProdTransf> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalDOByAttr.action',
      params: fields('prodTransf', prodTransf, QUERY_FIELDS),
      read: asRecord(ProdTransf),
    });
  }

  saveRentalDOAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/saveRentalDOAllData.action',
      params,
      read: asMessage,
    });
  }

  doneRentalDOAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/doneRentalDOAllData.action',
      params,
      read: asMessage,
    });
  }

  cancelRentalDOAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/cancelRentalDOAllData.action',
      params,
      read: asMessage,
    });
  }

  enableRentalContractDOList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/enableRentalContractDOList.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  cancelRentalDOList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/cancelRentalDOList.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  deliveryRentalContractDOList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/delyProdTransfList.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  resetPickingRentalContractDOList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/resetPickingProdTransfList.action',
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

import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asMessage, asOptional, asOutcome, asText } from '@app/core/util/readers';
import { ProdTransf } from '../entity/prod-transf';
import { ProdTransfItm } from '../entity/prod-transf-itm';

/** The receiving order of a goods receipt, on which what has arrived is gathered. */
@Injectable({ providedIn: 'root' })
export class ReceivingService {
  private readonly _requestService = inject(RequestService);

  /** The next free batch number. */
  getAutoBatchNumber(): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCustSeqValByName.action',
      params: { 'custSeq.name': TypeParam.CUSTSEQ_BATCH_NUMBER },
      read: asText,
    });
  }

  /** The first line makes the receiving order. */
  createReceivingItm({ prodTransfId, owner }: ProdTransf, prodTransfItm: ProdTransfItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/createReceivingItm.action',
      params: {
        'prodTransf.prodTransfId': prodTransfId,
        ...fields('prodTransfItm', prodTransfItm, ['prodTransfItmId', 'qty', 'batchRef', 'date1']),
        'receivingTransf.owner': owner,
      },
      read: asOutcome,
    });
  }

  /** While there is none, the server may also answer a record without an id. */
  getReceivingTransfByTransf({ prodTransfId, owner }: ProdTransf): Reply<ProdTransf | null> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getReceivingTransfByTransf.action',
      params: { 'prodTransf.prodTransfId': prodTransfId, 'receivingTransf.owner': owner },
      read: asOptional(ProdTransf),
    });
  }

  deleteROItmList(prodTransfItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/deleteReceivingProdTransfItmList.action',
      params: { prodTransfItmIdList },
      read: asMessage,
    });
  }

  /** Finishes a receiving order, which puts its goods in stock. */
  receivingProdTransf(prodTransfId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/receivingProdTransf.action',
      params: { 'receivingTransf.prodTransfId': prodTransfId },
      read: asOutcome,
    });
  }

  cancelReceivingTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/cancelProdTransfList.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  deleteReceivingTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/deleteProdTransfListByStat.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }
}

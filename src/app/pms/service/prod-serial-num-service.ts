import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, Params } from '@app/core/util/fields';
import { asMessage, asRawText } from '@app/core/util/readers';
import { Invt } from '@app/wms/entity/invt';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { ProdSerialNumLog } from '../entity/prod-serial-num-log';

/** The client has no record for a serial number, so their lists are answered as the server's JSON. */
@Injectable({ providedIn: 'root' })
export class ProdSerialNumService {
  private readonly _requestService = inject(RequestService);

  createProdSerialNumListByInvtItm(invtItm: InvtItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/createProdSerialNumListByInvtItm.action',
      params: fields('invtItm', invtItm, ['invtItmId']),
      read: asMessage,
    });
  }

  createProdSerialNumListByInvt(invt: Invt): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/createProdSerialNumListByInvt.action',
      params: fields('invt', invt, ['invtId']),
      read: asMessage,
    });
  }

  getProdSerialNumList(query: { prodSerialNumId?: number; serialNum?: string }): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdSerialNumList.action',
      params: {
        'prodSerialNum.prodSerialNumId': query.prodSerialNumId,
        'prodSerialNum.code': query.serialNum,
      },
      read: asRawText,
    });
  }

  getProdSerialNumListByInvt(invt: Invt): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdSerialNumListByInvt.action',
      params: fields('invt', invt, ['invtId']),
      read: asRawText,
    });
  }

  registerProdSerialNumListById(prodSerialNumIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/registerProdSerialNumListById.action',
      params: { prodSerialNumIdList },
      read: asMessage,
    });
  }

  registerProdSerialNumListByCode(prodSerialNumCodeList: string): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/registerProdSerialNumListByCode.action',
      params: { prodSerialNumCodeList },
      read: asMessage,
    });
  }

  registerProdSerialNumForReceivingItm(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/registerProdSerialNumForReceivingItm.action',
      params,
      read: asMessage,
    });
  }

  registerProdSerialNumForInvtItm(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/registerProdSerialNumForInvtItm.action',
      params,
      read: asMessage,
    });
  }

  registerProdSerialNumForDeliveryOrder(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/registerProdSerialNumForDeliveryOrder.action',
      params,
      read: asMessage,
    });
  }

  registerProdSerialNumListWithProdSerialNumLogAttr(
    prodSerialNumCodeList: string,
    log: ProdSerialNumLog,
  ): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/registerProdSerialNumListWithProdSerialNumLogAttr.action',
      params: { prodSerialNumCodeList, ...fields('prodSerialNumLog', log, ['text1', 'text2']) },
      read: asMessage,
    });
  }

  deleteProdSerialNumList(prodSerialNumIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdSerialNumListByStat.action',
      params: { prodSerialNumIdList },
      read: asMessage,
    });
  }
}

import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { Invt } from '@app/wms/entity/invt';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { ProdCode } from '../entity/prod-code';
import { ProdCodeLog } from '../entity/prod-code-log';

/** Product IDs: codes of which each stands for one piece. */
@Injectable({ providedIn: 'root' })
export class ProdCodeService {
  private readonly _requestService = inject(RequestService);

  createProdCodeListByInvtItm(invtItm: InvtItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/createProdCodeListByInvtItm.action',
      params: fields('invtItm', invtItm, ['invtItmId']),
      read: asMessage,
    });
  }

  createProdCodeListByInvt(invt: Invt): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/createProdCodeListByInvt.action',
      params: fields('invt', invt, ['invtId']),
      read: asMessage,
    });
  }

  getProdCodeList(prodCode: Partial<ProdCode>): Reply<ProdCode[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdCodeList.action',
      params: fields('prodCode', prodCode, ['prodCodeId', 'code', 'owner', ...PAGING]),
      read: asList(ProdCode),
    });
  }

  getProdCodeListByInvt(invt: Partial<Invt>): Reply<ProdCode[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdCodeListByInvt.action',
      params: fields('invt', invt, ['invtId']),
      read: asList(ProdCode),
    });
  }

  registerProdCodeListById(prodCodeIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/registerProdCodeListById.action',
      params: { prodCodeIdList },
      read: asMessage,
    });
  }

  registerProdCodeListByCode(prodCodeCodeList: string): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/registerProdCodeListByCode.action',
      params: { prodCodeCodeList },
      read: asMessage,
    });
  }

  registerProdCodeListWithProdCodeLogAttr(prodCodeCodeList: string, log: ProdCodeLog): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/registerProdCodeListWithProdCodeLogAttr.action',
      params: { prodCodeCodeList, ...fields('prodCodeLog', log, ['text1', 'text2']) },
      read: asMessage,
    });
  }

  deleteProdCodeList(prodCodeIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdCodeListByStat.action',
      params: { prodCodeIdList },
      read: asMessage,
    });
  }
}

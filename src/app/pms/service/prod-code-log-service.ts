import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { ProdCodeLog } from '../entity/prod-code-log';

@Injectable({ providedIn: 'root' })
export class ProdCodeLogService {
  private readonly _requestService = inject(RequestService);

  getProdCodeLogListForPublic(log: ProdCodeLog): Reply<ProdCodeLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdCodeLogListForPublic.action',
      params: fields('prodCodeLog', log, ['prodCodeId', 'prodCode']),
      read: asList(ProdCodeLog),
    });
  }

  getProdCodeLogList(log: ProdCodeLog): Reply<ProdCodeLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdCodeLogList.action',
      params: fields('prodCodeLog', log, ['prodCodeId', 'prodCode', 'ordering']),
      read: asList(ProdCodeLog),
    });
  }

  auditProdCodeLogListByAttr(log: ProdCodeLog): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/auditProdCodeLogListByAttr.action',
      params: fields('prodCodeLog', log, ['prodCodeLogId', 'prodCodeId', 'prodCode']),
      read: asMessage,
    });
  }
}

import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asNumber } from '@app/core/util/readers';
import { ProdCodePool } from '../entity/prod-code-pool';

const QUERY_FIELDS = ['owner', 'prodCodeId', 'prodCode', 'stat'] satisfies (keyof ProdCodePool)[];

@Injectable({ providedIn: 'root' })
export class ProdCodePoolService {
  private readonly _requestService = inject(RequestService);

  getProdCodePoolListCount(pool: ProdCodePool): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdCodePoolListCount.action',
      params: fields('prodCodePool', pool, QUERY_FIELDS),
      read: asNumber,
    });
  }

  getProdCodePoolList(pool: ProdCodePool): Reply<ProdCodePool[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdCodePoolList.action',
      params: fields('prodCodePool', pool, [...QUERY_FIELDS, ...PAGING]),
      read: asList(ProdCodePool),
    });
  }

  deleteProdCodePoolList(prodCodePoolIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdCodePoolListByStat.action',
      params: { prodCodePoolIdList },
      read: asMessage,
    });
  }
}

import { inject, Injectable } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asMessage, asNumber, asRawText } from '@app/core/util/readers';

interface PoolQuery extends BaseEntity {
  owner?: number;
  prodSerialNumId?: number;
  prodSerialNum?: string;
  stat?: number;
}

const QUERY_FIELDS = [
  'owner',
  'prodSerialNumId',
  'prodSerialNum',
  'stat',
] satisfies (keyof PoolQuery)[];

@Injectable({ providedIn: 'root' })
export class ProdSerialNumPoolService {
  private readonly _requestService = inject(RequestService);

  getProdSerialNumPoolListCount(query: PoolQuery): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdSerialNumPoolListCount.action',
      params: fields('prodSerialNumPool', query, QUERY_FIELDS),
      read: asNumber,
    });
  }

  /** Answers the server's JSON, since the client has no record for an entry of the pool. */
  getProdSerialNumPoolList(query: PoolQuery): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdSerialNumPoolList.action',
      params: fields('prodSerialNumPool', query, [...QUERY_FIELDS, ...PAGING]),
      read: asRawText,
    });
  }

  deleteProdSerialNumPoolList(prodSerialNumPoolIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdSerialNumPoolListByStat.action',
      params: { prodSerialNumPoolIdList },
      read: asMessage,
    });
  }
}

/*
 * Counts, lists and deletes the entries of the serial number pool. One `PoolQuery` serves both the
 * count and the list; the list adds paging and answers text that the caller must parse.
 */
import { Injectable } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asMessage, asNumber, asRawText } from '@app/core/util/readers';

/**
 * Exists for type checking only and isn't exported; callers pass an object of this shape.
 */
interface PoolQuery extends BaseEntity {
  owner?: number;
  prodSerialNumId?: number;
  prodSerialNum?: string;
  stat?: number;
}

/**
 * Shared so that the count and the list filter alike.
 */
const QUERY_FIELDS = [
  'owner',
  'prodSerialNumId',
  'prodSerialNum',
  'stat',
] satisfies (keyof PoolQuery)[];

@Injectable({ providedIn: 'root' })
export class ProdSerialNumPoolService extends ActionService {
  getProdSerialNumPoolListCount = (query: PoolQuery) =>
    this.ask(
      'prod/getProdSerialNumPoolListCount.action',
      asNumber,
      fields('prodSerialNumPool', query, QUERY_FIELDS),
    );

  /** Answers the server's JSON, since the client has no record for an entry of the pool. */
  getProdSerialNumPoolList = (query: PoolQuery) =>
    this.ask(
      'prod/getProdSerialNumPoolList.action',
      asRawText,
      fields('prodSerialNumPool', query, [...QUERY_FIELDS, ...PAGING]),
    );

  /**
   * Takes ids of pool entries, which are not the `prodSerialNumId` of the query.
   */
  deleteProdSerialNumPoolList = (prodSerialNumPoolIdList: Ids) =>
    this.ask('prod/deleteProdSerialNumPoolListByStat.action', asMessage, {
      prodSerialNumPoolIdList,
    });
}

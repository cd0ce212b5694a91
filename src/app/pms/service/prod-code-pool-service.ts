/*
 * Counts, lists and deletes entries of the `ProdCodePool`. The count and the list take the same
 * filter, so a screen can pass one query object to both.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asNumber } from '@app/core/util/readers';
import { ProdCodePool } from '../entity/prod-code-pool';

/**
 * Keep the filter in this one place: if the count and the list filtered differently, the total
 * would not fit the pages.
 */
const QUERY_FIELDS = ['owner', 'prodCodeId', 'prodCode', 'stat'] satisfies (keyof ProdCodePool)[];

@Injectable({ providedIn: 'root' })
export class ProdCodePoolService extends ActionService {
  getProdCodePoolListCount = (pool: ProdCodePool) =>
    this.ask(
      'prod/getProdCodePoolListCount.action',
      asNumber,
      fields('prodCodePool', pool, QUERY_FIELDS),
    );

  /**
   * `PAGING` is added here only, since a count covers every page.
   */
  getProdCodePoolList = (pool: ProdCodePool) =>
    this.ask(
      'prod/getProdCodePoolList.action',
      asList(ProdCodePool),
      fields('prodCodePool', pool, [...QUERY_FIELDS, ...PAGING]),
    );

  deleteProdCodePoolList = (prodCodePoolIdList: Ids) =>
    this.ask('prod/deleteProdCodePoolListByStat.action', asMessage, { prodCodePoolIdList });
}

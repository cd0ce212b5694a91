/*
 * Lists and audits `ProdCodeLog` entries. The caller fills a `ProdCodeLog` as the query, and each
 * method picks from it just the fields it names, so other values set on the object don't reach the
 * server.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { ProdCodeLog } from '../entity/prod-code-log';

@Injectable({ providedIn: 'root' })
export class ProdCodeLogService extends ActionService {
  getProdCodeLogListForPublic = (log: ProdCodeLog) =>
    this.ask(
      'prod/getProdCodeLogListForPublic.action',
      asList(ProdCodeLog),
      fields('prodCodeLog', log, ['prodCodeId', 'prodCode']),
    );

  /**
   * Takes the same two keys as the public list, and the caller's `ordering` besides.
   */
  getProdCodeLogList = (log: ProdCodeLog) =>
    this.ask(
      'prod/getProdCodeLogList.action',
      asList(ProdCodeLog),
      fields('prodCodeLog', log, ['prodCodeId', 'prodCode', 'ordering']),
    );

  /**
   * `prodCodeLogId` is sent here but by neither list.
   */
  auditProdCodeLogListByAttr = (log: ProdCodeLog) =>
    this.ask(
      'prod/auditProdCodeLogListByAttr.action',
      asMessage,
      fields('prodCodeLog', log, ['prodCodeLogId', 'prodCodeId', 'prodCode']),
    );
}

/*
 * Queries the `ProdSerialNumLog` entries and changes them by id. The list methods turn a partly
 * filled `ProdSerialNumLog` into prefixed parameters and answer records; the audit and the methods
 * that take ids answer a message. A list therefore comes first: its entries supply the
 * `prodSerialNumLogId` values that the other calls need. None of the calls updates a list fetched
 * earlier, so a caller has to fetch again to see a change.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { ProdSerialNumLog } from '../entity/prod-serial-num-log';

/**
 * Five lists use this filter, so adding a field changes the request of each. `satisfies` checks
 * the names against `ProdSerialNumLog` while keeping their literal types.
 */
const QUERY_FIELDS = [
  'prodSerialNumId',
  'frId',
  'toId',
  'toIdOwner',
  'prodSerialNum',
  'ordering',
] satisfies (keyof ProdSerialNumLog)[];

@Injectable({ providedIn: 'root' })
export class ProdSerialNumLogService extends ActionService {
  /** The lines of one serial number, named by its id or its text. */
  getProdSerialNumLogListForPublic = (log: ProdSerialNumLog) =>
    this.ask(
      'prod/getProdSerialNumLogListForPublic.action',
      asList(ProdSerialNumLog),
      fields('prodSerialNumLog', log, ['prodSerialNumId', 'prodSerialNum']),
    );

  /**
   * No paging fields are sent, so the caller can't ask for a single page.
   */
  getProdSerialNumLogList = (log: ProdSerialNumLog) =>
    this.ask(
      'prod/getProdSerialNumLogList.action',
      asList(ProdSerialNumLog),
      fields('prodSerialNumLog', log, QUERY_FIELDS),
    );

  /**
   * This list and those for `InvtItm`, `Invt` and `DeliveryOrder` send exactly what
   * `getProdSerialNumLogList` sends. Only the URL differs, so the choice of method, not the query,
   * tells the server which list is wanted.
   */
  getProdSerialNumLogListForReceivingItm = (log: ProdSerialNumLog) =>
    this.ask(
      'prod/getProdSerialNumLogListForReceivingItm.action',
      asList(ProdSerialNumLog),
      fields('prodSerialNumLog', log, QUERY_FIELDS),
    );

  getProdSerialNumLogListForInvtItm = (log: ProdSerialNumLog) =>
    this.ask(
      'prod/getProdSerialNumLogListForInvtItm.action',
      asList(ProdSerialNumLog),
      fields('prodSerialNumLog', log, QUERY_FIELDS),
    );

  getProdSerialNumLogListForInvt = (log: ProdSerialNumLog) =>
    this.ask(
      'prod/getProdSerialNumLogListForInvt.action',
      asList(ProdSerialNumLog),
      fields('prodSerialNumLog', log, QUERY_FIELDS),
    );

  getProdSerialNumLogListForDeliveryOrder = (log: ProdSerialNumLog) =>
    this.ask(
      'prod/getProdSerialNumLogListForDeliveryOrder.action',
      asList(ProdSerialNumLog),
      fields('prodSerialNumLog', log, QUERY_FIELDS),
    );

  /**
   * Takes one entry's fields, not a list of ids, and sends neither `frId` nor `toId`.
   */
  auditProdSerialNumLogListByAttr = (log: ProdSerialNumLog) =>
    this.ask(
      'prod/auditProdSerialNumLogListByAttr.action',
      asMessage,
      fields('prodSerialNumLog', log, ['prodSerialNumLogId', 'prodSerialNumId', 'prodSerialNum']),
    );

  /** Marks the pieces as transferred out. */
  assignedProdSerialNumLogList = (prodSerialNumLogIdList: Ids) =>
    this.ask('prod/assignedProdSerialNumLogList.action', asMessage, { prodSerialNumLogIdList });
  enableProdSerialNumLogList = (prodSerialNumLogIdList: Ids) =>
    this.ask('prod/enableProdSerialNumLogList.action', asMessage, { prodSerialNumLogIdList });
  disableProdSerialNumLogList = (prodSerialNumLogIdList: Ids) =>
    this.ask('prod/disableProdSerialNumLogList.action', asMessage, { prodSerialNumLogIdList });
  deleteProdSerialNumLogList = (prodSerialNumLogIdList: Ids) =>
    this.ask('prod/deleteProdSerialNumLogList.action', asMessage, { prodSerialNumLogIdList });

  /**
   * Sends the ids under the same key as `deleteProdSerialNumLogList`; the action is all that sets
   * the two apart.
   */
  deleteProdSerialNumLogListForDeliveryOrder = (prodSerialNumLogIdList: Ids) =>
    this.ask('prod/deleteProdSerialNumLogListForDeliveryOrder.action', asMessage, {
      prodSerialNumLogIdList,
    });
}

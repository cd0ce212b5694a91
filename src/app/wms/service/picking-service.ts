/*
 * Creates pick orders, finds them and moves them on. `gotoPickingByAuto` makes one from a delivery
 * order; `getPickTransByAttr` can then look it up by `transId`, and its `pickTransId` leads to the
 * lines through `getPickTransItmList`. The later steps act on lists of ids.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { PickTrans } from '../entity/pick-trans';
import { PickTransItm } from '../entity/pick-trans-itm';

/**
 * `transId` is the delivery order's id. Period and paging are left out because the query for a
 * single order shares this list; `getPickTransListByAttr` adds them.
 */
const QUERY_FIELDS = [
  'pickTransId',
  'transId',
  'ref',
  'frId',
  'toId',
  'stat',
] satisfies (keyof PickTrans)[];

/** Pick orders and their lines. */
@Injectable({ providedIn: 'root' })
export class PickingService extends ActionService {
  /** Creates the pick order of a delivery order in the given warehouse. */
  gotoPickingByAuto = (prodTransfId: Id, frWarehouseId: Id) =>
    this.ask('transf/gotoPickingByAuto.action', asOutcome, {
      'prodTransf.prodTransfId': prodTransfId,
      'prodTransf.frWarehouseId': frWarehouseId,
    });

  getPickTransByAttr = (pickTrans: Partial<PickTrans>) =>
    this.ask(
      'pick/getPickTransByAttr.action',
      asRecord(PickTrans),
      fields('pickTrans', pickTrans, QUERY_FIELDS),
    );

  getPickTransListByAttr = (pickTrans: Partial<PickTrans>) =>
    this.ask(
      'pick/getPickTransList.action',
      asList(PickTrans),
      fields('pickTrans', pickTrans, [...QUERY_FIELDS, ...PERIOD_AND_PAGING]),
    );

  /**
   * This and the next three methods post the ids without the `pickTrans.` prefix that the queries
   * use.
   */
  enablePickTransList = (pickTransIdList: Ids) =>
    this.ask('pick/enablePickTransList.action', asMessage, { pickTransIdList });
  disablePickTransList = (pickTransIdList: Ids) =>
    this.ask('pick/disablePickTransList.action', asMessage, { pickTransIdList });
  donePickTransList = (pickTransIdList: Ids) =>
    this.ask('pick/donePickTransList.action', asMessage, { pickTransIdList });
  /**
   * The action's name ends in `ByStat`, unlike the method's.
   */
  deletePickTransList = (pickTransIdList: Ids) =>
    this.ask('pick/deletePickTransListByStat.action', asMessage, { pickTransIdList });

  getPickTransItmList = (pickTransItm: Partial<PickTransItm>) =>
    this.ask(
      'pick/getPickTransItmList.action',
      asList(PickTransItm),
      fields('pickTransItm', pickTransItm, ['pickTransId', 'pickTransItmId']),
    );

  /**
   * Takes the ids of lines (`pickTransItmId`), not those of pick orders.
   */
  deletePickTransItmList = (pickTransItmIdList: Ids) =>
    this.ask('pick/deletePickTransItmList.action', asMessage, { pickTransItmIdList });
}

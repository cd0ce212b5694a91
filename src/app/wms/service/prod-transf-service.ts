/*
 * Takes delivery orders and goods receipts through their steps, from the draft that is made from
 * an order to delivery, cancelling or deletion, and finds them again. Searches go through
 * `searchProdTransfList`, where a selector picks the action from `LIST_ACTIONS` while the filter
 * keeps the same fields. Ids are posted in three forms: a plain `prodTransfId`, a list as
 * `prodTransfIdList`, and an order's id as `prodTransf.transId`. No state is kept here, so a
 * caller that needs a document's new state reads it again after a change.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { TypeParam } from '@app/core/entity/type-param';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asRecord } from '@app/core/util/readers';
import { Inv } from '@app/fms/entity/inv';
import { ProdTransf } from '../entity/prod-transf';

/**
 * The filter that the single query and the lists share. `num1`, the invoice's id, isn't in it, so
 * `getProdTransfListByInvId` has to write its parameters out.
 */
export const QUERY_FIELDS = [
  'prodTransfId',
  'transId',
  'type',
  'prodType',
  'ref',
  'custRef',
  'frId',
  'toId',
  'stat',
  'owner',
] satisfies (keyof ProdTransf)[];

/** Delivery orders and goods receipts. */
@Injectable({ providedIn: 'root' })
export class ProdTransfService extends ActionService {
  // The lists that `searchProdTransfList` can be asked for.
  static readonly PRODTRANSF_TYPE_DO_PURCHASE = 1;
  /**
   * These numbers are keys of `LIST_ACTIONS`, not values of the entity's `type`. Each must be
   * different, because a later entry with the same key would replace the earlier one.
   */
  static readonly PRODTRANSF_TYPE_DO_IMPORT = 2;
  static readonly PRODTRANSF_TYPE_DO_SALES = 3;
  static readonly PRODTRANSF_TYPE_DO_RETURN = 4;
  static readonly PRODTRANSF_TYPE_DO_TRANSFR = 5;
  static readonly PRODTRANSF_TYPE_DO_PROCESS_PICK = 6;
  static readonly PRODTRANSF_TYPE_DO_PROCESS_RECEIVE = 7;
  static readonly PRODTRANSF_TYPE_RO = 10;
  static readonly PRODTRANSF_TYPE_DO_SALSE_PICKING = 11;
  static readonly PRODTRANSF_TYPE_DO_PURCASE_RECEIVING = 20;
  static readonly PRODTRANSF_TYPE_DO_TRANSFR_RECEIVING = 21;
  static readonly PRODTRANSF_TYPE_DO_PROCESS_PICKING = 22;
  static readonly PRODTRANSF_TYPE_DO_PROCESS_RECEIVING = 23;
  static readonly PRODTRANSF_TYPE_RO_PURCHASE = 30;
  static readonly PRODTRANSF_TYPE_RO_TRANSFER = 31;
  static readonly PRODTRANSF_TYPE_RO_PROCESS = 32;

  /** Drafts a delivery order for the undelivered rest of an order. */
  createDOWithItmsByTrans = (transId: Id) =>
    this.ask('transf/createDOWithItmsByTrans.action', asRecord(ProdTransf), {
      'prodTransf.transId': transId,
    });

  gotoEditProdTransf = (prodTransfId: Id) =>
    this.ask('transf/gotoEditProdTransf.action', asMessage, { prodTransfId });
  /**
   * `params` is posted as it is, here and in the next two methods, so the caller supplies every
   * key in full.
   */
  saveDOWithItms = (params: Params) => this.ask('transf/saveDOWithItms.action', asMessage, params);
  doneDOWithItms = (params: Params) => this.ask('transf/doneDOWithItms.action', asMessage, params);
  cancelDOWithItms = (params: Params) =>
    this.ask('transf/cancelDOWithItms.action', asMessage, params);
  confirmProdTransfList = (prodTransfIdList: Ids) =>
    this.ask('transf/confirmProdTransfList.action', asMessage, { prodTransfIdList });
  resetPickingProdTransfList = (prodTransfIdList: Ids) =>
    this.ask('transf/resetPickingProdTransfList.action', asMessage, { prodTransfIdList });
  delyProdTransfList = (prodTransfIdList: Ids) =>
    this.ask('transf/delyProdTransfList.action', asMessage, { prodTransfIdList });
  cancelProdTransfList = (prodTransfIdList: Ids) =>
    this.ask('transf/cancelProdTransfList.action', asMessage, { prodTransfIdList });
  /**
   * The action's name ends in `ByStat`, unlike the method's.
   */
  deleteProdTransfList = (prodTransfIdList: Ids) =>
    this.ask('transf/deleteProdTransfListByStat.action', asMessage, { prodTransfIdList });
  getProdTransfById = (prodTransfId: Id) =>
    this.ask('transf/getProdTransfById.action', asRecord(ProdTransf), { prodTransfId });

  getProdTransfByAttr = (prodTransf: Partial<ProdTransf>) =>
    this.ask(
      'transf/getProdTransfByAttr.action',
      asRecord(ProdTransf),
      fields('prodTransf', prodTransf, QUERY_FIELDS),
    );

  /** One page of the list that a `PRODTRANSF_TYPE_` constant selects. */
  searchProdTransfList = (selector: number, prodTransf: Partial<ProdTransf>) =>
    this.ask(
      `transf/${LIST_ACTIONS[selector] ?? 'getProdTransfList'}.action`,
      asList(ProdTransf),
      fields('prodTransf', prodTransf, [...QUERY_FIELDS, ...PERIOD_AND_PAGING]),
    );

  /**
   * Uses the action that `searchProdTransfList` falls back on, but posts no period and no paging.
   */
  getProdTransfListByAttr = (prodTransf: Partial<ProdTransf>) =>
    this.ask(
      'transf/getProdTransfList.action',
      asList(ProdTransf),
      fields('prodTransf', prodTransf, QUERY_FIELDS),
    );

  /**
   * `num1` holds the invoice's id. For `transId` 12 and `invId` 7 the request posts
   * `prodTransf.transId` 12 and `prodTransf.num1` 7, along with a fixed type that the caller can't
   * change.
   */
  getProdTransfListByInvId = ({ transId, invId }: Partial<Inv>) =>
    this.ask('transf/getProdTransfList.action', asList(ProdTransf), {
      'prodTransf.transId': transId,
      'prodTransf.type': TypeParam.PRODTRANSF_T_DO_INV,
      'prodTransf.num1': invId,
    });

  getProdTransfListByIdList = (prodTransfIdList: Ids) =>
    this.ask('transf/getProdTransfListByIdList.action', asList(ProdTransf), { prodTransfIdList });

  /**
   * Takes the order's id, not a document's, and gives a bare number without loading the documents.
   */
  getProdTransfListCountForSalesDlvy = (transId: Id) =>
    this.ask('transf/getProdTransfListCountForSalesDlvy.action', asNumber, {
      'prodTransf.transId': transId,
    });

  getProdTransfListCountForPurchaseReceiving = (transId: Id) =>
    this.ask('transf/getProdTransfListCountForPurchaseReceiving.action', asNumber, {
      'prodTransf.transId': transId,
    });

  /** An order's delivery orders or goods receipts that are not completed yet. */
  getProdTransfListForPendingDlvy = (transId: Id) =>
    this.ask('transf/getProdTransfListForPendingDlvy.action', asList(ProdTransf), {
      'prodTransf.transId': transId,
    });

  /** An order's delivery orders or goods receipts that are not invoiced yet. */
  getProdTransfListForProdTransInv = (transId: Id) =>
    this.ask('transf/getProdTransfListForInv.action', asList(ProdTransf), {
      'prodTransf.transId': transId,
    });
}

/**
 * Has to stand below the class: the keys read its static fields as the module loads, whereas the
 * class reads this table only when a search is called. Selector 3 gives `getSalesProdTransfList`,
 * so the path is `transf/getSalesProdTransfList.action`; 8 has no entry and falls back to
 * `getProdTransfList`. A new constant without an entry here therefore gets the general list and no
 * error.
 */
const LIST_ACTIONS: Partial<Record<number, string>> = {
  [ProdTransfService.PRODTRANSF_TYPE_DO_PURCHASE]: 'getPurchaseProdTransfList',
  [ProdTransfService.PRODTRANSF_TYPE_DO_IMPORT]: 'getImportProdTransfList',
  [ProdTransfService.PRODTRANSF_TYPE_DO_SALES]: 'getSalesProdTransfList',
  [ProdTransfService.PRODTRANSF_TYPE_DO_RETURN]: 'getReturnProdTransfList',
  [ProdTransfService.PRODTRANSF_TYPE_DO_TRANSFR]: 'getTransferProdTransfList',
  [ProdTransfService.PRODTRANSF_TYPE_DO_PROCESS_PICK]: 'getProcessPickingProdTransfList',
  [ProdTransfService.PRODTRANSF_TYPE_DO_PROCESS_RECEIVE]: 'getProcessReceivingProdTransfList',
  [ProdTransfService.PRODTRANSF_TYPE_RO]: 'getProdTransfListForReceiving',
  [ProdTransfService.PRODTRANSF_TYPE_DO_SALSE_PICKING]: 'getProdTransfListForSalesPicking',
  [ProdTransfService.PRODTRANSF_TYPE_DO_PURCASE_RECEIVING]: 'getProdTransfListForPurchaseReceiving',
  [ProdTransfService.PRODTRANSF_TYPE_DO_TRANSFR_RECEIVING]: 'getProdTransfListForTransferReceiving',
  [ProdTransfService.PRODTRANSF_TYPE_DO_PROCESS_PICKING]: 'getProdTransfListForProcessPicking',
  [ProdTransfService.PRODTRANSF_TYPE_DO_PROCESS_RECEIVING]: 'getProdTransfListForProcessReceiving',
  [ProdTransfService.PRODTRANSF_TYPE_RO_PURCHASE]: 'getPurchaseReceivingList',
  [ProdTransfService.PRODTRANSF_TYPE_RO_TRANSFER]: 'getTransferReceivingList',
  [ProdTransfService.PRODTRANSF_TYPE_RO_PROCESS]: 'getProcessReceivingList',
};

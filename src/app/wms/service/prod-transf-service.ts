import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { TypeParam } from '@app/core/entity/type-param';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asRecord } from '@app/core/util/readers';
import { Inv } from '@app/fms/entity/inv';
import { ProdTransf } from '../entity/prod-transf';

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
export class ProdTransfService {
  // The lists that `searchProdTransfList` can be asked for.
  static readonly PRODTRANSF_TYPE_DO_PURCHASE = 1;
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

  private readonly _requestService = inject(RequestService);

  /** Drafts a delivery order for the undelivered rest of an order. */
  createDOWithItmsByTrans(transId: Id): Reply<ProdTransf> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/createDOWithItmsByTrans.action',
      params: { 'prodTransf.transId': transId },
      read: asRecord(ProdTransf),
    });
  }

  gotoEditProdTransf(prodTransfId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/gotoEditProdTransf.action',
      params: { prodTransfId },
      read: asMessage,
    });
  }

  saveDOWithItms(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/saveDOWithItms.action',
      params,
      read: asMessage,
    });
  }

  doneDOWithItms(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/doneDOWithItms.action',
      params,
      read: asMessage,
    });
  }

  cancelDOWithItms(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/cancelDOWithItms.action',
      params,
      read: asMessage,
    });
  }

  confirmProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/confirmProdTransfList.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  resetPickingProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/resetPickingProdTransfList.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  delyProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/delyProdTransfList.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  cancelProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/cancelProdTransfList.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  deleteProdTransfList(prodTransfIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/deleteProdTransfListByStat.action',
      params: { prodTransfIdList },
      read: asMessage,
    });
  }

  getProdTransfById(prodTransfId: Id): Reply<ProdTransf> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfById.action',
      params: { prodTransfId },
      read: asRecord(ProdTransf),
    });
  }

  getProdTransfByAttr(prodTransf: Partial<ProdTransf>): Reply<ProdTransf> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfByAttr.action',
      params: fields('prodTransf', prodTransf, QUERY_FIELDS),
      read: asRecord(ProdTransf),
    });
  }

  /** One page of the list that a `PRODTRANSF_TYPE_` constant selects. */
  searchProdTransfList(selector: number, prodTransf: Partial<ProdTransf>): Reply<ProdTransf[]> {
    return this._requestService.requestByPostWithToken({
      url: `transf/${LIST_ACTIONS[selector] ?? 'getProdTransfList'}.action`,
      params: fields('prodTransf', prodTransf, [...QUERY_FIELDS, ...PERIOD_AND_PAGING]),
      read: asList(ProdTransf),
    });
  }

  getProdTransfListByAttr(prodTransf: Partial<ProdTransf>): Reply<ProdTransf[]> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfList.action',
      params: fields('prodTransf', prodTransf, QUERY_FIELDS),
      read: asList(ProdTransf),
    });
  }

  getProdTransfListByInvId({ transId, invId }: Partial<Inv>): Reply<ProdTransf[]> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfList.action',
      params: {
        'prodTransf.transId': transId,
        'prodTransf.type': TypeParam.PRODTRANSF_T_DO_INV,
        'prodTransf.num1': invId,
      },
      read: asList(ProdTransf),
    });
  }

  getProdTransfListByIdList(prodTransfIdList: Ids): Reply<ProdTransf[]> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfListByIdList.action',
      params: { prodTransfIdList },
      read: asList(ProdTransf),
    });
  }

  getProdTransfListCountForSalesDlvy(transId: Id): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfListCountForSalesDlvy.action',
      params: { 'prodTransf.transId': transId },
      read: asNumber,
    });
  }

  getProdTransfListCountForPurchaseReceiving(transId: Id): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfListCountForPurchaseReceiving.action',
      params: { 'prodTransf.transId': transId },
      read: asNumber,
    });
  }

  /** An order's delivery orders or goods receipts that are not completed yet. */
  getProdTransfListForPendingDlvy(transId: Id): Reply<ProdTransf[]> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfListForPendingDlvy.action',
      params: { 'prodTransf.transId': transId },
      read: asList(ProdTransf),
    });
  }

  /** An order's delivery orders or goods receipts that are not invoiced yet. */
  getProdTransfListForProdTransInv(transId: Id): Reply<ProdTransf[]> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getProdTransfListForInv.action',
      params: { 'prodTransf.transId': transId },
      read: asList(ProdTransf),
    });
  }
}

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

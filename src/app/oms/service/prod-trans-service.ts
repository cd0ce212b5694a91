import { inject, Injectable } from '@angular/core';
import { byCode } from '@app/core/entity/code';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOptional, asOutcome, asRecord } from '@app/core/util/readers';
import { ProdTrans } from '../entity/prod-trans';
import { ProdTransAttr } from '../entity/prod-trans-attr';

type Order = Partial<ProdTrans>;

const NEW_ORDER: Params = {
  'prodTrans.prodType': TypeParam.TRANS_PROD_T_PROD,
  'prodTrans.stat': StatusParam.TRANS_PO,
};

/** The order types that have a list action of their own. */
const SEARCH_LISTS: Record<number, string | undefined> = {
  [TypeParam.PRODTRANS_T_S]: 'trans/getSaleProdTransList.action',
  [TypeParam.PRODTRANS_T_Q]: 'trans/getQuotationProdTransList.action',
};

/** What a sale is asked for by, where both of its companies can be named. */
export const SALE_QUERY_FIELDS = [
  'prodTransId',
  'frId',
  'toId',
  'ref',
  'custRef',
  'transType',
  'userId',
  'stat',
  'statMny',
] satisfies (keyof ProdTrans)[];

/** What the actions take that post only an order's companies and message. */
export const ORDER_HEAD_FIELDS = [
  'prodTransId',
  'frId',
  'toId',
  'rmk',
] satisfies (keyof ProdTrans)[];

/** What most lists of orders are asked for by. */
export function orderQuery(prodTrans: Order): Params {
  return fields('prodTrans', prodTrans, [
    'prodTransId',
    'ref',
    'custRef',
    'transType',
    'userId',
    'stat',
    'statMny',
    ...PERIOD_AND_PAGING,
  ]);
}

/** Orders of every kind. */
@Injectable({ providedIn: 'root' })
export class ProdTransService {
  private readonly _requestService = inject(RequestService);

  // New orders

  createDefaultProdTrans(prodTrans: Order): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createDefaultProdTrans.action',
      params: { ...fields('prodTrans', prodTrans, ['transType', 'frId', 'toId']), ...NEW_ORDER },
      read: asRecord(ProdTrans),
    });
  }

  createDefaultProdTransForPOS(prodTrans: Order): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createDefaultProdTrans.action',
      params: {
        ...fields('prodTrans', prodTrans, ['transType', 'frId', 'toId', 'curr']),
        ...NEW_ORDER,
      },
      read: asRecord(ProdTrans),
    });
  }

  createBuildProdTrans(): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createBuildProdTrans.action',
      read: asRecord(ProdTrans),
    });
  }

  createDecomposeProdTrans(): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createDecomposeProdTrans.action',
      read: asRecord(ProdTrans),
    });
  }

  createTransferProdTrans(): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createTransferProdTrans.action',
      read: asRecord(ProdTrans),
    });
  }

  /** Makes a sales order of a quotation. */
  transferAsSalesProdTransWithLimit(prodTrans: Order): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/transferAsSalesProdTransWithLimit.action',
      params: fields('prodTrans', prodTrans, ['prodTransId']),
      read: asRecord(ProdTrans),
    });
  }

  // One order

  getProdTransByAttr(prodTrans: Order): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getProdTransByAttr.action',
      params: fields('prodTrans', prodTrans, [
        'prodTransId',
        'ref',
        'custRef',
        'transType',
        'prodType',
      ]),
      read: asRecord(ProdTrans),
    });
  }

  /** A sale between two related companies. */
  getRelSaleProdTransByAttr(prodTrans: Order): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getRelSaleProdTransByAttr.action',
      params: fields('prodTrans', prodTrans, SALE_QUERY_FIELDS),
      read: asRecord(ProdTrans),
    });
  }

  /** The sales orders that were made of a quotation. Refused when there are none. */
  getQuotationSalesProdTransList(prodTransId: Id): Reply<ProdTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getQuotationSalesProdTransList.action',
      params: { 'prodTrans.prodTransId': prodTransId },
      read: asList(ProdTrans),
    });
  }

  /** Refused when nothing is left to deliver. */
  checkProdTransNeedNewsDO(prodTransId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/checkProdTransNeedNewsDO.action',
      params: { 'prodTrans.prodTransId': prodTransId },
      read: asOutcome,
    });
  }

  getProdTransAttrByAttr(prodTransAttr: Partial<ProdTransAttr>): Reply<ProdTransAttr | null> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getProdTransAttrByAttr.action',
      params: fields('prodTransAttr', prodTransAttr, ['prodTransId']),
      read: asOptional(ProdTransAttr),
    });
  }

  createOrUpdateProdTransAttr(prodTransAttr: Partial<ProdTransAttr>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createOrUpdateProdTransAttr.action',
      params: fields('prodTransAttr', prodTransAttr, [
        'prodTransId',
        'date1',
        'date2',
        'text1',
        'text2',
        'num1',
        'num2',
        'float1',
      ]),
      read: asMessage,
    });
  }

  // Lists

  /** The orders of one `transType`. */
  searchProdTransList(prodTrans: Order): Reply<ProdTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: byCode(SEARCH_LISTS, prodTrans.transType) ?? 'trans/getProdTransList.action',
      params: fields('prodTrans', prodTrans, [
        'ref',
        'custRef',
        'frId',
        'toId',
        'transType',
        'prodType',
        'stat',
        'statMny',
        'keywords',
        ...PERIOD_AND_PAGING,
      ]),
      read: asList(ProdTrans),
    });
  }

  getProdTransList(prodTrans: Order): Reply<ProdTrans[]> {
    return this.list('trans/getProdTransList.action', prodTrans);
  }

  getPOSSaleProdTransList(prodTrans: Order): Reply<ProdTrans[]> {
    return this.list('trans/getPOSSaleProdTransList.action', prodTrans);
  }

  getSaleProdTransListWithResource(prodTrans: Order): Reply<ProdTrans[]> {
    return this.list('trans/getSaleProdTransListWithResource.action', prodTrans);
  }

  getPOSSaleProdTransListWithResource(prodTrans: Order): Reply<ProdTrans[]> {
    return this.list('trans/getPOSSaleProdTransListWithResource.action', prodTrans);
  }

  /** The confirmed sales between two related companies. */
  getRelSaleComfiredProdTransList(prodTrans: Order): Reply<ProdTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getRelSaleComfiredProdTransList.action',
      params: fields('prodTrans', prodTrans, [...SALE_QUERY_FIELDS, ...PERIOD_AND_PAGING]),
      read: asList(ProdTrans),
    });
  }

  // Changes that are stored at once, because prices or addresses depend on them

  updateProdTransFrId(prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransFrId.action',
      params: fields('prodTrans', prodTrans, ['prodTransId', 'frId']),
      read: asOutcome,
    });
  }

  updateProdTransToId(prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransToId.action',
      params: fields('prodTrans', prodTrans, ['prodTransId', 'toId']),
      read: asOutcome,
    });
  }

  updateProdTransAmtType(prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransAmtType.action',
      params: fields('prodTrans', prodTrans, ['prodTransId', 'amtType']),
      read: asOutcome,
    });
  }

  updateProdTransCurr(prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransCurr.action',
      params: fields('prodTrans', prodTrans, [
        'prodTransId',
        'curr',
        'otherCurr',
        'toCurr',
        'toCurrRate',
      ]),
      read: asOutcome,
    });
  }

  updateProdTransRmk(prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransRmk.action',
      params: fields('prodTrans', prodTrans, ['prodTransId', 'rmk']),
      read: asOutcome,
    });
  }

  // Whole orders, with their memo and addresses

  saveProdTransAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/saveProdTransAllData.action',
      params,
      read: asMessage,
    });
  }

  /** Saves the order and submits it. */
  doneProdTransAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/doneProdTransAllData.action',
      params,
      read: asMessage,
    });
  }

  saveProdTransBillInfo(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/saveProdTransBillInfo.action',
      params,
      read: asMessage,
    });
  }

  saveProdTransShippingInfo(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/saveProdTransShippingInfo.action',
      params,
      read: asMessage,
    });
  }

  // Cancelling, deleting, confirming and processing

  cancelProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/cancelProdTransList.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  deleteProdTransListByStat(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/deleteProdTransListByStat.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  processBuildProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/processBuildProdTransList.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  processDecomposeProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/processDecomposeProdTransList.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  processTransferProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/processTransferProdTransList.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  /** Puts a counter order on hold. */
  keepProdTrans(prodTrans: Order): Reply {
    return this.confirm('trans/keepProdTrans.action', prodTrans);
  }

  confirmBuildProdTrans(prodTrans: Order): Reply {
    return this.confirm('trans/confirmBuildProdTrans.action', prodTrans);
  }

  confirmDecomposeProdTrans(prodTrans: Order): Reply {
    return this.confirm('trans/confirmDecomposeProdTrans.action', prodTrans);
  }

  // Payment at the counter

  /** Answers the amounts only: the other fields of the order are not filled. */
  calculatePaymentAmt(params: Params): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/calculatePaymentAmt.action',
      params,
      read: asRecord(ProdTrans),
    });
  }

  /** Submits the order: it can be paid from now on. */
  gotoPaymentForPOS(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/gotoPaymentForPOS.action',
      params,
      read: asOutcome,
    });
  }

  paySaleProdTransForPOSByCash(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/paySaleProdTransForPOSByCash.action',
      params,
      read: asMessage,
    });
  }

  /** Any pay mode: "prodTrans.payType" names it. */
  paySaleProdTransForPOS(params: Params): Reply {
    return this.paySaleProdTransForPOSByCash(params);
  }

  checkOrGetProdTransForPOS(params: Params): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/checkOrGetProdTransForPOS.action',
      params,
      read: asRecord(ProdTrans),
    });
  }

  updateProdTransPurchaserForPOS(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransPurchaserForPOS.action',
      params,
      read: asOutcome,
    });
  }

  private list(url: string, prodTrans: Order): Reply<ProdTrans[]> {
    return this._requestService.requestByPostWithToken({
      url,
      params: orderQuery(prodTrans),
      read: asList(ProdTrans),
    });
  }

  private confirm(url: string, prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url,
      params: fields('prodTrans', prodTrans, ORDER_HEAD_FIELDS),
      read: asMessage,
    });
  }
}

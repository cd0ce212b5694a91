import { inject, Injectable } from '@angular/core';
import { codeOf } from '@app/core/entity/code';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, Params } from '@app/core/util/fields';
import { PaymentAmt, ProdTrans } from '../entity/prod-trans';
import { ProdTransAttr } from '../entity/prod-trans-attr';

type Order = Partial<ProdTrans>;
type Orders = Reply<{ ProdTrans: ProdTrans[] }>;

const NEW_ORDER: Params = {
  'prodTrans.prodType': TypeParam.TRANS_PROD_T_PROD,
  'prodTrans.stat': StatusParam.TRANS_PO,
};

/** The lists of one kind of order. The other kinds share one. */
const SEARCH_LISTS: Record<number, string | undefined> = {
  [TypeParam.PRODTRANS_T_S]: 'trans/getSaleProdTransList.action',
  [TypeParam.PRODTRANS_T_Q]: 'trans/getQuotationProdTransList.action',
};

const PAGE = ['frDate', 'toDate', 'ordering', 'index', 'size'] satisfies (keyof ProdTrans)[];

/** Orders of every kind. */
@Injectable({ providedIn: 'root' })
export class ProdTransService {
  private readonly _requestService = inject(RequestService);

  // New orders

  createDefaultProdTrans(prodTrans: Order): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createDefaultProdTrans.action',
      params: { ...fields('prodTrans', prodTrans, ['transType', 'frId', 'toId']), ...NEW_ORDER },
    });
  }

  createDefaultProdTransForPOS(prodTrans: Order): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createDefaultProdTrans.action',
      params: {
        ...fields('prodTrans', prodTrans, ['transType', 'frId', 'toId', 'curr']),
        ...NEW_ORDER,
      },
    });
  }

  createBuildProdTrans(): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createBuildProdTrans.action',
    });
  }

  createDecomposeProdTrans(): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createDecomposeProdTrans.action',
    });
  }

  createTransferProdTrans(): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createTransferProdTrans.action',
    });
  }

  /** Makes a sales order of a quotation. */
  transferAsSalesProdTransWithLimit(prodTrans: Order): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/transferAsSalesProdTransWithLimit.action',
      params: fields('prodTrans', prodTrans, ['prodTransId']),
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
    });
  }

  /** A sale between two related companies. */
  getRelSaleProdTransByAttr(prodTrans: Order): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getRelSaleProdTransByAttr.action',
      params: fields('prodTrans', prodTrans, [
        'prodTransId',
        'frId',
        'toId',
        'ref',
        'custRef',
        'transType',
        'userId',
        'stat',
        'statMny',
      ]),
    });
  }

  /** The sales orders that were made of a quotation. */
  getQuotationSalesProdTransList(prodTransId: Id): Orders {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getQuotationSalesProdTransList.action',
      params: { 'prodTrans.prodTransId': prodTransId },
    });
  }

  /** Says no when nothing is left to deliver. */
  checkProdTransNeedNewsDO(prodTransId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/checkProdTransNeedNewsDO.action',
      params: { 'prodTrans.prodTransId': prodTransId },
    });
  }

  getProdTransAttrByAttr(prodTransAttr: Partial<ProdTransAttr>): Reply<ProdTransAttr> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getProdTransAttrByAttr.action',
      params: fields('prodTransAttr', prodTransAttr, ['prodTransId']),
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
    });
  }

  // Lists

  /** The orders of one `transType`. */
  searchProdTransList(prodTrans: Order): Orders {
    return this._requestService.requestByPostWithToken({
      url: SEARCH_LISTS[codeOf(prodTrans.transType)] ?? 'trans/getProdTransList.action',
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
        ...PAGE,
      ]),
    });
  }

  getProdTransList(prodTrans: Order): Orders {
    return this.list('trans/getProdTransList.action', prodTrans);
  }

  getPOSSaleProdTransList(prodTrans: Order): Orders {
    return this.list('trans/getPOSSaleProdTransList.action', prodTrans);
  }

  getSaleProdTransListWithResource(prodTrans: Order): Orders {
    return this.list('trans/getSaleProdTransListWithResource.action', prodTrans);
  }

  getPOSSaleProdTransListWithResource(prodTrans: Order): Orders {
    return this.list('trans/getPOSSaleProdTransListWithResource.action', prodTrans);
  }

  /** The confirmed sales between two related companies. */
  getRelSaleComfiredProdTransList(prodTrans: Order): Orders {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getRelSaleComfiredProdTransList.action',
      params: fields('prodTrans', prodTrans, [
        'prodTransId',
        'frId',
        'toId',
        'ref',
        'custRef',
        'transType',
        'userId',
        'stat',
        'statMny',
        ...PAGE,
      ]),
    });
  }

  // Changes that the prices or the other party's data depend on: they are stored at once

  updateProdTransFrId(prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransFrId.action',
      params: fields('prodTrans', prodTrans, ['prodTransId', 'frId']),
    });
  }

  updateProdTransToId(prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransToId.action',
      params: fields('prodTrans', prodTrans, ['prodTransId', 'toId']),
    });
  }

  updateProdTransAmtType(prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransAmtType.action',
      params: fields('prodTrans', prodTrans, ['prodTransId', 'amtType']),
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
    });
  }

  updateProdTransRmk(prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransRmk.action',
      params: fields('prodTrans', prodTrans, ['prodTransId', 'rmk']),
    });
  }

  // Whole orders, with their memo and addresses

  saveProdTransAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/saveProdTransAllData.action',
      params,
    });
  }

  /** Saves the order and submits it. */
  doneProdTransAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/doneProdTransAllData.action',
      params,
    });
  }

  saveProdTransBillInfo(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/saveProdTransBillInfo.action',
      params,
    });
  }

  saveProdTransShippingInfo(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/saveProdTransShippingInfo.action',
      params,
    });
  }

  // What becomes of orders

  cancelProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/cancelProdTransList.action',
      params: { prodTransIdList },
    });
  }

  deleteProdTransListByStat(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/deleteProdTransListByStat.action',
      params: { prodTransIdList },
    });
  }

  processBuildProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/processBuildProdTransList.action',
      params: { prodTransIdList },
    });
  }

  processDecomposeProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/processDecomposeProdTransList.action',
      params: { prodTransIdList },
    });
  }

  processTransferProdTransList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/processTransferProdTransList.action',
      params: { prodTransIdList },
    });
  }

  /** Puts an order of the counter aside. */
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

  calculatePaymentAmt(params: Params): Reply<PaymentAmt> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/calculatePaymentAmt.action',
      params,
    });
  }

  /** Submits the order: it can be paid from now on. */
  gotoPaymentForPOS(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/gotoPaymentForPOS.action',
      params,
    });
  }

  paySaleProdTransForPOSByCash(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/paySaleProdTransForPOSByCash.action',
      params,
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
    });
  }

  updateProdTransPurchaserForPOS(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransPurchaserForPOS.action',
      params,
    });
  }

  private list(url: string, prodTrans: Order): Orders {
    return this._requestService.requestByPostWithToken({
      url,
      params: fields('prodTrans', prodTrans, [
        'prodTransId',
        'ref',
        'custRef',
        'transType',
        'userId',
        'stat',
        'statMny',
        ...PAGE,
      ]),
    });
  }

  private confirm(url: string, prodTrans: Order): Reply {
    return this._requestService.requestByPostWithToken({
      url,
      params: fields('prodTrans', prodTrans, ['prodTransId', 'frId', 'toId', 'rmk']),
    });
  }
}

/*
 * Sends the requests for whole orders: creating, reading, listing, changing, completing and paying
 * them. A method either takes an order, of which it posts a fixed choice of fields, or takes ready
 * params and posts them unchanged. Fields outside such a choice are dropped without notice, so
 * what a method can filter by or store is decided by its list of names. Lists with the usual
 * filter go through list, and confirmations of a single order through confirm.
 */
import { Injectable } from '@angular/core';
import { byCode } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOptional, asOutcome, asRecord } from '@app/core/util/readers';
import { ProdTrans } from '../entity/prod-trans';
import { ProdTransAttr } from '../entity/prod-trans-attr';

type Order = Partial<ProdTrans>;

/**
 * Spread last into the posted params, so a prodType or stat given by the caller can't replace
 * these.
 */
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
  // The two companies are left out: a filter such as toId 5 has no effect on lists that use this.
  // For those, searchProdTransList posts frId and toId.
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
export class ProdTransService extends ActionService {
  // New orders

  createDefaultProdTrans = (prodTrans: Order) =>
    this.ask('trans/createDefaultProdTrans.action', asRecord(ProdTrans), {
      ...fields('prodTrans', prodTrans, ['transType', 'frId', 'toId']),
      ...NEW_ORDER,
    });

  /**
   * The same action as createDefaultProdTrans, but it also posts the currency, which the other one
   * drops.
   */
  createDefaultProdTransForPOS = (prodTrans: Order) =>
    this.ask('trans/createDefaultProdTrans.action', asRecord(ProdTrans), {
      ...fields('prodTrans', prodTrans, ['transType', 'frId', 'toId', 'curr']),
      ...NEW_ORDER,
    });

  /**
   * Posts no order, unlike createDefaultProdTrans: neither type nor companies can be passed for a
   * build, a decomposition or a transfer.
   */
  createBuildProdTrans = () => this.ask('trans/createBuildProdTrans.action', asRecord(ProdTrans));
  createDecomposeProdTrans = () =>
    this.ask('trans/createDecomposeProdTrans.action', asRecord(ProdTrans));
  createTransferProdTrans = () =>
    this.ask('trans/createTransferProdTrans.action', asRecord(ProdTrans));

  /** Makes a sales order of a quotation. */
  transferAsSalesProdTransWithLimit = (prodTrans: Order) =>
    this.ask(
      'trans/transferAsSalesProdTransWithLimit.action',
      asRecord(ProdTrans),
      fields('prodTrans', prodTrans, ['prodTransId']),
    );

  // One order

  getProdTransByAttr = (prodTrans: Order) =>
    this.ask(
      'trans/getProdTransByAttr.action',
      asRecord(ProdTrans),
      fields('prodTrans', prodTrans, ['prodTransId', 'ref', 'custRef', 'transType', 'prodType']),
    );

  /** A sale between two related companies. */
  getRelSaleProdTransByAttr = (prodTrans: Order) =>
    this.ask(
      'trans/getRelSaleProdTransByAttr.action',
      asRecord(ProdTrans),
      fields('prodTrans', prodTrans, SALE_QUERY_FIELDS),
    );

  /** The sales orders that were made of a quotation. Refused when there are none. */
  getQuotationSalesProdTransList = (prodTransId: Id) =>
    this.ask('trans/getQuotationSalesProdTransList.action', asList(ProdTrans), {
      'prodTrans.prodTransId': prodTransId,
    });

  /** Refused when nothing is left to deliver. */
  checkProdTransNeedNewsDO = (prodTransId: Id) =>
    this.ask('trans/checkProdTransNeedNewsDO.action', asOutcome, {
      'prodTrans.prodTransId': prodTransId,
    });

  /**
   * Read as optional, because an order needn't have extra fields. Callers must be ready for no
   * record.
   */
  getProdTransAttrByAttr = (prodTransAttr: Partial<ProdTransAttr>) =>
    this.ask(
      'trans/getProdTransAttrByAttr.action',
      asOptional(ProdTransAttr),
      fields('prodTransAttr', prodTransAttr, ['prodTransId']),
    );

  /**
   * The record is found by its order: prodTransId is posted, but prodTransAttrId isn't. All the
   * extra fields go along, so begin with the stored record when only one of them changes; a new
   * ProdTransAttr would post its empty defaults for the rest.
   */
  createOrUpdateProdTransAttr = (prodTransAttr: Partial<ProdTransAttr>) =>
    this.ask(
      'trans/createOrUpdateProdTransAttr.action',
      asMessage,
      fields('prodTransAttr', prodTransAttr, [
        'prodTransId',
        'date1',
        'date2',
        'text1',
        'text2',
        'num1',
        'num2',
        'float1',
      ]),
    );

  // Lists

  /** The orders of one `transType`. */
  searchProdTransList = (prodTrans: Order) =>
    this.ask(
      byCode(SEARCH_LISTS, prodTrans.transType) ?? 'trans/getProdTransList.action',
      asList(ProdTrans),
      fields('prodTrans', prodTrans, [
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
    );

  /**
   * Uses the action that searchProdTransList falls back to, but with the narrower filter of
   * orderQuery. Given transType and toId, this one posts only the type, while the search posts
   * both.
   */
  getProdTransList = (prodTrans: Order) => this.list('trans/getProdTransList.action', prodTrans);
  getPOSSaleProdTransList = (prodTrans: Order) =>
    this.list('trans/getPOSSaleProdTransList.action', prodTrans);
  /**
   * The orders come with resourceName filled, which the plain lists leave undefined.
   */
  getSaleProdTransListWithResource = (prodTrans: Order) =>
    this.list('trans/getSaleProdTransListWithResource.action', prodTrans);
  getPOSSaleProdTransListWithResource = (prodTrans: Order) =>
    this.list('trans/getPOSSaleProdTransListWithResource.action', prodTrans);

  /** The confirmed sales between two related companies. */
  getRelSaleComfiredProdTransList = (prodTrans: Order) =>
    this.ask(
      'trans/getRelSaleComfiredProdTransList.action',
      asList(ProdTrans),
      fields('prodTrans', prodTrans, [...SALE_QUERY_FIELDS, ...PERIOD_AND_PAGING]),
    );

  // Changes that are stored at once, because prices or addresses depend on them

  updateProdTransFrId = (prodTrans: Order) =>
    this.ask(
      'trans/updateProdTransFrId.action',
      asOutcome,
      fields('prodTrans', prodTrans, ['prodTransId', 'frId']),
    );

  /**
   * Posts the buyer only; if the seller changed too, updateProdTransFrId has to be called as well.
   */
  updateProdTransToId = (prodTrans: Order) =>
    this.ask(
      'trans/updateProdTransToId.action',
      asOutcome,
      fields('prodTrans', prodTrans, ['prodTransId', 'toId']),
    );

  /**
   * Changes how the prices are to be read, with or without tax, and sends no prices itself.
   */
  updateProdTransAmtType = (prodTrans: Order) =>
    this.ask(
      'trans/updateProdTransAmtType.action',
      asOutcome,
      fields('prodTrans', prodTrans, ['prodTransId', 'amtType']),
    );

  /**
   * The four fields belong together and are posted in one request, so that the rate never goes
   * without its currencies. With curr EUR, toCurr USD and toCurrRate 1.1, an amount of 100 EUR is
   * 110 USD.
   */
  updateProdTransCurr = (prodTrans: Order) =>
    this.ask(
      'trans/updateProdTransCurr.action',
      asOutcome,
      fields('prodTrans', prodTrans, ['prodTransId', 'curr', 'otherCurr', 'toCurr', 'toCurrRate']),
    );

  /**
   * Posts the message alone, so other unsaved changes in the passed order aren't stored by this.
   */
  updateProdTransRmk = (prodTrans: Order) =>
    this.ask(
      'trans/updateProdTransRmk.action',
      asOutcome,
      fields('prodTrans', prodTrans, ['prodTransId', 'rmk']),
    );

  // Whole orders, with their memo and addresses

  saveProdTransAllData = (params: Params) =>
    this.ask('trans/saveProdTransAllData.action', asMessage, params);

  /** Saves the order and submits it. */
  doneProdTransAllData = (params: Params) =>
    this.ask('trans/doneProdTransAllData.action', asMessage, params);
  /**
   * Like the two methods above, this posts the params as given: the caller puts the order's id and
   * the address fields in, with their full keys.
   */
  saveProdTransBillInfo = (params: Params) =>
    this.ask('trans/saveProdTransBillInfo.action', asMessage, params);
  saveProdTransShippingInfo = (params: Params) =>
    this.ask('trans/saveProdTransShippingInfo.action', asMessage, params);

  // Cancelling, deleting, confirming and processing

  cancelProdTransList = (prodTransIdList: Ids) =>
    this.ask('trans/cancelProdTransList.action', asMessage, { prodTransIdList });
  /**
   * Takes ids only, as do the cancelling and processing methods around it, and is answered with a
   * message. The caller has to refresh its own copies of the orders.
   */
  deleteProdTransListByStat = (prodTransIdList: Ids) =>
    this.ask('trans/deleteProdTransListByStat.action', asMessage, { prodTransIdList });
  /**
   * Each kind of stock order has its own processing action, so a list of ids must not mix builds,
   * decompositions and transfers.
   */
  processBuildProdTransList = (prodTransIdList: Ids) =>
    this.ask('trans/processBuildProdTransList.action', asMessage, { prodTransIdList });
  processDecomposeProdTransList = (prodTransIdList: Ids) =>
    this.ask('trans/processDecomposeProdTransList.action', asMessage, { prodTransIdList });
  processTransferProdTransList = (prodTransIdList: Ids) =>
    this.ask('trans/processTransferProdTransList.action', asMessage, { prodTransIdList });

  /** Puts a counter order on hold. */
  keepProdTrans = (prodTrans: Order) => this.confirm('trans/keepProdTrans.action', prodTrans);
  /**
   * Goes through confirm, which posts the companies and the message with the id. Lines and other
   * fields aren't sent and must have been stored before.
   */
  confirmBuildProdTrans = (prodTrans: Order) =>
    this.confirm('trans/confirmBuildProdTrans.action', prodTrans);
  confirmDecomposeProdTrans = (prodTrans: Order) =>
    this.confirm('trans/confirmDecomposeProdTrans.action', prodTrans);

  // Payment at the counter

  /** Answers the amounts only: the other fields of the order are not filled. */
  calculatePaymentAmt = (params: Params) =>
    this.ask('transf/calculatePaymentAmt.action', asRecord(ProdTrans), params);

  /** Submits the order: it can be paid from now on. */
  gotoPaymentForPOS = (params: Params) =>
    this.ask('transf/gotoPaymentForPOS.action', asOutcome, params);
  /**
   * Comes after gotoPaymentForPOS, which makes the order payable. Despite the name it isn't
   * limited to cash: paySaleProdTransForPOS posts through it too, so a change here affects the
   * other pay modes as well.
   */
  paySaleProdTransForPOSByCash = (params: Params) =>
    this.ask('trans/paySaleProdTransForPOSByCash.action', asMessage, params);

  /** Any pay mode: "prodTrans.payType" names it. */
  paySaleProdTransForPOS = (params: Params) => this.paySaleProdTransForPOSByCash(params);
  /**
   * Answers an order, whereas the payment methods above answer only how the request went.
   */
  checkOrGetProdTransForPOS = (params: Params) =>
    this.ask('trans/checkOrGetProdTransForPOS.action', asRecord(ProdTrans), params);
  updateProdTransPurchaserForPOS = (params: Params) =>
    this.ask('trans/updateProdTransPurchaserForPOS.action', asOutcome, params);
  /**
   * Defined below the methods that use it, which works because they look it up when called, after
   * all fields of the instance are set. Calling it directly in a field's initializer further up
   * would fail.
   */
  private list = (url: string, prodTrans: Order) =>
    this.ask(url, asList(ProdTrans), orderQuery(prodTrans));
  /**
   * The url is the only difference between holding an order and confirming a build or a
   * decomposition; a field added to ORDER_HEAD_FIELDS is posted by all three.
   */
  private confirm = (url: string, prodTrans: Order) =>
    this.ask(url, asMessage, fields('prodTrans', prodTrans, ORDER_HEAD_FIELDS));
}

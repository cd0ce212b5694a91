/*
 * Adds, changes, reads and deletes the lines of an order. New lines pass through newLine, which
 * joins the order's head to the line, and then through lineParams, which sets the product type and
 * picks the fields to post. Only listed fields reach the server, so a new field of ProdTransItm
 * must be added to a list here before it can be stored.
 */
import { Injectable } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Customer } from '@app/crm/entity/customer';
import { ProdTrans } from '../entity/prod-trans';
import { ProdTransItm } from '../entity/prod-trans-itm';

type Order = Partial<ProdTrans>;
type Line = Partial<ProdTransItm>;

/**
 * Common to new and changed lines. The line's own id and taxId are missing here, and the methods
 * that need them add them.
 */
const LINE_FIELDS = [
  'prodTransId',
  'prodId',
  'prodType',
  'qty',
  'price',
  'price1',
  'curr',
  'batchRef',
] satisfies (keyof ProdTransItm)[];

/** The lines of orders. */
@Injectable({ providedIn: 'root' })
export class ProdTransItmService extends ActionService {
  createProdTransItmForPurchase = (order: Order, line: Line) =>
    this.ask(
      'trans/createProdTransItmForPurchase.action',
      asRecord(ProdTransItm),
      newLine(order, line, [...LINE_FIELDS, 'taxId']),
    );

  createProdTransItmForSale = (order: Order, line: Line) =>
    this.ask(
      'trans/createProdTransItmForSale.action',
      asRecord(ProdTransItm),
      newLine(order, line, [...LINE_FIELDS, 'taxId']),
    );

  /**
   * No taxId is posted for a build or a transfer, even if the line has one.
   */
  createProdTransItmForBuild = (order: Order, line: Line) =>
    this.ask(
      'trans/createProdTransItmForBuild.action',
      asRecord(ProdTransItm),
      newLine(order, line, LINE_FIELDS),
    );

  createProdTransItmForTransfer = (order: Order, line: Line) =>
    this.ask(
      'trans/createProdTransItmForTransfer.action',
      asRecord(ProdTransItm),
      newLine(order, line, LINE_FIELDS),
    );

  createProdTransItmForPOS = (order: Order, line: Line) =>
    this.ask(
      'trans/createProdTransItmForPOS.action',
      asRecord(ProdTransItm),
      newLine(order, line, [...LINE_FIELDS, 'taxId']),
    );

  /**
   * Needs prodTransItmId, which tells the server which line to change; the other fields are posted
   * along with it.
   */
  updateProdTransItmAllData = (line: Line) =>
    this.ask(
      'trans/updateProdTransItmAllData.action',
      asOutcome,
      lineParams(line, ['prodTransItmId', ...LINE_FIELDS, 'taxId']),
    );

  updateProdTransItmAllDataForSales = (line: Line) => this.updateProdTransItmAllData(line);

  /**
   * Changes the product or quantity only: a new price in the line isn't posted, for which
   * updateProdTransItmAllData is needed. The product type isn't preset here either.
   */
  updateProdTransItm = (line: Line) =>
    this.ask(
      'trans/updateProdTransItm.action',
      asOutcome,
      fields('prodTransItm', line, ['prodTransId', 'prodTransItmId', 'prodId', 'qty']),
    );

  getProdTransItmByAttr = (line: Line) =>
    this.ask(
      'trans/getProdTransItmByAttr.action',
      asRecord(ProdTransItm),
      fields('prodTransItm', line, [
        'prodTransItmId',
        'prodTransId',
        'prodType',
        'prodId',
        'prodAttrId',
      ]),
    );

  getProdTransItmList = (line: Line) =>
    this.ask(
      'trans/getProdTransItmList.action',
      asList(ProdTransItm),
      fields('prodTransItm', line, ['prodTransId', 'transType', ...PAGING]),
    );

  /**
   * Calls the same action as getProdTransItmList, but can also filter by product, product type and
   * state.
   */
  searchProdTransItmList = (line: Line) =>
    this.ask(
      'trans/getProdTransItmList.action',
      asList(ProdTransItm),
      fields('prodTransItm', line, [
        'prodTransId',
        'prodId',
        'transType',
        'prodType',
        'stat',
        ...PAGING,
      ]),
    );

  deleteProdTransItmList = (prodTransItmIdList: Ids) =>
    this.ask('trans/deleteProdTransItmList.action', asMessage, { prodTransItmIdList });

  /** The walk-in guest: the customer of a counter sale for which no member is chosen. */
  getOrCreateGusetMemberForTrans = () =>
    this.ask('trans/getOrCreateGusetMemberForTrans.action', asRecord(Customer));
}

function newLine(order: Order, line: Line, names: (keyof ProdTransItm)[]): Params {
  // The order's id replaces any that the line carries, so a line copied from order 3 and added to
  // order 8 is posted with 8.
  const { prodTransId } = order;
  return {
    ...fields('prodTrans', order, ['prodTransId', 'frId', 'toId']),
    ...lineParams({ ...line, prodTransId }, names),
  };
}

/** Every line is posted with the type `TRANS_PROD_T_PROD`. */
function lineParams(line: Line, names: (keyof ProdTransItm)[]): Params {
  // prodType comes after the spread so that it wins over the line's own value; the caller's object
  // stays unchanged.
  return fields('prodTransItm', { ...line, prodType: TypeParam.TRANS_PROD_T_PROD }, names);
}

/*
 * Handles two parallel sets of prices, supplier and distributor, with the same operations for
 * both. Each public method only chooses a URL and passes it to one of four private helpers, which
 * fix the parameters and the reader for that operation. The two sets therefore send the same
 * fields and differ in the action alone, so a change to a helper reaches both.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { ProdPrice } from '../entity/prod-price';

/** The prices of products from each supplier and for each distributor. */
@Injectable({ providedIn: 'root' })
export class ProdPriceService extends ActionService {
  /**
   * The helper is a property declared further down, which works because `this.save` is looked up
   * when the method is called, after construction has finished.
   */
  saveProdSupplierPrice = (price: ProdPrice) =>
    this.save('prod/saveProdSupplierPrice.action', price);
  saveProdDistributorPrice = (price: ProdPrice) =>
    this.save('prod/saveProdDistributorPrice.action', price);
  getProdSupplierPriceByAttr = (price: ProdPrice) =>
    this.find('prod/getProdSupplierPriceByAttr.action', price);
  getProdDistributorPriceByAttr = (price: ProdPrice) =>
    this.find('prod/getProdDistributorPriceByAttr.action', price);
  getProdSupplierPriceList = (price: ProdPrice) =>
    this.list('prod/getProdSupplierPriceList.action', price);
  getProdDistributorPriceList = (price: ProdPrice) =>
    this.list('prod/getProdDistributorPriceList.action', price);
  disableProdSupplierPrice = (prodPriceIdList: Ids) =>
    this.mark('prod/disableProdSupplierPrice.action', prodPriceIdList);
  disableProdDistributorPrice = (prodPriceIdList: Ids) =>
    this.mark('prod/disableProdDistributorPrice.action', prodPriceIdList);
  enableProdSupplierPrice = (prodPriceIdList: Ids) =>
    this.mark('prod/enableProdSupplierPrice.action', prodPriceIdList);
  enableProdDistributorPrice = (prodPriceIdList: Ids) =>
    this.mark('prod/enableProdDistributorPrice.action', prodPriceIdList);
  deleteProdSupplierPriceList = (prodPriceIdList: Ids) =>
    this.mark('prod/deleteProdSupplierPriceList.action', prodPriceIdList);
  deleteProdDistributorPriceList = (prodPriceIdList: Ids) =>
    this.mark('prod/deleteProdDistributorPriceList.action', prodPriceIdList);
  /**
   * Posts to an action other than that of `deleteProdSupplierPriceList`, with the same ids; the
   * two are separate server operations.
   */
  deleteProdSupplierPriceByStat = (prodPriceIdList: Ids) =>
    this.mark('prod/deleteProdSupplierPriceListByStat.action', prodPriceIdList);
  deleteProdDistributorPriceByStat = (prodPriceIdList: Ids) =>
    this.mark('prod/deleteProdDistributorPriceListByStat.action', prodPriceIdList);

  /**
   * `prodPriceId` is part of the one field list, so there is no separate create and update as in
   * `PrjService`. A field missing from this list is not saved, even if the form sets it.
   */
  private save = (url: string, price: ProdPrice) =>
    this.ask(
      url,
      asOutcome,
      fields('prodPrice', price, [
        'prodPriceId',
        'prodId',
        'prodAttrId',
        'type',
        'owner',
        'price',
        'curr',
        'ref',
        'kind',
        'text1',
        'text2',
        'rmk',
      ]),
    );

  /**
   * Can look a price up by its own id, or by product, attribute and type. `owner` is not sent.
   */
  private find = (url: string, price: ProdPrice) =>
    this.ask(
      url,
      asRecord(ProdPrice),
      fields('prodPrice', price, ['prodPriceId', 'prodId', 'prodAttrId', 'type']),
    );

  /**
   * Leaves out `prodPriceId`, which would name a single price.
   */
  private list = (url: string, price: ProdPrice) =>
    this.ask(url, asList(ProdPrice), fields('prodPrice', price, ['prodId', 'prodAttrId', 'type']));
  /**
   * Serves enabling, disabling and both ways of deleting, since each needs only the ids and
   * answers a message.
   */
  private mark = (url: string, prodPriceIdList: Ids) =>
    this.ask(url, asMessage, { prodPriceIdList });
}

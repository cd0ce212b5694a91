import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { ProdPrice } from '../entity/prod-price';

/** The prices of products from each supplier and for each distributor. */
@Injectable({ providedIn: 'root' })
export class ProdPriceService {
  private readonly _requestService = inject(RequestService);

  saveProdSupplierPrice(price: ProdPrice): Reply {
    return this.save('prod/saveProdSupplierPrice.action', price);
  }

  saveProdDistributorPrice(price: ProdPrice): Reply {
    return this.save('prod/saveProdDistributorPrice.action', price);
  }

  getProdSupplierPriceByAttr(price: ProdPrice): Reply<ProdPrice> {
    return this.find('prod/getProdSupplierPriceByAttr.action', price);
  }

  getProdDistributorPriceByAttr(price: ProdPrice): Reply<ProdPrice> {
    return this.find('prod/getProdDistributorPriceByAttr.action', price);
  }

  getProdSupplierPriceList(price: ProdPrice): Reply<ProdPrice[]> {
    return this.list('prod/getProdSupplierPriceList.action', price);
  }

  getProdDistributorPriceList(price: ProdPrice): Reply<ProdPrice[]> {
    return this.list('prod/getProdDistributorPriceList.action', price);
  }

  disableProdSupplierPrice(prodPriceIdList: Ids): Reply {
    return this.mark('prod/disableProdSupplierPrice.action', prodPriceIdList);
  }

  disableProdDistributorPrice(prodPriceIdList: Ids): Reply {
    return this.mark('prod/disableProdDistributorPrice.action', prodPriceIdList);
  }

  enableProdSupplierPrice(prodPriceIdList: Ids): Reply {
    return this.mark('prod/enableProdSupplierPrice.action', prodPriceIdList);
  }

  enableProdDistributorPrice(prodPriceIdList: Ids): Reply {
    return this.mark('prod/enableProdDistributorPrice.action', prodPriceIdList);
  }

  deleteProdSupplierPriceList(prodPriceIdList: Ids): Reply {
    return this.mark('prod/deleteProdSupplierPriceList.action', prodPriceIdList);
  }

  deleteProdDistributorPriceList(prodPriceIdList: Ids): Reply {
    return this.mark('prod/deleteProdDistributorPriceList.action', prodPriceIdList);
  }

  deleteProdSupplierPriceByStat(prodPriceIdList: Ids): Reply {
    return this.mark('prod/deleteProdSupplierPriceListByStat.action', prodPriceIdList);
  }

  deleteProdDistributorPriceByStat(prodPriceIdList: Ids): Reply {
    return this.mark('prod/deleteProdDistributorPriceListByStat.action', prodPriceIdList);
  }

  private save(url: string, price: ProdPrice): Reply {
    return this._requestService.requestByPostWithToken({
      url,
      params: fields('prodPrice', price, [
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
      read: asOutcome,
    });
  }

  private find(url: string, price: ProdPrice): Reply<ProdPrice> {
    return this._requestService.requestByPostWithToken({
      url,
      params: fields('prodPrice', price, ['prodPriceId', 'prodId', 'prodAttrId', 'type']),
      read: asRecord(ProdPrice),
    });
  }

  private list(url: string, price: ProdPrice): Reply<ProdPrice[]> {
    return this._requestService.requestByPostWithToken({
      url,
      params: fields('prodPrice', price, ['prodId', 'prodAttrId', 'type']),
      read: asList(ProdPrice),
    });
  }

  private mark(url: string, prodPriceIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url,
      params: { prodPriceIdList },
      read: asMessage,
    });
  }
}

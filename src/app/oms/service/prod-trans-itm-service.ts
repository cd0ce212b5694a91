import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Customer } from '@app/crm/entity/customer';
import { ProdTrans } from '../entity/prod-trans';
import { ProdTransItm } from '../entity/prod-trans-itm';

type Order = Partial<ProdTrans>;
type Line = Partial<ProdTransItm>;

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
export class ProdTransItmService {
  private readonly _requestService = inject(RequestService);

  createProdTransItmForPurchase(order: Order, line: Line): Reply<ProdTransItm> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createProdTransItmForPurchase.action',
      params: newLine(order, line, [...LINE_FIELDS, 'taxId']),
      read: asRecord(ProdTransItm),
    });
  }

  createProdTransItmForSale(order: Order, line: Line): Reply<ProdTransItm> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createProdTransItmForSale.action',
      params: newLine(order, line, [...LINE_FIELDS, 'taxId']),
      read: asRecord(ProdTransItm),
    });
  }

  createProdTransItmForBuild(order: Order, line: Line): Reply<ProdTransItm> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createProdTransItmForBuild.action',
      params: newLine(order, line, LINE_FIELDS),
      read: asRecord(ProdTransItm),
    });
  }

  createProdTransItmForTransfer(order: Order, line: Line): Reply<ProdTransItm> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createProdTransItmForTransfer.action',
      params: newLine(order, line, LINE_FIELDS),
      read: asRecord(ProdTransItm),
    });
  }

  createProdTransItmForPOS(order: Order, line: Line): Reply<ProdTransItm> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/createProdTransItmForPOS.action',
      params: newLine(order, line, [...LINE_FIELDS, 'taxId']),
      read: asRecord(ProdTransItm),
    });
  }

  updateProdTransItmAllData(line: Line): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransItmAllData.action',
      params: lineParams(line, ['prodTransItmId', ...LINE_FIELDS, 'taxId']),
      read: asOutcome,
    });
  }

  updateProdTransItmAllDataForSales(line: Line): Reply {
    return this.updateProdTransItmAllData(line);
  }

  updateProdTransItm(line: Line): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/updateProdTransItm.action',
      params: fields('prodTransItm', line, ['prodTransId', 'prodTransItmId', 'prodId', 'qty']),
      read: asOutcome,
    });
  }

  getProdTransItmByAttr(line: Line): Reply<ProdTransItm> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getProdTransItmByAttr.action',
      params: fields('prodTransItm', line, [
        'prodTransItmId',
        'prodTransId',
        'prodType',
        'prodId',
        'prodAttrId',
      ]),
      read: asRecord(ProdTransItm),
    });
  }

  getProdTransItmList(line: Line): Reply<ProdTransItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getProdTransItmList.action',
      params: fields('prodTransItm', line, ['prodTransId', 'transType', ...PAGING]),
      read: asList(ProdTransItm),
    });
  }

  searchProdTransItmList(line: Line): Reply<ProdTransItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getProdTransItmList.action',
      params: fields('prodTransItm', line, [
        'prodTransId',
        'prodId',
        'transType',
        'prodType',
        'stat',
        ...PAGING,
      ]),
      read: asList(ProdTransItm),
    });
  }

  deleteProdTransItmList(prodTransItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/deleteProdTransItmList.action',
      params: { prodTransItmIdList },
      read: asMessage,
    });
  }

  /** The walk-in guest: the customer of a counter sale for which no member is chosen. */
  getOrCreateGusetMemberForTrans(): Reply<Customer> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getOrCreateGusetMemberForTrans.action',
      read: asRecord(Customer),
    });
  }
}

function newLine(order: Order, line: Line, names: (keyof ProdTransItm)[]): Params {
  const { prodTransId } = order;
  return {
    ...fields('prodTrans', order, ['prodTransId', 'frId', 'toId']),
    ...lineParams({ ...line, prodTransId }, names),
  };
}

/** Every line is posted with the type `TRANS_PROD_T_PROD`. */
function lineParams(line: Line, names: (keyof ProdTransItm)[]): Params {
  return fields('prodTransItm', { ...line, prodType: TypeParam.TRANS_PROD_T_PROD }, names);
}

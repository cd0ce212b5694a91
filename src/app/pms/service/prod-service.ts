import { inject, Injectable } from '@angular/core';
import { byCode, Code } from '@app/core/entity/code';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asOutcome, asRecord, asText } from '@app/core/util/readers';
import { Prod } from '../entity/prod';
import { ProdExtend } from '../entity/prod-extend';

/** The fields that the product form saves. */
const PROD_FIELDS = [
  'prodAttrId',
  'prodType',
  'prodCatgyId',
  'invt',
  'invtStmtId',
  'priceEdit',
  'disc',
  'discVal',
  'text1',
  'barcode',
  'name',
  'priceType',
  'price',
  'curr',
  'salesDescri',
  'salesStmtId',
  'salesTaxId',
  'cost',
  'purchaseDescri',
  'purchaseStmtId',
  'purchaseTaxId',
  'unit',
  'type',
  'kind',
  'qtyLowAlert',
  'loc',
  'img',
  'thumbImg',
  'text2',
  'text3',
  'text4',
  'text5',
  'text6',
  'text7',
  'text8',
] satisfies (keyof Prod)[];

const QUERY_FIELDS = ['type', 'kind', 'prodType', 'name', 'stat'] satisfies (keyof Prod)[];

@Injectable({ providedIn: 'root' })
export class ProdService {
  // The purposes for which a product is picked.
  static readonly PROD_FOR_PURCHASE = 1;
  static readonly PROD_FOR_SALES = 2;
  static readonly PROD_FOR_BUILD = 3;
  static readonly PROD_FOR_DECOMPOSE = 4;
  /** For sale, with the sub prices as products. */
  static readonly PROD_FOR_SALES_ALL = 12;
  static readonly PROD_FOR_ALL = 100;

  private readonly _requestService = inject(RequestService);

  /** The next free reference. */
  getProdAutoRef(): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCustSeqValByName.action',
      params: { 'custSeq.name': TypeParam.CUSTSEQ_PROD_REF },
      read: asText,
    });
  }

  getProdAutoBarCode(): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCustSeqValByName.action',
      params: { 'custSeq.name': TypeParam.CUSTSEQ_PROD_BARCODE },
      read: asText,
    });
  }

  createProd(prod: Prod): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/createProd.action',
      params: fields('prod', prod, PROD_FIELDS),
      read: asOutcome,
    });
  }

  updateProd(prod: Prod): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/updateProd.action',
      params: fields('prod', prod, ['prodId', ...PROD_FIELDS]),
      read: asOutcome,
    });
  }

  disableProdList(prodAttrIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/disableProdAttrList.action',
      params: { prodAttrIdList },
      read: asMessage,
    });
  }

  enableProdList(prodAttrIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/enableProdAttrList.action',
      params: { prodAttrIdList },
      read: asMessage,
    });
  }

  /** Deletes sub prices too: each has a `prodAttrId` of its own. */
  deleteProdList(prodAttrIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdAttrListByStat.action',
      params: { prodAttrIdList },
      read: asMessage,
    });
  }

  getProdByAttr(prod: Partial<Prod>): Reply<Prod> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdByAttr.action',
      params: fields('prod', prod, [
        'prodId',
        'prodAttrId',
        'type',
        'kind',
        'prodType',
        'barcode',
        'ref',
        'text1',
        'stat',
      ]),
      read: asRecord(Prod),
    });
  }

  /** Looks a barcode up in the catalogue of the supplier `frId`, in place of the company's own. */
  getSupplierProdByBarcode(prod: Pick<Prod, 'frId' | 'barcode' | 'stat'>): Reply<Prod> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdByAttr.action',
      params: fields('prod', prod, ['frId', 'barcode', 'stat']),
      read: asRecord(Prod),
    });
  }

  getProdList(prod: Partial<Prod>): Reply<Prod[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdList.action',
      params: fields('prod', prod, ['frId', ...QUERY_FIELDS, ...PAGING]),
      read: asList(Prod),
    });
  }

  getProdListCount(prod: Partial<Prod>): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdListCount.action',
      params: fields('prod', prod, ['frId', ...QUERY_FIELDS]),
      read: asNumber,
    });
  }

  /** The products to pick from for a purpose: one of the `PROD_FOR_` codes. */
  getProdListByType(prod: Partial<Prod>, purpose: Code): Reply<Prod[]> {
    return this._requestService.requestByPostWithToken({
      url: byCode(PICK_LISTS, purpose) ?? 'prod/getCatgyProdListForSales.action',
      params: fields('prod', prod, [...QUERY_FIELDS, ...PAGING]),
      read: asList(Prod),
    });
  }

  /** Sent without a token, since the sign-in screens use it. */
  getSystemProdDemoAccountList(prod: Partial<Prod>): Reply<Prod[]> {
    return this._requestService.requestByPost({
      url: 'shop/getSystemProdDemoAccountList.action',
      params: fields('prod', prod, [...QUERY_FIELDS, ...PAGING]),
      read: asList(Prod),
    });
  }

  /** The product that stands for a kind of company site, which `num1` names. */
  getSystemProdByAttr(prod: Partial<Prod>): Reply<Prod> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getSystemProdByAttr.action',
      params: fields('prod', prod, ['num1', 'stat']),
      read: asRecord(Prod),
    });
  }

  /** The sub prices of a product. */
  getProdMultiPriceList({ prodAttrId }: Partial<Prod>): Reply<Prod[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdPriceList.action',
      params: { 'prod.parProdAttrId': prodAttrId, 'prod.ordering': ' prod.price ASC' },
      read: asList(Prod),
    });
  }

  saveProdPrice(prod: Partial<Prod>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/saveProdPrice.action',
      params: fields('prod', prod, [
        'parProdAttrId',
        'prodId',
        'prodAttrId',
        'text1',
        'subName',
        'price',
      ]),
      read: asOutcome,
    });
  }

  assignProdList(prodAttrIdList: Ids, entIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/assignProdList.action',
      params: { prodAttrIdList, entIdList },
      read: asOutcome,
    });
  }

  /** The products that the company has assigned to the distributor `owner`. */
  getAssignedProdList(prod: Partial<Prod>): Reply<Prod[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getAssignedProdList.action',
      params: fields('prod', prod, ['owner', ...PAGING]),
      read: asList(Prod),
    });
  }

  deleteAssignedProdList(prodAttrIdList: Ids, owner: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteAssignedProdList.action',
      params: { owner, prodAttrIdList },
      read: asMessage,
    });
  }

  /** The products that the supplier `owner` has assigned to the company. */
  getAssignedProdListForDistributor(prod: Partial<Prod>): Reply<Prod[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getAssignedProdListForDistributor.action',
      params: fields('prod', prod, ['owner', ...PAGING]),
      read: asList(Prod),
    });
  }

  deleteAssignedProdListForDistributor(prodAttrIdList: Ids, owner: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteAssignedProdListForDistributor.action',
      params: { owner, prodAttrIdList },
      read: asMessage,
    });
  }

  /** A product at the price of the customer whose company is "member.entId". */
  getProdByAttrWithInvtForSales(params: Params): Reply<Prod> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdByAttrWithInvtForSales.action',
      params,
      read: asRecord(Prod),
    });
  }

  /** A product at the cost from the supplier whose company is "member.entId". */
  getProdByAttrWithInvtForPurchase(params: Params): Reply<Prod> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdByAttrWithInvtForPurchase.action',
      params,
      read: asRecord(Prod),
    });
  }

  getProdExtendByAttr(ext: ProdExtend): Reply<ProdExtend> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdExtendByAttr.action',
      params: fields('prodExtend', ext, [
        'prodExtendId',
        'prodId',
        'prodAttrId',
        'extendId',
        'extendType',
      ]),
      read: asRecord(ProdExtend),
    });
  }
}

/** The list action for each purpose. Any other purpose lists the products for sale. */
const PICK_LISTS: Record<number, string | undefined> = {
  [ProdService.PROD_FOR_PURCHASE]: 'prod/getProdListForPurchase.action',
  [ProdService.PROD_FOR_BUILD]: 'prod/getProdListForBuild.action',
  [ProdService.PROD_FOR_DECOMPOSE]: 'prod/getProdListForBuild.action',
  [ProdService.PROD_FOR_SALES_ALL]: 'prod/getCatgyAllProdListForSales.action',
  [ProdService.PROD_FOR_ALL]: 'prod/getProdList.action',
};

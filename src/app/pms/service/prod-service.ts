import { Injectable } from '@angular/core';
import { byCode, Code } from '@app/core/entity/code';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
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
export class ProdService extends ActionService {
  // The purposes for which a product is picked.
  static readonly PROD_FOR_PURCHASE = 1;
  static readonly PROD_FOR_SALES = 2;
  static readonly PROD_FOR_BUILD = 3;
  static readonly PROD_FOR_DECOMPOSE = 4;
  /** For sale, with the sub prices as products. */
  static readonly PROD_FOR_SALES_ALL = 12;
  static readonly PROD_FOR_ALL = 100;

  /** The next free reference. */
  getProdAutoRef = () =>
    this.ask('system/getCustSeqValByName.action', asText, {
      'custSeq.name': TypeParam.CUSTSEQ_PROD_REF,
    });

  getProdAutoBarCode = () =>
    this.ask('system/getCustSeqValByName.action', asText, {
      'custSeq.name': TypeParam.CUSTSEQ_PROD_BARCODE,
    });

  createProd = (prod: Prod) =>
    this.ask('prod/createProd.action', asOutcome, fields('prod', prod, PROD_FIELDS));
  updateProd = (prod: Prod) =>
    this.ask('prod/updateProd.action', asOutcome, fields('prod', prod, ['prodId', ...PROD_FIELDS]));
  disableProdList = (prodAttrIdList: Ids) =>
    this.ask('prod/disableProdAttrList.action', asMessage, { prodAttrIdList });
  enableProdList = (prodAttrIdList: Ids) =>
    this.ask('prod/enableProdAttrList.action', asMessage, { prodAttrIdList });

  /** Deletes sub prices too: each has a `prodAttrId` of its own. */
  deleteProdList = (prodAttrIdList: Ids) =>
    this.ask('prod/deleteProdAttrListByStat.action', asMessage, { prodAttrIdList });

  getProdByAttr = (prod: Partial<Prod>) =>
    this.ask(
      'prod/getProdByAttr.action',
      asRecord(Prod),
      fields('prod', prod, [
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
    );

  /** Looks a barcode up in the catalogue of the supplier `frId`, in place of the company's own. */
  getSupplierProdByBarcode = (prod: Pick<Prod, 'frId' | 'barcode' | 'stat'>) =>
    this.ask(
      'prod/getProdByAttr.action',
      asRecord(Prod),
      fields('prod', prod, ['frId', 'barcode', 'stat']),
    );

  getProdList = (prod: Partial<Prod>) =>
    this.ask(
      'prod/getProdList.action',
      asList(Prod),
      fields('prod', prod, ['frId', ...QUERY_FIELDS, ...PAGING]),
    );

  getProdListCount = (prod: Partial<Prod>) =>
    this.ask(
      'prod/getProdListCount.action',
      asNumber,
      fields('prod', prod, ['frId', ...QUERY_FIELDS]),
    );

  /** The products to pick from for a purpose: one of the `PROD_FOR_` codes. */
  getProdListByType = (prod: Partial<Prod>, purpose: Code) =>
    this.ask(
      byCode(PICK_LISTS, purpose) ?? 'prod/getCatgyProdListForSales.action',
      asList(Prod),
      fields('prod', prod, [...QUERY_FIELDS, ...PAGING]),
    );

  /** Sent without a token, since the sign-in screens use it. */
  getSystemProdDemoAccountList = (prod: Partial<Prod>) =>
    this.askWithoutToken(
      'shop/getSystemProdDemoAccountList.action',
      asList(Prod),
      fields('prod', prod, [...QUERY_FIELDS, ...PAGING]),
    );

  /** The product that stands for a kind of company site, which `num1` names. */
  getSystemProdByAttr = (prod: Partial<Prod>) =>
    this.ask(
      'prod/getSystemProdByAttr.action',
      asRecord(Prod),
      fields('prod', prod, ['num1', 'stat']),
    );

  /** The sub prices of a product. */
  getProdMultiPriceList = ({ prodAttrId }: Partial<Prod>) =>
    this.ask('prod/getProdPriceList.action', asList(Prod), {
      'prod.parProdAttrId': prodAttrId,
      'prod.ordering': ' prod.price ASC',
    });

  saveProdPrice = (prod: Partial<Prod>) =>
    this.ask(
      'prod/saveProdPrice.action',
      asOutcome,
      fields('prod', prod, ['parProdAttrId', 'prodId', 'prodAttrId', 'text1', 'subName', 'price']),
    );

  assignProdList = (prodAttrIdList: Ids, entIdList: Ids) =>
    this.ask('prod/assignProdList.action', asOutcome, { prodAttrIdList, entIdList });

  /** The products that the company has assigned to the distributor `owner`. */
  getAssignedProdList = (prod: Partial<Prod>) =>
    this.ask(
      'prod/getAssignedProdList.action',
      asList(Prod),
      fields('prod', prod, ['owner', ...PAGING]),
    );

  deleteAssignedProdList = (prodAttrIdList: Ids, owner: Id) =>
    this.ask('prod/deleteAssignedProdList.action', asMessage, { owner, prodAttrIdList });

  /** The products that the supplier `owner` has assigned to the company. */
  getAssignedProdListForDistributor = (prod: Partial<Prod>) =>
    this.ask(
      'prod/getAssignedProdListForDistributor.action',
      asList(Prod),
      fields('prod', prod, ['owner', ...PAGING]),
    );

  deleteAssignedProdListForDistributor = (prodAttrIdList: Ids, owner: Id) =>
    this.ask('prod/deleteAssignedProdListForDistributor.action', asMessage, {
      owner,
      prodAttrIdList,
    });

  /** A product at the price of the customer whose company is "member.entId". */
  getProdByAttrWithInvtForSales = (params: Params) =>
    this.ask('prod/getProdByAttrWithInvtForSales.action', asRecord(Prod), params);

  /** A product at the cost from the supplier whose company is "member.entId". */
  getProdByAttrWithInvtForPurchase = (params: Params) =>
    this.ask('prod/getProdByAttrWithInvtForPurchase.action', asRecord(Prod), params);

  getProdExtendByAttr = (ext: ProdExtend) =>
    this.ask(
      'prod/getProdExtendByAttr.action',
      asRecord(ProdExtend),
      fields('prodExtend', ext, ['prodExtendId', 'prodId', 'prodAttrId', 'extendId', 'extendType']),
    );
}

/** The list action for each purpose. Any other purpose lists the products for sale. */
const PICK_LISTS: Record<number, string | undefined> = {
  [ProdService.PROD_FOR_PURCHASE]: 'prod/getProdListForPurchase.action',
  [ProdService.PROD_FOR_BUILD]: 'prod/getProdListForBuild.action',
  [ProdService.PROD_FOR_DECOMPOSE]: 'prod/getProdListForBuild.action',
  [ProdService.PROD_FOR_SALES_ALL]: 'prod/getCatgyAllProdListForSales.action',
  [ProdService.PROD_FOR_ALL]: 'prod/getProdList.action',
};

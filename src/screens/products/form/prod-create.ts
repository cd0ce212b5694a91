/*
 * Creates or edits a product together with its tags and brand. read builds one draft from the
 * product and its brand link, or from the next free numbers for a new product. write turns the
 * tags back into product fields and saves the product first, then links the brand in a second
 * request. The choices for the fields load separately, and the functions of the site are read into
 * flags.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, mapReply, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { stringToIntArray } from '@app/core/util/data-converter';
import { typeLabel } from '@app/erp/entity/type-labels';
import { TransDataService } from '@app/erp/service/trans-data-service';
import { ChartOfAccountService } from '@app/fms/service/chart-of-account-service';
import { TaxService } from '@app/fms/service/tax-service';
import { Brand } from '@app/pms/entity/brand';
import { BrandRel } from '@app/pms/entity/brand-rel';
import { Prod } from '@app/pms/entity/prod';
import { prodName } from '@app/pms/entity/prod-name';
import { BrandService } from '@app/pms/service/brand-service';
import { ProdCatgyService } from '@app/pms/service/prod-catgy-service';
import { ProdService } from '@app/pms/service/prod-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { activeCategories } from '../category/active-categories';
import { ProdDistributorPrices } from './prod-distributor-prices';
import { ProdIcon } from './prod-icon';
import { ProdParts } from './prod-parts';
import { ProdPictures } from './prod-pictures';
import { ProdSubPrices } from './prod-sub-prices';
import { ProdSupplierPrices } from './prod-supplier-prices';
import { ProdTags, readTags, storedTags, Tags } from './prod-tags';

const { COMMON_ACTIVE: stat } = StatusParam;
const { PROD_K_P_S, PROD_K_P, PROD_K_S, PROD_K_N_P_S, BRANDREL_T_PROD } = TypeParam;
const { PROD_PRICE_UNIT, PROD_PRICE_MULTI, PROD_PRICE_LIVE } = TypeParam;

const KINDS: { code: number; text: string }[] = [
  { code: PROD_K_P_S, text: 'For Purchase and Sales' },
  { code: PROD_K_P, text: 'For Purchase Only' },
  { code: PROD_K_S, text: 'For Sales Only' },
  { code: PROD_K_N_P_S, text: 'Not for Purchase and Sales' },
];
const PRICE_TYPES: { code: number; text: string }[] = [
  { code: PROD_PRICE_UNIT, text: 'Unit Price' },
  { code: PROD_PRICE_MULTI, text: 'Multiple Price' },
  { code: PROD_PRICE_LIVE, text: 'Live Price' },
];
/** The product types of a company whose profile lists none. */
const USUAL_TYPES = [TypeParam.PROD_T_NOMAL, TypeParam.PROD_T_SERVICE].join();

/**
 * Both are tests for ruling a side out, so a kind that is still 0 or undefined matches neither and
 * leaves both sides visible. PROD_K_N_P_S is in both lists and hides both.
 */
const isNotSold = oneOf(PROD_K_P, PROD_K_N_P_S);
const isNotBought = oneOf(PROD_K_S, PROD_K_N_P_S);

/**
 * The three parts form one record, so that picking a brand counts as a change and the user is
 * asked before leaving, just as with a typed field.
 */
interface Draft {
  prod: Prod;
  tags: Tags;
  /** Stored apart from the product. */
  brand: Partial<Brand>;
}

/** The form of a product. A stored one also has prices, parts and an album. */
@Component({
  selector: 'prod-create',
  templateUrl: './prod-create.html',
  imports: [
    ProdDistributorPrices,
    ProdIcon,
    ProdParts,
    ProdPictures,
    ProdSubPrices,
    ProdSupplierPrices,
    ProdTags,
    formKit,
    kit,
  ],
})
export class ProdCreate extends FormPage<Draft> {
  private readonly prodService = inject(ProdService);
  private readonly brandService = inject(BrandService);
  private readonly prodCatgyService = inject(ProdCatgyService);
  private readonly transDataService = inject(TransDataService);
  private readonly taxService = inject(TaxService);
  private readonly accountService = inject(ChartOfAccountService);
  private readonly funcService = inject(FuncService);
  private readonly owner = this.shareDataService.userSession.owner;

  /** Both are absent for a new product. */
  prodId?: number;
  /**
   * This id decides whether read loads a product or begins one. An opening page can therefore
   * leave out prodId, which is taken from the loaded product later.
   */
  prodAttrId?: number;

  /**
   * These flags are read once, when the page is created, so a change in the site's functions shows
   * only after the form is opened again.
   */
  protected readonly prodChartOfAccout = this.siteHas(FuncParam.FINANCE_PAY_BY_CHART_OF_ACCOUNT);
  protected readonly prodBuild = this.siteHas(FuncParam.PROD_BUILDMGT);
  protected readonly subProdPrice = this.siteHas(FuncParam.PRODEDIT_SUB_PROD_LIST);
  protected readonly prodDistributorPrice = this.siteHas(FuncParam.PROD_DISTRIBUTOR_PRICEMGT);
  protected readonly prodSupplierPrice = this.siteHas(FuncParam.PRODEDIT_SUPPLIER_PRICE);
  protected readonly prodAlbum = this.siteHas(FuncParam.PROD_ALBUM);
  protected readonly appKindOA = this.siteHas(FuncParam.APP_KIND_OA);
  protected readonly prodBrand = this.siteHas(FuncParam.BRAND);

  protected readonly nameOf = prodName;
  protected readonly kinds = KINDS;
  protected readonly priceTypes = PRICE_TYPES;
  protected readonly prodAttrValList = preload(() => this.initProdTypeData());
  protected readonly prodCatgyList = preload(() => this.initProdCatgyData());
  /** The company's payment currencies. No field offers them. */
  readonly currList = preload(() => this.initCurrData());
  protected readonly unitList = preload(() => this.initUnitData());
  protected readonly salesStmtList = preload(() => this.initSalesStmtData());
  protected readonly purchaseStmtList = preload(() => this.initPurchaseStmtData());
  protected readonly invtStmtList = preload(() => this.initInvtStmtData());
  protected readonly salesTaxList = preload(() => this.initSalesTaxData());
  protected readonly purchaseTaxList = preload(() => this.initPurchaseTaxData());

  /** A product from another company's catalogue can't be saved. */
  protected get isEditModel(): boolean {
    // Before the record is there, both fall back to 0 and count as equal, so the result is true. A
    // loaded product with frId 3 and another owner gives false.
    const { frId = 0, owner = 0 } = this.record?.prod ?? {};
    return frId === owner;
  }

  protected get showSales(): boolean {
    return !isNotSold(this.record?.prod.kind);
  }

  protected get showPurchase(): boolean {
    return !isNotBought(this.record?.prod.kind);
  }

  protected get isInvt(): boolean {
    return this.record?.prod.invt === SystemParam.RS_YES;
  }

  protected get isSubPrice(): boolean {
    return this.record?.prod.subProd === SystemParam.RS_YES;
  }

  protected get hasSubPrices(): boolean {
    // Depends on the price type chosen in the form, so it changes at once and not only after
    // saving.
    return this.record?.prod.priceType === PROD_PRICE_MULTI;
  }

  protected async read(): Reply<Draft> {
    const { prodId, prodAttrId } = this;
    if (!prodAttrId) {
      const prod = await this.newProd();
      return this.begin({ prod, tags: readTags(prod), brand: {} });
    }
    const asked = Object.assign(new Prod(), { prodId, prodAttrId });
    // The two requests can't run side by side: the brand link is found by prodId, which may be
    // known only from the product's reply.
    const prod = await dataOf(this.prodService.getProdByAttr(asked));
    const brand = await dataOf(this.loadingCurrProdBrandData(prod));
    return success({ prod, tags: readTags(prod), brand });
  }

  protected async write({ prod: edited, tags, brand }: Draft): Reply {
    const { loc } = this.shareDataService.transProfile;
    // The order matters: the stored form of the tags and the current loc must replace the values
    // that came with the edited product.
    const prod = { ...edited, ...storedTags(tags, this.appKindOA), loc };
    // Whether the product is new is told by its own prodId here, not by the id the page was opened
    // with.
    const result = await this.shareDataService.changeProd(
      prod.prodId ? this.prodService.updateProd(prod) : this.prodService.createProd(prod),
    );
    // The brand waits for success, since a new product has no id before that. The product's result
    // is returned even if the brand fails; otherwise the page would stay open with a draft lacking
    // an id, and saving again would create the product twice.
    if (result.ok) await this.saveCurrProdBrandData(prod, brand);
    return result;
  }

  protected async gotoSelectBrand(draft: Draft): Promise<void> {
    // A picker closed without a choice gives nothing back, and the same brand object stays in the
    // draft, so nothing counts as changed.
    draft.brand = (await this.navigation.modal('BrandSelector')) ?? draft.brand;
  }

  /** A new product gets the next reference and barcode, which the user can write over. */
  private async newProd(): Promise<Prod> {
    // The two numbers don't depend on each other and are asked for together. If a reply has no
    // data, that field starts empty and the form still opens.
    const [text1, barcode] = await Promise.all([this.initProdRef(), this.initProdBarCode()]);
    const { curr } = this.shareDataService.transProfile;
    return Object.assign(new Prod(), { text1, barcode, curr, invt: SystemParam.RS_YES });
  }

  private async initProdRef(): Promise<string> {
    return (await this.prodService.getProdAutoRef()).data ?? '';
  }

  private async initProdBarCode(): Promise<string> {
    return (await this.prodService.getProdAutoBarCode()).data ?? '';
  }

  private async initProdTypeData(): Reply<{ code: number; text: string }[]> {
    // The fallback covers both a missing profile and one with an empty list, so the user has types
    // to choose from in either case.
    const { data: profile } = await this.transDataService.getTransProfileByOwner(this.owner);
    const codes = stringToIntArray(profile?.prodAttrList || USUAL_TYPES);
    return success(codes.map((code) => ({ code, text: typeLabel('product', code) })));
  }

  private initProdCatgyData() {
    return this.prodCatgyService.getProdCatgyList(activeCategories(this.owner));
  }

  private initCurrData() {
    return this.transDataService.getCompanyPaymentCurrList(this.owner);
  }

  private initUnitData() {
    return this.transDataService.getCompanyUnitList(this.owner);
  }

  private initSalesStmtData() {
    return this.accountService.getChartOfAccountListForProdSales();
  }

  private initPurchaseStmtData() {
    return this.accountService.getChartOfAccountListForProdPurchase();
  }

  private initInvtStmtData() {
    return this.accountService.getChartOfAccountListForProdInvt();
  }

  private initSalesTaxData() {
    return this.taxService.getCompanyTaxList({ type: TypeParam.TAX_T_SALES, stat });
  }

  private initPurchaseTaxData() {
    return this.taxService.getCompanyTaxList({ type: TypeParam.TAX_T_PURCHASE, stat });
  }

  private loadingCurrProdBrandData({ prodId: relId }: Prod): Reply<Partial<Brand>> {
    const link = { relId, type: BRANDREL_T_PROD };
    const reply = this.brandService.getBrandRelByAttr(Object.assign(new BrandRel(), link));
    // A product without a brand link still gets an object, with both fields undefined, so the
    // draft's brand can be read without a check. The name is kept for display; saving uses the id
    // alone.
    return mapReply(reply, (rel) => ({ brandId: rel?.brandId, name: rel?.brandName }));
  }

  /** The brand is stored by a second request, which needs the product's id. */
  private async saveCurrProdBrandData(prod: Prod, { brandId }: Partial<Brand>): Promise<void> {
    if (!brandId) return;
    // A stored product brings its id along; the lookup is needed only right after a product was
    // created.
    const relId = prod.prodId ?? (await this.findNewId(prod));
    const link = { brandId, relId, type: BRANDREL_T_PROD };
    // If the lookup found no id, the request is skipped and the alert appears just as for a
    // refused request. The product stays saved in both cases.
    const isStored = relId && (await this.ask(this.brandService.saveBrandRel(link)));
    if (!isStored) void this.dialogs.alertError('The brand was not saved');
  }

  /** The reply to a new product holds no id, so the product is looked up by its SKU and barcode. */
  private async findNewId({ name, text1, barcode }: Prod): Promise<number | undefined> {
    const found = await this.ask(this.prodService.getProdByAttr({ text1, barcode, stat }));
    // Comparing the name keeps the brand from being linked to a different product that answers to
    // the same numbers. The typed name is trimmed first, so " Green Tea " still matches a stored
    // "Green Tea".
    return found?.name === name.trim() ? found.prodId : undefined;
  }

  private siteHas(func: number): boolean {
    return this.funcService.checkCurrWebSiteFuncByVal(func);
  }
}

import { Component, inject } from '@angular/core';
import { chevronForward } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { stringToIntArray } from '@app/core/util/data-converter';
import { typeLabel } from '@app/erp/entity/type-labels';
import { TransDataService } from '@app/erp/service/trans-data-service';
import { ChartOfAccountService } from '@app/fms/service/chart-of-account-service';
import { TaxService } from '@app/fms/service/tax-service';
import { BrandRel } from '@app/pms/entity/brand-rel';
import { Prod } from '@app/pms/entity/prod';
import { BrandService } from '@app/pms/service/brand-service';
import { ProdCatgyService } from '@app/pms/service/prod-catgy-service';
import { ProdService } from '@app/pms/service/prod-service';
import { Loader, preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { ProdPictures } from '../album/prod-pictures';
import { ProdIcon } from './prod-icon';
import { ProdParts } from './prod-parts';
import { ProdDistributorPrices, ProdSupplierPrices } from './prod-prices';
import { ProdSubPrices } from './prod-sub-prices';
import { ProdTags, storedTags } from './prod-tags';

const { COMMON_ACTIVE: stat } = StatusParam;
const { PROD_K_P_S, PROD_K_P, PROD_K_S, PROD_K_N_P_S } = TypeParam;
const { PROD_PRICE_UNIT, PROD_PRICE_MULTI, PROD_PRICE_LIVE } = TypeParam;

const KINDS: { code: number; text: string }[] = [
  { code: PROD_K_P_S, text: 'For Purchase and Sales' },
  { code: PROD_K_P, text: 'For Purchase Only' },
  { code: PROD_K_S, text: 'On Sales' },
  { code: PROD_K_N_P_S, text: 'Not for Purchase and Sales' },
];
const PRICE_TYPES: { code: number; text: string }[] = [
  { code: PROD_PRICE_UNIT, text: 'Unit Price' },
  { code: PROD_PRICE_MULTI, text: 'Multiple Price' },
  { code: PROD_PRICE_LIVE, text: 'Live Price' },
];
/** The product types of a company whose profile lists none. */
const USUAL_TYPES = [TypeParam.PROD_T_NOMAL, TypeParam.PROD_T_SERVICE].join();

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
export class ProdCreate extends FormPage<Prod> {
  private readonly prodService = inject(ProdService);
  private readonly brandService = inject(BrandService);
  private readonly prodCatgyService = inject(ProdCatgyService);
  private readonly transDataService = inject(TransDataService);
  private readonly taxService = inject(TaxService);
  private readonly accountService = inject(ChartOfAccountService);
  private readonly funcService = inject(FuncService);
  protected readonly icons = { chevronForward };
  private readonly owner = this.shareDataService.userSession.owner;
  private readonly profile = this.shareDataService.transProfile;

  /** Absent for a new product. */
  prodAttrId?: number;
  protected readonly brand = new Loader(() => this.readBrand(this.record!));

  protected readonly Func = FuncParam;
  protected readonly kinds = KINDS;
  protected readonly priceTypes = PRICE_TYPES;
  protected readonly types = stringToIntArray(this.profile.prodAttrList || USUAL_TYPES).map(
    (code) => ({ code, text: typeLabel('product', code) }),
  );
  protected readonly categories = preload(() =>
    this.prodCatgyService.getProdCatgyList({
      type: TypeParam.PRODCATGY_T_PROD,
      stat,
      owner: this.owner,
    }),
  );
  protected readonly units = preload(() => this.transDataService.getCompanyUnitList(this.owner));
  protected readonly salesTaxes = this.taxes(TypeParam.TAX_T_SALES);
  protected readonly purchaseTaxes = this.taxes(TypeParam.TAX_T_PURCHASE);
  protected readonly accounts = this.has(FuncParam.FINANCE_PAY_BY_CHART_OF_ACCOUNT) && {
    sales: preload(() => this.accountService.getChartOfAccountListForProdSales()),
    purchase: preload(() => this.accountService.getChartOfAccountListForProdPurchase()),
    stock: preload(() => this.accountService.getChartOfAccountListForProdInvt()),
  };

  protected readonly isSold = oneOf(0, PROD_K_P_S, PROD_K_S);
  protected readonly isBought = oneOf(0, PROD_K_P_S, PROD_K_P);
  protected readonly isStocked = oneOf(SystemParam.RS_YES);
  protected readonly isMultiple = oneOf(PROD_PRICE_MULTI);

  protected has(func: number): boolean {
    return this.funcService.checkCurrWebSiteFuncByVal(func);
  }

  /** Products from another company's catalogue are read-only. */
  protected isOwn({ frId, owner }: Prod): boolean {
    return frId === owner;
  }

  protected async read(): Reply<Prod> {
    const { prodAttrId } = this;
    return prodAttrId
      ? this.prodService.getProdByAttr({ prodAttrId })
      : success(await this.create());
  }

  protected override onLoaded({ prodId }: Prod): void {
    if (prodId && this.has(FuncParam.BRAND)) void this.brand.load();
  }

  /** A new product gets the next reference and barcode, which the user can write over. */
  private async create(): Promise<Prod> {
    const [{ data: text1 = '' }, { data: barcode = '' }] = await Promise.all([
      this.prodService.getProdAutoRef(),
      this.prodService.getProdAutoBarCode(),
    ]);
    return Object.assign(new Prod(), {
      text1,
      barcode,
      kind: PROD_K_P_S,
      prodType: this.types[0].code,
      priceType: PROD_PRICE_UNIT,
      curr: this.profile.curr,
      invt: SystemParam.RS_YES,
    });
  }

  /** The brand is stored by a second request, which needs the product's id. */
  protected async write(prod: Prod): Reply {
    const office = this.has(FuncParam.APP_KIND_OA);
    Object.assign(prod, storedTags(prod, office), { loc: this.profile.loc });
    const result = await this.shareDataService.changeProd(
      prod.prodId ? this.prodService.updateProd(prod) : this.prodService.createProd(prod),
    );
    if (result.ok) await this.saveBrand(prod);
    return result;
  }

  private async saveBrand(prod: Prod): Promise<void> {
    const brandId = this.brand.value?.brandId;
    const relId = brandId && (prod.prodId ?? (await this.findNewId(prod)));
    const type = TypeParam.BRANDREL_T_PROD;
    if (relId) await this.ask(this.brandService.saveBrandRel({ brandId, relId, type }));
  }

  /** The reply to a new product holds no id, so the product is looked up by its SKU and barcode. */
  private async findNewId({ name, text1, barcode }: Prod): Promise<number | undefined> {
    const found = await this.ask(this.prodService.getProdByAttr({ text1, barcode, stat }));
    return found?.name === name.trim() ? found.prodId : undefined;
  }

  protected async selectBrand(): Promise<void> {
    const brand = await this.navigation.modal('BrandSelector');
    if (!brand) return;
    this.brand.clear();
    this.brand.value = { brandId: brand.brandId, brandName: brand.name };
    this.isEdited = true;
  }

  protected async showAlbum(currProd: Prod, pictures: ProdPictures): Promise<void> {
    await this.navigation.modal('ProdAlbum', { currProd, readonly: !this.isOwn(currProd) });
    await pictures.load();
  }

  private readBrand({ prodId: relId }: Prod): Reply<Partial<BrandRel> | null> {
    return this.brandService.getBrandRelByAttr({ relId, type: TypeParam.BRANDREL_T_PROD });
  }

  private taxes(type: number) {
    return preload(() => this.taxService.getCompanyTaxList({ type, stat }));
  }
}

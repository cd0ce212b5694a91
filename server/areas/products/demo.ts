/*
 * Fills the demo companies' catalogues by sending ordinary actions as each demo user, so the rows
 * pass the same checks as posted forms. Each category is created before its goods, and each
 * product before its brand, supplier price, sub prices and parts, which all refer to its id. Since
 * `createProd` answers with a message and not an id, a new product is found again by its `text1`,
 * which must therefore be unique within a company.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { ProdPrice } from '@app/pms/entity/prod-price';
import { homeCurr } from '@server/areas/company/profile';
import { brandLibrary } from '@server/areas/cross-company';
import { members } from '@server/areas/partners/tables';
import { taxes } from '@server/areas/settings/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { Containing } from '@server/store/store';
import { addBrands } from './demo-brands';
import {
  chineseGoods,
  copiers,
  DemoCategory,
  groceries,
  menu,
  ProductExtras,
  spareParts,
} from './demo-products';
import { prodCatgys, prods } from './tables';

export function demo(user: DemoUsers): void {
  // Brands come first, because `addProduct` counts on finding each one by name.
  addBrands(user('provider').store);
  addCatalogue(user('mei'), groceries);
  addCatalogue(user('chen'), chineseGoods);
  addCatalogue(user('siti'), menu);
  addCatalogue(user('raj'), spareParts);
  addCatalogue(user('grace'), copiers);
}

function addCatalogue(user: DemoUser, categories: DemoCategory[]): void {
  const { store } = user;
  const { TAX_T_SALES, TAX_T_PURCHASE, PRODCATGY_T_PROD } = TypeParam;
  const usual: Partial<Prod> = {
    curr: homeCurr(store),
    prodType: TypeParam.PROD_T_NOMAL,
    kind: TypeParam.PROD_K_P_S,
    invt: SystemParam.RS_YES,
    qtyLowAlert: 10,
    salesTaxId: store.first(taxes, { type: TAX_T_SALES })?.taxId,
    purchaseTaxId: store.first(taxes, { type: TAX_T_PURCHASE })?.taxId,
  };
  for (const { category: name, code, common, goods } of categories) {
    user.do('prod/createProdCatgy', { prodCatgy: { name, type: PRODCATGY_T_PROD } });
    const { prodCatgyId } = store.first(prodCatgys, { name })!;
    goods.forEach(([name, unit, price, cost, more], at) => {
      const text1 = `${code}-${String(at + 1).padStart(3, '0')}`;
      const own = { prodCatgyId, name, unit, price, cost, text1 };
      // Later spreads win, so `more` can override anything, while `common` can replace the usual
      // values and the barcode but not `own`. The count is taken before this product is added, and
      // it moves on with each product and sub price.
      addProduct(user, {
        ...usual,
        barcode: barcode(store.count(prods)),
        ...common,
        ...own,
        ...more,
      });
    });
  }
}

function addProduct(
  user: DemoUser,
  { brand, subs, parts, disabled, ...prod }: ProductExtras,
): void {
  const { PROD_PRICE_MULTI, PROD_PRICE_UNIT, PRODREL_T_BUILD, BRANDREL_T_PROD } = TypeParam;
  // Sub prices share their product's status only under PROD_PRICE_MULTI; under any other type
  // `saveProdPrice` stores them as inactive.
  const priceType = subs ? PROD_PRICE_MULTI : PROD_PRICE_UNIT;
  user.do('prod/createProd', { prod: { ...prod, priceType } });
  const id = user.store.first(prods, { text1: prod.text1 })!.prodId;
  if (brand) {
    const { brandId } = brandLibrary(user).first({ name: brand })!;
    const brandRel = { brandId, relId: id, type: BRANDREL_T_PROD };
    user.do('brand/saveBrandRel', { brandRel });
    addSupplierPrice(user, brand, {
      prodId: id,
      prodAttrId: id,
      price: prod.cost,
      curr: prod.curr,
    });
  }
  Object.entries(subs ?? {}).forEach(([subName, price], at) => {
    const text1 = `${prod.text1}-${at + 1}`;
    user.do('prod/saveProdPrice', { prod: { parProdAttrId: id, subName, price, text1 } });
  });
  // `createProdRel` refuses a part that it can't find, so a part has to be created before the
  // product that is built from it.
  for (const [name, num1] of Object.entries(parts ?? {})) {
    const frProdId = user.store.first(prods, { name })?.prodId;
    const prodRel = { frProdId, toProdId: id, num1, type: PRODREL_T_BUILD };
    user.do('prod/createProdRel', { prodRel });
  }
  if (disabled) user.do('prod/disableProdAttrList', { prodAttrIdList: id });
}

/** Adds a supplier price if the brand's maker is one of the company's suppliers. */
function addSupplierPrice(user: DemoUser, brand: string, price: ProdPrice): void {
  const { RS_YES: supplier } = SystemParam;
  const maker = user.store.first(members, { fullName: new Containing(brand), supplier });
  if (!maker) return;
  user.do('prod/saveProdSupplierPrice', { prodPrice: { ...price, owner: maker.entId, kind: 1 } });
}

/** An EAN-13 code from the range reserved for in-store use. */
function barcode(count: number): string {
  const digits = `29${String(count + 1).padStart(10, '0')}`;
  // A count of 0 gives 290000000001, a weighted sum of 2 + 27 + 3 = 32 and the check digit 8. For
  // a sum of 30, the outer `% 10` below turns 10 into 0.
  const sum = [...digits].reduce((sum, digit, at) => sum + Number(digit) * (at % 2 ? 3 : 1), 0);
  return digits + ((10 - (sum % 10)) % 10);
}

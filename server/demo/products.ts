import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { ProdPrice } from '@app/pms/entity/prod-price';
import { Containing } from '../store/store';
import { transProfiles } from '../store/tables/cms';
import { members } from '../store/tables/crm';
import { taxes } from '../store/tables/fms';
import { brands, prodCatgys, prods } from '../store/tables/pms';
import { DemoUser } from './demo-user';

/** What a company sells of one category. */
export interface Shelf {
  category: string;
  /** Begins the references: "TEA" for "TEA-001". */
  code: string;
  /** What the products have in common. */
  common?: Partial<Prod>;
  goods: [name: string, unit: string, price: number, cost: number, more?: More][];
}

interface More extends Partial<Prod> {
  brand?: string;
  /** The forms in which the product is sold too, each with its price. */
  subs?: Record<string, number>;
  /** What the product is built from, and how many of each. */
  parts?: Record<string, number>;
  disabled?: boolean;
}

/** Enters a company's products as its user would. */
export function fillShelves(user: DemoUser, shelves: Shelf[]): void {
  const { store } = user;
  const { TAX_T_SALES, TAX_T_PURCHASE, PRODCATGY_T_PROD } = TypeParam;
  const usual: Partial<Prod> = {
    curr: store.first(transProfiles, {})?.curr,
    prodType: TypeParam.PROD_T_NOMAL,
    kind: TypeParam.PROD_K_P_S,
    invt: SystemParam.RS_YES,
    qtyLowAlert: 10,
    salesTaxId: store.first(taxes, { type: TAX_T_SALES })?.taxId,
    purchaseTaxId: store.first(taxes, { type: TAX_T_PURCHASE })?.taxId,
  };
  for (const { category: name, code, common, goods } of shelves) {
    user.do('prod/createProdCatgy', { prodCatgy: { name, type: PRODCATGY_T_PROD } });
    const { prodCatgyId } = store.first(prodCatgys, { name })!;
    goods.forEach(([name, unit, price, cost, more], at) => {
      const text1 = `${code}-${String(at + 1).padStart(3, '0')}`;
      const own = { prodCatgyId, name, unit, price, cost, text1 };
      enter(user, { ...usual, barcode: barcode(store.count(prods)), ...common, ...own, ...more });
    });
  }
}

function enter(user: DemoUser, { brand, subs, parts, disabled, ...prod }: More): void {
  const { PROD_PRICE_MULTI, PROD_PRICE_UNIT, PRODREL_T_BUILD, BRANDREL_T_PROD } = TypeParam;
  const priceType = subs ? PROD_PRICE_MULTI : PROD_PRICE_UNIT;
  const id = Number(user.do('prod/createProd', { prod: { ...prod, priceType } }));
  if (brand) {
    const { brandId } = user.store.everywhere.first(brands, { name: brand })!;
    const brandRel = { brandId, relId: id, type: BRANDREL_T_PROD };
    user.do('brand/saveBrandRel', { brandRel });
    agree(user, brand, { prodId: id, prodAttrId: id, price: prod.cost, curr: prod.curr });
  }
  Object.entries(subs ?? {}).forEach(([subName, price], at) => {
    const text1 = `${prod.text1}-${at + 1}`;
    user.do('prod/saveProdPrice', { prod: { parProdAttrId: id, subName, price, text1 } });
  });
  for (const [name, num1] of Object.entries(parts ?? {})) {
    const frProdId = user.store.first(prods, { name })?.prodId;
    const prodRel = { frProdId, toProdId: id, num1, type: PRODREL_T_BUILD };
    user.do('prod/createProdRel', { prodRel });
  }
  if (disabled) user.do('prod/disableProdAttrList', { prodAttrIdList: id });
}

/** Notes what the makers of the brand take, where the company buys from them. */
function agree(user: DemoUser, brand: string, price: ProdPrice): void {
  const { RS_YES: supplier } = SystemParam;
  const maker = user.store.first(members, { fullName: new Containing(brand), supplier });
  if (!maker) return;
  user.do('prod/saveProdSupplierPrice', { prodPrice: { ...price, owner: maker.entId, kind: 1 } });
}

/** An EAN-13 code of those that shops may give out themselves. */
function barcode(count: number): string {
  const digits = `29${String(count + 1).padStart(10, '0')}`;
  const sum = [...digits].reduce((sum, digit, at) => sum + Number(digit) * (at % 2 ? 3 : 1), 0);
  return digits + ((10 - (sum % 10)) % 10);
}

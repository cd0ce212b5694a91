import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { refuse } from '@server/channel/refusal';
import { NOT_DELETED } from '@server/store/codes';
import { Except, ReadonlyStore } from '@server/store/store';
import { prods } from './tables';

/** A service is never stocked, although the form of a new product starts with the switch on. */
export function isStocked({ invt, prodType }: Prod): boolean {
  return invt === SystemParam.RS_YES && prodType !== TypeParam.PROD_T_SERVICE;
}

/** The same as a criterion. */
export const STOCKED = {
  invt: SystemParam.RS_YES,
  prodType: new Except(TypeParam.PROD_T_SERVICE),
};

/**
 * The `prodAttrId` of each product that has sub prices. These are built and stocked in its place,
 * since only they are sold.
 */
export function withSubPrices(store: ReadonlyStore): number[] {
  const subPrices = { subProd: SystemParam.RS_YES, stat: NOT_DELETED };
  const parents = store.sums(prods, [], ['parProdAttrId'], subPrices);
  const prodAttrId = parents.map(({ parProdAttrId }) => parProdAttrId);
  const priceType = TypeParam.PROD_PRICE_MULTI;
  return store.find(prods, { prodAttrId, priceType }).map((prod) => prod.prodAttrId);
}

/** Refuses to put more of such a product into stock. */
export function requireStockable(store: ReadonlyStore, prodId: number): void {
  const prod = store.first(prods, { prodId, prodAttrId: withSubPrices(store) });
  if (prod) refuse('{{name}} is not kept in stock', { name: prod.name });
}

/** The product itself, and the one of which it is a sub price. */
export function withParent(store: ReadonlyStore, prodId: number): number[] {
  const { parProdAttrId } = store.first(prods, { prodId })!;
  const parent = store.first(prods, { prodAttrId: parProdAttrId });
  return parent ? [prodId, parent.prodId] : [prodId];
}

import { TypeParam } from '@app/core/entity/type-param';
import { cents } from '@app/core/entity/money';
import { Prod } from '@app/pms/entity/prod';
import { splitTax, taxOf } from '@server/areas/settings/tax';
import { Action } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { listCriteria } from '@server/channel/standard-actions';
import { Criteria, Store } from '@server/store/store';
import { brands, prods } from './tables';

/** Lists the products that match both the form and the fixed criteria. */
export function prodList(fixed?: Criteria<Prod>): Action {
  return (call) => ({ Prod: prodRows(call, call.store, fixed) });
}

function prodRows(call: Call, store: Store, fixed?: Criteria<Prod>): Prod[] {
  return store
    .find(prods, searchCriteria(call, store, fixed), call.page(prods))
    .map((prod) => withDetails(store, prod));
}

/** The products that a supplier in the network sells, without its costs. */
export function supplierProdList(call: Call, supplier: number): { Prod: Prod[] } {
  const { PROD_K_P_S, PROD_K_S } = TypeParam;
  const rows = prodRows(call, call.store.of(supplier), { kind: [PROD_K_P_S, PROD_K_S] });
  return { Prod: rows.map((prod) => ({ ...prod, cost: 0, costHasTax: 0 })) };
}

export function prodCount(fixed?: Criteria<Prod>): Action {
  return (call) => call.store.count(prods, searchCriteria(call, call.store, fixed));
}

/** A search text that equals a barcode selects by barcode instead of by name. */
function searchCriteria(call: Call, store: Store, fixed?: Criteria<Prod>): Criteria<Prod> {
  const criteria = listCriteria(call, prods, fixed);
  const barcode = call.text('prod.name').trim();
  const scanned = { ...criteria, name: undefined, barcode };
  return barcode && store.count(prods, scanned) ? scanned : criteria;
}

/** Adds the names of the brand and the taxes, and the price and cost including tax. */
export function withDetails(store: Store, prod: Prod): Prod {
  const salesTax = taxOf(store, prod.salesTaxId);
  const purchaseTax = taxOf(store, prod.purchaseTaxId);
  return {
    ...prod,
    brandName: store.everywhere.get(brands, prod.brandId ?? 0)?.name ?? '',
    salesTax: salesTax.name,
    purchaseTax: purchaseTax.name,
    priceHasTax: cents(splitTax(prod.price, salesTax).gross),
    costHasTax: cents(splitTax(prod.cost, purchaseTax).gross),
  };
}

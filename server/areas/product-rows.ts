import { TypeParam } from '@app/core/entity/type-param';
import { cents } from '@app/fms/entity/money';
import { Prod } from '@app/pms/entity/prod';
import { Action, asked } from '../channel/area';
import { Call } from '../channel/call';
import { Criteria, Store } from '../store/store';
import { brands, prods } from '../store/tables/pms';
import { taxed, taxOf } from './tax';

/** The products that the form asks for, among those that `only` allows. */
export function prodList(only?: Criteria<Prod>): Action {
  return (call) => ({ Prod: prodRows(call, call.store, only) });
}

function prodRows(call: Call, store: Store, only?: Criteria<Prod>): Prod[] {
  return store
    .find(prods, sought(call, store, only), call.page(prods))
    .map((prod) => described(store, prod));
}

/** What a company sells whose products the caller's distributes. Its costs are its own business. */
export function supplierProdList(call: Call, supplier: number): { Prod: Prod[] } {
  const { PROD_K_P_S, PROD_K_S } = TypeParam;
  const rows = prodRows(call, call.store.of(supplier), { kind: [PROD_K_P_S, PROD_K_S] });
  return { Prod: rows.map((prod) => ({ ...prod, cost: 0, costHasTax: 0 })) };
}

export function prodCount(only?: Criteria<Prod>): Action {
  return (call) => call.store.count(prods, sought(call, call.store, only));
}

/** In place of a part of the name, a whole barcode finds its product. */
function sought(call: Call, store: Store, only?: Criteria<Prod>): Criteria<Prod> {
  const criteria = asked(call, prods, only);
  const barcode = call.text('prod.name').trim();
  const scanned = { ...criteria, name: undefined, barcode };
  return barcode && store.count(prods, scanned) ? scanned : criteria;
}

/** A product as it is answered: with its brand and taxes by name, and prices that include them. */
export function described(store: Store, prod: Prod): Prod {
  const salesTax = taxOf(store, prod.salesTaxId);
  const purchaseTax = taxOf(store, prod.purchaseTaxId);
  return {
    ...prod,
    brandName: store.everywhere.get(brands, prod.brandId ?? 0)?.name ?? '',
    salesTax: salesTax.name,
    purchaseTax: purchaseTax.name,
    priceHasTax: cents(taxed(prod.price, salesTax).gross),
    costHasTax: cents(taxed(prod.cost, purchaseTax).gross),
  };
}

import { FuncParam } from '@app/core/entity/func-param';
import { Prod } from '@app/pms/entity/prod';
import { supplierPrices, Viewer } from '@server/areas/cross-company';
import { BUYING, PAYABLES, STOCKKEEPING } from '@server/areas/right-groups';
import { priceWithTax, splitTax, taxOf } from '@server/areas/settings/tax';
import { Action } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { hasRight } from '@server/channel/rights';
import { listCriteria } from '@server/channel/standard-actions';
import { Criteria } from '@server/store/store';
import { Row } from '@server/store/table';
import { View } from '@server/store/view';
import { brandName } from './brands';
import { prods } from './tables';

type StoredProd = Row<typeof prods>;

/** Who may know what the company pays for its products. */
export const COST_READERS = [FuncParam.PRODMGT, ...BUYING, ...PAYABLES, ...STOCKKEEPING];

const WITHOUT_COST = Object.keys(prods.columns).filter((column) => column !== 'cost');

/** The company's products as the caller may see them: the cost is 0 unless they may know it. */
export function ownProducts(call: Call): View<StoredProd> {
  const columns = hasRight(call, ...COST_READERS) ? undefined : WITHOUT_COST;
  return new View(call.store, prods, { columns: columns as (keyof StoredProd)[] | undefined });
}

/** Lists the company's products that match both the form and the fixed criteria. */
export function listOwnProducts(fixed?: Criteria<Prod>): Action {
  return (call) => listProducts(call, ownProducts(call), fixed);
}

export function listProducts(call: Call, view: View<StoredProd>, fixed?: Criteria<Prod>) {
  const rows = view.find(searchCriteria(call, view, fixed), call.page(prods));
  return { Prod: rows.map((prod) => withDetails(call, prod)) };
}

export function getProdListCount(call: Call): number {
  const view = ownProducts(call);
  return view.count(searchCriteria(call, view));
}

/** A search text that equals a barcode selects by barcode instead of by name. */
function searchCriteria(
  call: Call,
  view: View<StoredProd>,
  fixed?: Criteria<Prod>,
): Criteria<Prod> {
  const criteria = listCriteria(call, prods, fixed);
  const barcode = call.text('prod.name').trim();
  const scanned = { ...criteria, name: undefined, barcode };
  return barcode && view.count(scanned) ? scanned : criteria;
}

/** The price of a supplier's product for this distributor; 0 if it pays the list price. */
export function agreedCost(distributor: Viewer, prod: StoredProd): number {
  const agreed = supplierPrices(distributor, prod.owner).first({ prodId: prod.prodId }, 'kind');
  return agreed?.price ?? prod.distributeCost;
}

/** Adds the names of the brand and the taxes, and the price and cost including tax. */
export function withDetails(call: Call, prod: StoredProd): Prod {
  const salesTax = taxOf(call, prod.salesTaxId);
  const purchaseTax = taxOf(call, prod.purchaseTaxId);
  return {
    ...prod,
    distributeCost: prod.owner === call.owner ? prod.distributeCost : agreedCost(call, prod),
    brandName: brandName(call, prod.brandId),
    salesTax: salesTax.name,
    purchaseTax: purchaseTax.name,
    priceHasTax: priceWithTax(prod.price, salesTax),
    costHasTax: splitTax(prod.cost, purchaseTax).gross,
  };
}

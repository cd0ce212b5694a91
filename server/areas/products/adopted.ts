import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { prodName } from '@app/pms/entity/prod-name';
import { homeCurr } from '@server/areas/company/profile';
import { FOR_SALE, receivedProduct, Viewer } from '@server/areas/cross-company';
import { inHomeCurr } from '@server/areas/settings/exchange-rates';
import { taxes } from '@server/areas/settings/tables';
import { NOT_DELETED } from '@server/store/codes';
import { Except } from '@server/store/store';
import { agreedCost } from './catalogue';
import { prods } from './tables';

const { COMMON_ACTIVE, COMMON_DELETE } = StatusParam;

const NO_TAX = { taxId: 0, name: '' };

/**
 * Takes a product that a related company sends into the catalogue, so that it can be stocked and sold.
 * It keeps its `prodId`, by which both companies know it. No form edits it, so each receipt brings its
 * name, prices, tax and barcode up to date. One that was deleted comes back, also one of its own.
 */
export function adoptProduct(viewer: Viewer, sender: number, prodId: number): void {
  const { store, owner } = viewer;
  const sent = receivedProduct(viewer, sender, prodId);
  const former = store.first(prods, { prodId });
  if (former?.stat === COMMON_DELETE) {
    store.update(prods, former.prodAttrId, { stat: COMMON_ACTIVE });
  }
  if (!sent || former?.frId === owner) return;
  const { barcode, price, curr } = sent;
  const others = { barcode, prodId: new Except(prodId), stat: NOT_DELETED };
  const current = {
    frId: sender,
    name: prodName(sent),
    barcode: store.count(prods, others) ? '' : barcode,
    curr: homeCurr(store),
    price: inHomeCurr(store, price, curr),
    cost: inHomeCurr(store, agreedCost(viewer, sent) || price, curr),
    salesTaxId: salesTaxes(viewer)(sent.salesTax),
  };
  if (former) {
    store.update(prods, former.prodAttrId, current);
    return;
  }
  const { ref, text1, text2, prodType, brandId, unit, invt } = sent;
  const lasting = { prodId, ref, text1, text2, prodType, brandId, unit, invt };
  store.insert(prods, {
    ...lasting,
    ...current,
    owner,
    kind: TypeParam.PROD_K_P_S,
    priceType: TypeParam.PROD_PRICE_UNIT,
    stat: COMMON_ACTIVE,
  });
}

/** Taxes the products of other companies anew after a change of own ones, since no form edits them. */
export function updateAdoptedTaxes(viewer: Viewer): void {
  const { store, owner } = viewer;
  const taxFor = salesTaxes(viewer);
  for (const { prodAttrId, prodId, frId } of store.find(prods, { frId: new Except([0, owner]) })) {
    const salesTax = receivedProduct(viewer, frId, prodId)?.salesTax ?? '';
    store.update(prods, prodAttrId, { salesTaxId: taxFor(salesTax) });
  }
}

/**
 * Gives, by the name of the supplier's tax, one that the company's own products for sale bear: that of the
 * same name, else the one that most of them bear, which may be none. Without such products, its tax of
 * that name, else its first.
 */
function salesTaxes({ store, owner }: Viewer): (name: string) => number {
  const own = { ...FOR_SALE, frId: owner, stat: NOT_DELETED };
  const all = [...store.find(taxes, { type: TypeParam.TAX_T_SALES }), NO_TAX]
    .map((tax) => ({ ...tax, uses: store.count(prods, { ...own, salesTaxId: tax.taxId }) }))
    .sort((one, other) => other.uses - one.uses);
  const borne = all.filter(({ uses }) => uses);
  const choice = borne.length ? borne : all;
  return (name) => (choice.find((tax) => name && tax.name === name) ?? choice[0]).taxId;
}

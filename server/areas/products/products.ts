import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { supplierProducts, suppliers } from '@server/areas/cross-company';
import { setStocked } from '@server/areas/orders/stocked-lines';
import { BUYING, RECEIVABLES, SELLING, STOCKKEEPING } from '@server/areas/right-groups';
import { stockOf } from '@server/areas/stock/picks';
import { Action, Answer, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { getRow, listedRows } from '@server/channel/rows';
import { listCriteria, setStatus } from '@server/channel/standard-actions';
import { NOT_DELETED } from '@server/store/codes';
import { Except, Store } from '@server/store/store';
import { updateAdoptedTaxes } from './adopted';
import {
  COST_READERS,
  getProdListCount,
  listProducts,
  ownProducts,
  withDetails,
} from './catalogue';
import { dropIcon, postedIcon } from './pictures';
import { agreedPrice } from './prices';
import { isStocked } from './stocked';
import { prods } from './tables';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;
const { PRODPRICE_DISTRIBUTOR, PRODPRICE_SUPPLIER_MEMBER } = TypeParam;

/** A supplier also sells what it has taken from the catalogues of its own suppliers. */
const ANY_ORIGIN = { frId: undefined };

/** What a sub price never takes from its product. */
const OWN_OF_SUB_PRICE = ['text1', 'barcode', 'price', 'priceType'];

/** The company's catalogue. */
export const productActions: Area = {
  ...signedIn({
    getProdList,
    getProdListCount,
    getProdByAttr,
    getProdPriceList,
  }),
  ...requireRight([...SELLING, ...RECEIVABLES, ...STOCKKEEPING], { getProdByAttrWithInvtForSales }),
  ...requireRight(COST_READERS, { getProdByAttrWithInvtForPurchase }),
  ...requireRight([FuncParam.PRODMGT], {
    createProd,
    updateProd,
    saveProdPrice,
    enableProdAttrList: setStatusWithSubProds(COMMON_ACTIVE, isEnable),
    disableProdAttrList: setStatusWithSubProds(COMMON_UNACTIVE, isDisable),
    deleteProdAttrListByStat,
  }),
};

function getProdList(call: Call): Answer {
  const catalogue = supplierCatalogue(call);
  return catalogue
    ? listProducts(call, catalogue, ANY_ORIGIN)
    : listProducts(call, ownProducts(call));
}

function getProdByAttr(call: Call): Prod {
  const catalogue = supplierCatalogue(call);
  if (!catalogue) return withDetails(call, findProd(call));
  const prod = catalogue.first(listCriteria(call, prods, ANY_ORIGIN));
  return withDetails(call, prod ?? notFound(prods));
}

/** The products of the supplier that the form names, if that is one of the company's network. */
function supplierCatalogue(call: Call) {
  const supplier = call.number('prod.frId');
  if (!suppliers(call).includes(supplier)) return undefined;
  checkRight(call, ...BUYING, FuncParam.PRODMGT);
  return supplierProducts(call, supplier);
}

function findProd(call: Call) {
  return ownProducts(call).first(listCriteria(call, prods)) ?? notFound(prods);
}

/** At the price that was agreed with the customer's company, if there is one. */
function getProdByAttrWithInvtForSales(call: Call): Prod {
  const prod = findProd(call);
  const price = agreedPrice(call, prod, PRODPRICE_DISTRIBUTOR) ?? prod.price;
  return withDetails(call, { ...prod, price, qty: stockOf(call.store, prod.prodId) });
}

/** At the cost that was agreed with the supplier, if there is one. */
function getProdByAttrWithInvtForPurchase(call: Call): Prod {
  const prod = findProd(call);
  const cost = agreedPrice(call, prod, PRODPRICE_SUPPLIER_MEMBER) ?? prod.cost;
  return withDetails(call, { ...prod, cost, qty: stockOf(call.store, prod.prodId) });
}

/** Unless the form chooses otherwise, it is an ordinary product, bought and sold at one price. */
function createProd(call: Call): string {
  const prod = postedProd(call);
  insertProd(call.store, {
    ...prod,
    prodType: prod.prodType || TypeParam.PROD_T_NOMAL,
    kind: prod.kind || TypeParam.PROD_K_P_S,
    priceType: prod.priceType || TypeParam.PROD_PRICE_UNIT,
    owner: call.owner,
    frId: call.owner,
    stat: COMMON_ACTIVE,
  });
  updateAdoptedTaxes(call);
  return 'Save successfully';
}

/**
 * Refuses a product that was taken from another company's catalogue. A change also applies to the
 * sub prices, but for those that differed from the product in that field before.
 */
function updateProd(call: Call): string {
  const { store } = call;
  const prodAttrId = call.id(prods);
  const own = { prodAttrId, frId: call.owner, stat: NOT_DELETED };
  const former = store.first(prods, own) ?? notFound(prods);
  const changes = postedProd(call, former);
  const affected = [former, ...store.find(prods, { parProdAttrId: prodAttrId })];
  store.update(prods, prodAttrId, changes);
  for (const [column, value] of Object.entries(changes)) {
    if (OWN_OF_SUB_PRICE.includes(column)) continue;
    const shared = { parProdAttrId: prodAttrId, [column]: former[column as keyof Prod] };
    store.update(prods, shared, { [column]: value });
  }
  for (const prod of affected) {
    const isStockedNow = isStocked(store.get(prods, prod.prodAttrId)!);
    if (isStocked(prod) !== isStockedNow) setStocked(call, prod.prodId, isStockedNow);
  }
  const { salesTaxId = former.salesTaxId } = changes;
  if (salesTaxId !== former.salesTaxId) updateAdoptedTaxes(call);
  dropIcon(call, former.img);
  const { priceType = former.priceType } = changes;
  if (priceType !== former.priceType) {
    const subPrices = { parProdAttrId: prodAttrId, stat: NOT_DELETED };
    store.update(prods, subPrices, { stat: statOfSubPrices({ ...former, priceType }) });
  }
  return 'Update successfully';
}

function postedProd(call: Call, former?: Prod): Partial<Prod> {
  const { img, ...prod } = call.record(prods);
  if (!prod.name?.trim()) refuse('Please enter the name');
  const other =
    prod.barcode &&
    call.store.first(prods, {
      barcode: prod.barcode,
      prodAttrId: new Except(call.id(prods)),
      stat: NOT_DELETED,
    });
  if (other) refuse('This barcode belongs to {{name}}', { name: other.name });
  return img === undefined ? prod : { ...prod, ...postedIcon(call, img, former?.img) };
}

function getProdPriceList(call: Call) {
  const parProdAttrId = call.number('prod.parProdAttrId');
  return { Prod: ownProducts(call).find({ parProdAttrId, stat: NOT_DELETED }, call.page(prods)) };
}

/** A sub price is a product like its parent, with a name, a reference and a price of its own. */
function saveProdPrice(call: Call): string {
  const prodAttrId = call.id(prods);
  const parProdAttrId = call.number('prod.parProdAttrId');
  const subName = call.text('prod.subName');
  const { text1, price } = call.record(prods);
  if (!subName.trim()) refuse('Please enter the name');
  const own = { subName, text1, price };
  if (prodAttrId) {
    const stored = { prodAttrId, parProdAttrId, stat: NOT_DELETED };
    if (!call.store.update(prods, stored, own)) notFound(prods);
  } else {
    const parent = getRow(call.store, prods, parProdAttrId);
    const { RS_YES: subProd } = SystemParam;
    const { PROD_PRICE_UNIT: priceType } = TypeParam;
    const stat = statOfSubPrices(parent);
    const sub = { ...own, parProdAttrId, subProd, priceType, barcode: '', stat };
    insertProd(call.store, { ...parent, ...sub });
  }
  return 'Save successfully';
}

/** They are on sale along with their product, once that is saved as one with several prices. */
function statOfSubPrices({ priceType, stat }: Prod): number {
  return priceType === TypeParam.PROD_PRICE_MULTI ? stat! : COMMON_UNACTIVE;
}

function insertProd(store: Store, prod: Partial<Prod>): void {
  const { prodAttrId } = store.insert(prods, prod);
  store.update(prods, prodAttrId, { prodId: prodAttrId });
}

/** A sub price can be deleted at any time, since its product's form offers no way to disable it. */
function deleteProdAttrListByStat(call: Call) {
  const isSubPrice = listedRows(call, prods).every(({ subProd }) => subProd === SystemParam.RS_YES);
  return setStatusWithSubProds(COMMON_DELETE, isSubPrice ? undefined : isDeleteable)(call);
}

/** Sets the status of products and of their sub prices. */
function setStatusWithSubProds(stat: number, isAllowed?: (stat: number) => boolean): Action {
  const setProdStatus = setStatus(prods, stat, isAllowed);
  return (call) => {
    const answer = setProdStatus(call);
    for (const parent of listedRows(call, prods)) {
      const subPrices = { parProdAttrId: parent.prodAttrId, stat: NOT_DELETED };
      const isDeleted = stat === COMMON_DELETE;
      call.store.update(prods, subPrices, { stat: isDeleted ? stat : statOfSubPrices(parent) });
    }
    return answer;
  };
}

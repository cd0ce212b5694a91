/*
 * Reads, creates, changes and deletes the lines of orders and keeps the order's totals in step.
 * The writing actions go through `editLines`, which opens the order, applies the change, then
 * recomputes the totals and cancels outdated deliveries. Created and updated lines pass through
 * `completeLine`, which derives name, unit and tax from the product. `reprice` rewrites stored
 * lines but not the totals, so `updateTotals`, which sums the stored lines, has to run after it.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isOpenCounterOrder } from '@app/core/entity/status-rules';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isPurchaseTrans, isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { prodName } from '@app/pms/entity/prod-name';
import { supplierProducts } from '@server/areas/cross-company';
import { cancelOutdatedDeliveries } from '@server/areas/deliveries/cancellation';
import { amountsDue } from '@server/areas/pos/amounts';
import { isStocked } from '@server/areas/products/stocked';
import { prods } from '@server/areas/products/tables';
import { unitName } from '@server/areas/settings/settings-lists';
import { priceWithTax, splitTax, taxOf } from '@server/areas/settings/tax';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { siteHas } from '@server/channel/rights';
import { listedRows, postedRow } from '@server/channel/rows';
import { readDocument } from '@server/documents/access';
import { editDocument } from '@server/documents/changes';
import { saveMemo } from '@server/documents/memo';
import { isStockOrder, partnerOf } from './orders';
import { convertPrices, forgetFormerPrices, pricingOf } from './price-conversion';
import { linesAsSeen, requireNotInvoiced } from './supplied';
import { Order, OrderLine, orderLines, orders } from './tables';

const { TRANS_PROD_T_PROD, RMK_T_PT_PRODITM } = TypeParam;

/**
 * A change of one of these makes the line's former prices obsolete; a change of quantity alone
 * keeps them.
 */
const PRICING = ['price', 'price1', 'taxId'] as const;

/** The lines of orders. Every change of a line updates the order's totals. */
export const lineActions: Area = signedIn({
  getProdTransItmList,
  getProdTransItmByAttr,
  createProdTransItmForPurchase: createLine,
  createProdTransItmForSale: createLine,
  createProdTransItmForTransfer: createLine,
  createProdTransItmForBuild: createLine,
  updateProdTransItmAllData: updateLine,
  deleteProdTransItmList,
});

function getProdTransItmList(call: Call): { ProdTransItm: ProdTransItm[] } {
  const { id, record, store } = readDocument(call, orders, call.number('prodTransItm.prodTransId'));
  const lines = store.find(orderLines, { prodTransId: id }, call.page(orderLines));
  const seen = linesAsSeen(call, record, lines);
  return { ProdTransItm: seen.map((line) => ({ ...line, curr: record.curr })) };
}

/** By the id alone: a search by price would tell what the orders hold that the caller can't read. */
function getProdTransItmByAttr(call: Call): ProdTransItm {
  // Only the line tells which order it belongs to, so it is fetched first. That order still has to
  // pass `readDocument` before anything is answered.
  const line = postedRow(call, orderLines);
  return { ...line, curr: readDocument(call, orders, line.prodTransId).record.curr };
}

function createLine(call: Call): ProdTransItm {
  return editLines(call, call.id(orders), (order) => {
    const line = call.record(orderLines);
    requireOnSale(call, order, line.prodId);
    // The counter's tax and price have to be filled in first, because `addLine` computes the tax
    // amount from them.
    return { ...addLine(call, order, withCounterTax(call, order, line)), curr: order.curr };
  });
}

/** No picker lists such a product, but a barcode or a phone's copy of the catalogue still finds it. */
function requireOnSale(call: Call, order: Order, prodId = 0): void {
  // A product that isn't found passes here; `completeLine` refuses it afterwards.
  const prod = productOf(call, order, prodId);
  // What is left of such a product can still be transferred or taken apart.
  if (!prod || isStockOrder(order)) return;
  const { name, stat, priceType } = prod;
  if (stat !== StatusParam.COMMON_ACTIVE) refuse('{{name}} is no longer in use', { name });
  if (priceType === TypeParam.PROD_PRICE_MULTI && siteHas(call, FuncParam.PRODEDIT_SUB_PROD_LIST)) {
    refuse('Please select one of the prices of {{name}}', { name });
  }
}

/**
 * A line that is scanned at the counter arrives without tax, and at the price that the phone's copy of
 * the catalogue has. It gets the product's present ones.
 */
function withCounterTax(call: Call, order: Order, line: Partial<ProdTransItm>) {
  const { prodId = 0, price1, taxId } = line;
  // Both fields must be exactly 0. A line that lacks one of them, or has a tax or a `price1`,
  // keeps what was posted.
  if (order.transType !== TypeParam.PRODTRANS_T_S_POS || price1 !== 0 || taxId !== 0) return line;
  const prod = productOf(call, order, prodId);
  if (!prod) return line;
  const isIncluded = order.amtType === TypeParam.AMOUNT_T_IN_TAX;
  const { price = 0, salesTaxId: tax } = prod;
  // The catalogue price is raised by the tax only if the order's amounts include it. `price1` is
  // still 0 here, so `completeLine` sets it to this price.
  return { ...line, taxId: tax, price: isIncluded ? priceWithTax(price, taxOf(call, tax)) : price };
}

/**
 * Only completes and inserts the line. Totals, the invoice check and deliveries are left to the
 * caller; `createLine` gets them from `editLines`.
 */
export function addLine(call: Call, order: Order, line: Partial<ProdTransItm>): ProdTransItm {
  return call.store.insert(orderLines, completeLine(call, order, line));
}

function updateLine(call: Call): string {
  const { store } = call;
  const line = postedRow(call, orderLines);
  const posted = call.record(orderLines);
  editLines(call, line.prodTransId, (order) => {
    // What the line says of its product stays as well.
    const isSame = Object.entries(posted).every(
      ([name, value]) => value === line[name as keyof OrderLine],
    );
    // Leaving without a write keeps the store's change count as it was, so `editLines` skips the
    // invoice check.
    if (isSame) return;
    // Posted fields win over stored ones, and fields that weren't posted stay. The order's id is
    // set again from the opened order, so a post can't move a line to another order.
    const changed = completeLine(call, order, { ...line, ...posted });
    // Only a new product is checked. A line whose product has gone out of use since can still
    // change its quantity or price.
    if (changed.prodId !== line.prodId) requireOnSale(call, order, changed.prodId);
    store.update(orderLines, line.prodTransItmId, changed);
    const isRepriced = PRICING.some((name) => changed[name] !== line[name]);
    if (isRepriced) forgetFormerPrices(store, line.prodTransItmId);
  });
  return 'Save successfully';
}

function deleteProdTransItmList(call: Call): string {
  const { store } = call;
  // The lines may belong to different orders, so each opens its own. Totals are checked after each
  // deletion: of two lines in a submitted order the first can go, but the second is refused
  // because no item would be left.
  for (const { prodTransId, prodTransItmId } of listedRows(call, orderLines)) {
    editLines(call, prodTransId, () => {
      store.delete(orderLines, prodTransItmId);
      forgetFormerPrices(store, prodTransItmId);
      saveMemo(store, { type: RMK_T_PT_PRODITM, owner: prodTransItmId }, '');
    });
  }
  return 'Deleted';
}

function editLines<T>(call: Call, prodTransId: number, edit: (order: Order) => T): T {
  const { store } = call;
  return editDocument(call, orders, prodTransId, (order) => {
    // The count is taken before the edit and compared before `updateTotals`, which itself writes
    // to the store and would make every edit look like a change.
    const { changes } = store;
    const result = edit(order);
    if (store.changes > changes) requireNotInvoiced(call, order);
    updateTotals(call, prodTransId);
    cancelOutdatedDeliveries(call, prodTransId);
    return result;
  });
}

/** Validates a line, and adds the product's name, its unit and the tax. */
function completeLine(
  call: Call,
  order: Order,
  line: Partial<ProdTransItm>,
): Partial<ProdTransItm> {
  const { prodId = 0, qty = 0, price = 0, price1 = 0, taxId } = line;
  const prod = productOf(call, order, prodId) ?? refuse('Please select a product');
  if (qty <= 0) refuse('Please enter the quantity');
  // Only a tax id other than 0 is checked; a line without tax passes.
  if (taxId && !taxOf(call, taxId).taxId) refuse('Something that you selected does not exist');
  const { unit, prodAttrId } = prod;
  const name = prodName(prod);
  // The derived fields follow the spread, so they replace posted ones. `price1` falls back to the
  // price only when it isn't above 0: a price of 80 with `price1` 0 stores 80 for both, while a
  // `price1` of 100 stays. On an update the stored `price1` therefore survives a new price unless
  // it is posted too.
  return {
    ...line,
    prodTransId: order.prodTransId,
    prodType: TRANS_PROD_T_PROD,
    invt: isStocked(prod) ? SystemParam.RS_YES : SystemParam.RS_NO,
    prodAttrId,
    prodName: name,
    prodFullName: name,
    unit: unitName(call.store, unit),
    price1: price1 > 0 ? price1 : price,
    ...taxFields(call, price, taxId, order),
  };
}

/** What is bought from a related company comes from that company's catalogue. */
function productOf(call: Call, order: Order, prodId: number) {
  const own = call.store.first(prods, { prodId });
  const { entId } = partnerOf(order);
  if (!isRelPurchaseTrans(order.transType) || !entId) return own;
  const sent = supplierProducts(call, entId).first({ prodId });
  // The own record counts only if it came from this supplier and isn't deleted; otherwise the
  // supplier's record is used, which may be missing. A known product is still found after it has
  // left the supplier's catalogue, under its own name.
  const isKnown = own?.frId === entId && own.stat !== StatusParam.COMMON_DELETE;
  // The own name may be older than that in the supplier's catalogue.
  return isKnown ? { ...own, name: prodName(sent ?? own) } : sent;
}

function taxFields(call: Call, price: number, taxId: number | undefined, { amtType }: Order) {
  // The tax is that of a single unit, since the price isn't multiplied by the quantity.
  const tax = taxOf(call, taxId);
  return { tax: splitTax(price, tax, amtType).tax, taxName: tax.name };
}

/** Converts the lines' prices after a change of the order's currency or tax mode. */
export function reprice(call: Call, before: Order, after: Order): void {
  const { store } = call;
  const [from, to] = [pricingOf(store, before), pricingOf(store, after)];
  // Without a change of currency or tax mode nothing is written, so prices aren't converted twice.
  if (from.curr === to.curr && from.amtType === to.amtType) return;
  for (const line of store.find(orderLines, { prodTransId: after.prodTransId })) {
    const prices = convertPrices(call, line, before, after);
    store.update(orderLines, line.prodTransItmId, {
      ...prices,
      ...taxFields(call, prices.price, line.taxId, after),
    });
  }
}

/**
 * Recomputes an order's totals. Refuses a change that leaves a submitted order incomplete; a counter
 * order is checked when it is paid.
 */
export function updateTotals(call: Call, prodTransId: number): void {
  const { store } = call;
  // Reads the order and its lines afresh, so that the edit's writes count. The order must exist.
  const order = store.get(orders, prodTransId)!;
  const lines = store.find(orderLines, { prodTransId });
  if (order.stat !== StatusParam.TRANS_PO && !isOpenCounterOrder(order)) {
    const isPurchase = isPurchaseTrans(order.transType);
    const missing = isPurchase ? 'Please select the supplier' : 'Please select the customer';
    // The partner is checked before the products, because without one `productOf` would look a
    // related purchase's products up in the own catalogue.
    if (!partnerOf(order).entId) refuse(missing);
    if (!lines.length) refuse('Please add an item');
    if (!lines.every(({ prodId }) => productOf(call, order, prodId))) {
      refuse('The supplier does not sell all of these products');
    }
    if (order.toCurr && !order.toCurrRate) refuse('Please enter the exchange rate');
  }
  const { subtotal, total } = orderTotals(lines, order.amtType);
  // An open counter order takes its amounts from `amountsDue`. For others, the amount after
  // discount and the sale amount are both the lines' total.
  const due = isOpenCounterOrder(order)
    ? amountsDue(store, order)
    : { mnyAfDisc: total, mnySale: total };
  store.update(orders, prodTransId, { mnyProd: subtotal, ...due });
}

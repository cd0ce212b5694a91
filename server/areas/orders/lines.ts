import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isPurchaseTrans, isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { Prod } from '@app/pms/entity/prod';
import { prods } from '@server/areas/products/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { splitTax, taxOf } from '@server/areas/settings/tax';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { listCriteria } from '@server/channel/standard-actions';
import { rmks } from '@server/documents/tables';
import { Store } from '@server/store/store';
import { editableOrder, ownOrder, partnerOf, readOrder } from './orders';
import { orderLines, orders } from './tables';

const { AMOUNT_T_IN_TAX, TRANS_PROD_T_PROD, RMK_T_PT_PRODITM } = TypeParam;

/** The lines of orders. Every change of a line updates the order's totals. */
export const lineActions: Area = signedIn({
  getProdTransItmList,
  getProdTransItmByAttr,
  createProdTransItmForPurchase: createLine,
  createProdTransItmForSale: createLine,
  createProdTransItmForPOS: createLine,
  createProdTransItmForTransfer: createLine,
  createProdTransItmForBuild: createLine,
  updateProdTransItmAllData: updateLine,
  updateProdTransItm: updateLine,
  deleteProdTransItmList,
});

function getProdTransItmList(call: Call): { ProdTransItm: ProdTransItm[] } {
  const { prodTransId, curr } = readOrder(call, call.number('prodTransItm.prodTransId'));
  const { everywhere } = call.store;
  const lines = everywhere.find(orderLines, { prodTransId }, call.page(orderLines));
  return { ProdTransItm: lines.map((line) => ({ ...line, curr })) };
}

function getProdTransItmByAttr(call: Call): ProdTransItm {
  const line = call.store.first(orderLines, listCriteria(call, orderLines)) ?? refuse('No Data');
  return { ...line, curr: ownOrder(call, line.prodTransId).curr };
}

function createLine(call: Call): ProdTransItm {
  const order = editableOrder(call, call.number('prodTrans.prodTransId'));
  const line = addLine(call.store, order, call.record(orderLines));
  updateTotals(call.store, order.prodTransId!);
  return { ...line, curr: order.curr };
}

export function addLine(store: Store, order: ProdTrans, line: Partial<ProdTransItm>): ProdTransItm {
  return store.insert(orderLines, completeLine(store, order, line));
}

function updateLine(call: Call): string {
  const id = call.number('prodTransItm.prodTransItmId');
  const line = call.store.get(orderLines, id) ?? refuse('No Data');
  const order = editableOrder(call, line.prodTransId);
  call.store.update(
    orderLines,
    id,
    completeLine(call.store, order, { ...line, ...call.record(orderLines) }),
  );
  updateTotals(call.store, order.prodTransId!);
  return 'Save successfully';
}

function deleteProdTransItmList(call: Call): string {
  const prodTransItmId = call.ids('prodTransItmIdList');
  const lines = call.store.find(orderLines, { prodTransItmId });
  if (!lines.length) refuse('No Data');
  const orderIds = new Set(
    lines.map(({ prodTransId }) => editableOrder(call, prodTransId).prodTransId!),
  );
  call.store.delete(orderLines, { prodTransItmId });
  call.store.delete(rmks, { owner: prodTransItmId, type: RMK_T_PT_PRODITM });
  for (const prodTransId of orderIds) updateTotals(call.store, prodTransId);
  return 'Done';
}

/** Validates a line, and adds the product's name, its unit and the tax. */
function completeLine(
  store: Store,
  order: ProdTrans,
  line: Partial<ProdTransItm>,
): Partial<ProdTransItm> {
  const { prodId = 0, qty = 0, price = 0, price1 = 0, taxId } = line;
  const prod = productOf(store, order, prodId) ?? refuse('Please select a product');
  if (qty <= 0) refuse('Please enter the quantity');
  const { name, subName, subProd, unit, prodAttrId } = prod;
  const prodName = subProd === SystemParam.RS_YES ? `${name} - ${subName}` : name;
  return {
    ...line,
    prodTransId: order.prodTransId,
    prodType: TRANS_PROD_T_PROD,
    prodAttrId,
    prodName,
    prodFullName: prodName,
    unit: unitName(store, unit),
    price1: price1 > 0 ? price1 : price,
    ...taxFields(store, price, taxId, order),
  };
}

/** What is bought from a related company comes from that company's catalogue. */
function productOf(store: Store, order: ProdTrans, prodId = 0): Prod | undefined {
  const own = store.first(prods, { prodId });
  const { entId } = partnerOf(order);
  const isTheirs = isRelPurchaseTrans(order.transType) && entId && own?.frId !== entId;
  return isTheirs ? store.of(entId).first(prods, { prodId }) : own;
}

/** The company's label for a unit's key. */
function unitName(store: Store, unit = ''): string {
  return store.first(systemInfos, { list: 'unit', key: unit })?.text1 || unit;
}

function taxFields(store: Store, price: number, taxId: number | undefined, { amtType }: ProdTrans) {
  const tax = taxOf(store, taxId);
  return { tax: splitTax(price, tax, amtType).tax, taxName: tax.name };
}

/** Converts the lines' prices after a change of the order's currency or tax mode. */
export function reprice(store: Store, before: ProdTrans, after: ProdTrans): void {
  const { prodTransId, amtType } = after;
  const factor =
    before.curr === after.curr ? 1 : (before.toCurrRate || 1) / (after.toCurrRate || 1);
  if (factor === 1 && before.amtType === amtType) return;
  for (const line of store.find(orderLines, { prodTransId })) {
    const convert = (price: number) => {
      const { net, gross } = splitTax(price * factor, taxOf(store, line.taxId), before.amtType);
      return cents(amtType === AMOUNT_T_IN_TAX ? gross : net);
    };
    const price = convert(line.price);
    store.update(orderLines, line.prodTransItmId!, {
      price,
      price1: convert(line.price1),
      ...taxFields(store, price, line.taxId, after),
    });
  }
}

/** Recomputes an order's totals. Refuses a change that leaves a submitted order incomplete. */
export function updateTotals(store: Store, prodTransId: number): void {
  const order = store.get(orders, prodTransId)!;
  const lines = store.find(orderLines, { prodTransId });
  if (order.stat !== StatusParam.TRANS_PO) {
    const isPurchase = isPurchaseTrans(order.transType);
    const missing = isPurchase ? 'Please select the supplier' : 'Please select the customer';
    if (!partnerOf(order).entId) refuse(missing);
    if (!lines.length) refuse('Please add an item');
    if (!lines.every(({ prodId }) => productOf(store, order, prodId))) {
      refuse('The supplier does not sell all of these products');
    }
    if (order.toCurr && !order.toCurrRate) refuse('Please enter the exchange rate');
  }
  const { subtotal, total } = orderTotals(lines, order.amtType);
  store.update(orders, prodTransId, { mnyProd: subtotal, mnyAfDisc: total, mnySale: total });
}

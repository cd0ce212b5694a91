/*
 * Turns orders in which the caller's company is the seller into purchases from its own supplier.
 * Each action fixes the order type that its right covers, then `transferOrders` reads the listed
 * orders and `transferOrder` checks each, creates a draft and fills, addresses and confirms it
 * within `submitDocument`. Lines are read from the store that came with the document, but products
 * and usual addresses from the caller's.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { isProdTransTransferable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { isRelPurchaseTrans, isSalesTrans } from '@app/erp/entity/type-labels';
import { isOpenTo, supplierProducts, suppliers } from '@server/areas/cross-company';
import { usualAddress } from '@server/areas/partners/addresses';
import { agreedCost } from '@server/areas/products/catalogue';
import { prods } from '@server/areas/products/tables';
import { inHomeCurr } from '@server/areas/settings/exchange-rates';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { listedIds } from '@server/channel/rows';
import { readDocument } from '@server/documents/access';
import { saveAddress } from '@server/documents/addresses';
import { submitDocument } from '@server/documents/changes';
import { ReadonlyDocument } from '@server/documents/kind';
import { Row } from '@server/store/table';
import { createDraft } from './drafts';
import { ADDRESSES, confirmOrder } from './forms';
import { addLine } from './lines';
import { Order, orderLines, orders } from './tables';

/** Passing an order on to the company's own supplier, which also takes the right to buy there. */
export const transferActions: Area = {
  ...requireRight([FuncParam.ORD_SALES_TRANSFER_AS_REL_PURCHASE], {
    transferSalesListToRelPurchase: (call) => transferOrders(call, isSalesTrans),
  }),
  ...requireRight([FuncParam.ORD_REL_PURCHASE_TRANSFER], {
    transferRelPurchaseListToRelPurchase: (call) => transferOrders(call, isRelPurchaseTrans),
  }),
};

function transferOrders(call: Call, isOfType: (transType: number) => boolean): string {
  // Each listed order becomes a purchase of its own, even where two go to the same supplier.
  for (const prodTransId of listedIds(call, orders)) {
    const order = readDocument(call, orders, prodTransId);
    // The right to one action doesn't cover the other's orders, so an order of another type counts
    // as not found.
    if (!isOfType(order.record.transType)) notFound(orders);
    transferOrder(call, order);
  }
  return 'Update successfully';
}

/** Submits a distribute purchase of the order's products to the supplier they come from. */
function transferOrder(call: Call, document: ReadonlyDocument<Order>): void {
  const { owner, store } = call;
  const { id: prodTransId, record: order, store: source } = document;
  if (order.frId !== owner || !isOpenTo(call, order) || !isProdTransTransferable(order)) {
    refuse('This can no longer be changed');
  }
  const goods = source
    .find(orderLines, { prodTransId })
    .map(({ prodId, qty }) => ({ qty, prod: store.first(prods, { prodId }) }));
  // Distinct suppliers: 7 and 7 leave `others` empty, while 7 and 9 leave one in it and are
  // refused. An order without lines gives no `frId`, and an unknown product adds an undefined
  // entry, so both are refused too. Only this makes `prod!` valid below.
  const [frId, ...others] = new Set(goods.map(({ prod }) => prod?.frId));
  if (!frId || others.length || !suppliers(call).includes(frId)) {
    refuse('All products must come from one of your suppliers');
  }
  const purchase = createDraft(call, {
    transType: TypeParam.PRODTRANS_T_P_REL,
    frId,
    parId: prodTransId,
  });
  submitDocument(call, orders, purchase.prodTransId, () => {
    for (const { qty, prod } of goods) {
      addLine(call, purchase, { prodId: prod!.prodId, qty, ...purchasePrice(call, prod!) });
    }
    // The supplier bills the company, and sends it the goods.
    for (const { type, contact } of ADDRESSES) {
      const address = usualAddress(store, owner, contact);
      saveAddress(store, { type, owner: purchase.prodTransId }, address);
    }
    // Confirmed last, when the lines and both parties' addresses are in place.
    confirmOrder(call, purchase.prodTransId);
  });
}

/** The supplier's price in the caller's currency; for a product that it doesn't list, the cost. */
function purchasePrice(call: Call, { prodId, frId, cost, purchaseTaxId }: Row<typeof prods>) {
  // The supplier lists the product under the same `prodId` as the caller's store.
  const listed = supplierProducts(call, frId).first({ prodId });
  if (!listed) return { price: cost, taxId: purchaseTaxId };
  // An agreed cost of 0 counts as none, so the list price applies.
  const price = agreedCost(call, listed) || listed.price;
  // What the supplier charges as sales tax is the tax on this purchase. Only a listed price is
  // converted; the product's own cost is passed on as it stands.
  return { price: inHomeCurr(call.store, price, listed.curr), taxId: listed.salesTaxId };
}

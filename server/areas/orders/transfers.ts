import { FuncParam } from '@app/core/entity/func-param';
import { isProdTransTransferable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { isRelPurchaseTrans, isSalesTrans } from '@app/erp/entity/type-labels';
import { prods } from '@server/areas/products/tables';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { siteGrants } from '@server/channel/rights';
import { readDocument } from '@server/documents/access';
import { deriveDocument } from '@server/documents/changes';
import { ReadonlyDocument } from '@server/documents/kind';
import { draftFields } from './drafts';
import { confirmOrder } from './forms';
import { addLine } from './lines';
import { Order } from './orders';
import { orderLines, orders } from './tables';

/**
 * Passing an order on to the company's own supplier. It is a feature of the company, open to
 * whoever may read the order: the server writes the purchase, so it takes no right to buy.
 */
export const transferActions: Area = signedIn({
  transferSalesListToRelPurchase: (call) =>
    transferOrders(call, FuncParam.ORD_SALES_TRANSFER_AS_REL_PURCHASE, isSalesTrans),
  transferRelPurchaseListToRelPurchase: (call) =>
    transferOrders(call, FuncParam.ORD_REL_PURCHASE_TRANSFER, isRelPurchaseTrans),
});

function transferOrders(call: Call, feature: number, isOfType: (type: number) => boolean): string {
  if (!siteGrants(call, [feature]).length) refuse('You do not have the right to do this');
  const ids = call.ids('prodTransIdList');
  if (!ids.length) refuse('No Data');
  for (const prodTransId of ids) {
    const order = readDocument(call, orders, prodTransId);
    if (!isOfType(order.record.transType)) refuse('No Data');
    transferOrder(call, order);
  }
  return 'Done';
}

/** Submits a distribute purchase of the order's products to the supplier they come from. */
function transferOrder(call: Call, document: ReadonlyDocument<Order>): void {
  const { store } = call;
  const { id: prodTransId, record: order, store: source } = document;
  if (order.frId !== call.owner || !isProdTransTransferable(order)) {
    refuse('This can no longer be changed');
  }
  const goods = source
    .find(orderLines, { prodTransId })
    .map(({ prodId, qty }) => ({ qty, prod: store.first(prods, { prodId }) }));
  const [frId, ...others] = new Set(goods.map(({ prod }) => prod?.frId));
  if (!frId || frId === call.owner || others.length) {
    refuse('All products must come from one of your suppliers');
  }
  const draft = draftFields(call, {
    transType: TypeParam.PRODTRANS_T_P_REL,
    frId,
    parId: prodTransId,
  });
  deriveDocument(call, orders, draft, (purchase) => {
    for (const { qty, prod } of goods) {
      const { prodId, distributeCost, cost, purchaseTaxId: taxId } = prod!;
      addLine(call, purchase, { prodId, qty, taxId, price: distributeCost || cost });
    }
    confirmOrder(call, purchase.prodTransId);
  });
}

import { StatusParam } from '@app/core/entity/status-param';
import { isProdTransTransferable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { prods } from '@server/areas/products/tables';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { insertDraft } from './drafts';
import { submitOrder } from './forms';
import { addLine } from './lines';
import { readOrder, requireOrderRight } from './orders';
import { orderLines, orders } from './tables';

/** Passing an order on to the company's own supplier. */
export const transferActions: Area = signedIn({
  transferSalesListToRelPurchase: transferOrders,
  transferRelPurchaseListToRelPurchase: transferOrders,
});

function transferOrders(call: Call): string {
  const ids = call.ids('prodTransIdList');
  if (!ids.length) refuse('No Data');
  for (const prodTransId of ids) transferOrder(call, prodTransId);
  return 'Done';
}

/** Submits a distribute purchase of the order's products to the supplier they come from. */
function transferOrder(call: Call, prodTransId: number): void {
  const { store } = call;
  const order = readOrder(call, prodTransId);
  requireOrderRight(call, order);
  if (order.toId === call.owner || !isProdTransTransferable(order)) {
    refuse('This can no longer be changed');
  }
  const goods = store.everywhere
    .find(orderLines, { prodTransId })
    .map(({ prodId = 0, qty }) => ({ qty, prod: store.first(prods, { prodId }) }));
  const [frId, ...others] = new Set(goods.map(({ prod }) => prod?.frId));
  if (!frId || frId === call.owner || others.length) {
    refuse('All products must come from one of your suppliers');
  }
  const purchase = insertDraft(call, {
    transType: TypeParam.PRODTRANS_T_P_REL,
    frId,
    parId: prodTransId,
  });
  for (const { qty, prod } of goods) {
    const { prodId, distributeCost, cost = 0, purchaseTaxId: taxId } = prod!;
    addLine(store, purchase, { prodId, qty, taxId, price: distributeCost || cost });
  }
  submitOrder(call, purchase.prodTransId!);
  store.everywhere.update(orders, prodTransId, { stat: StatusParam.TRANS_TRANSFERRED });
}

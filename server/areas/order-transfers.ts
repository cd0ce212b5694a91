/*
 * Makes a purchase from a supplier out of each listed order, with the same products and
 * quantities. Both actions share one function: it checks the order and its supplier, drafts the
 * purchase, adds the lines, submits it and lastly marks the source as transferred.
 */
import { isProdTransTransferable } from '@app/core/entity/status-rules';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Area } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { orderLines, orders } from '../store/tables/oms';
import { prods } from '../store/tables/pms';
import { draft } from './order-drafts';
import { submit } from './order-forms';
import { addLine } from './order-lines';
import { permit, readOrder } from './orders';

/** Orders that the company has its own supplier fulfil. */
export const transferActions: Area = {
  transferSalesListToRelPurchase: passOn,
  transferRelPurchaseListToRelPurchase: passOn,
};

function passOn(call: Call): string {
  const ids = call.ids('prodTransIdList');
  if (!ids.length) refuse('No Data');
  for (const prodTransId of ids) passOnOrder(call, prodTransId);
  return 'Done';
}

/** Buys the same goods from the company from whose catalogue they come. */
function passOnOrder(call: Call, prodTransId: number): void {
  const { store } = call;
  const order = readOrder(call, prodTransId);
  permit(call, order);
  if (order.toId === call.owner || !isProdTransTransferable(order)) {
    refuse('This can no longer be changed');
  }
  const goods = store.everywhere
    .find(orderLines, { prodTransId })
    .map(({ prodId = 0, qty }) => ({ qty, prod: store.first(prods, { prodId }) }));
  // The set keeps one entry per supplier: lines from 7, 7 and 9 give frId 7 and others [9], which
  // is refused. A line without a product adds undefined and is refused too, so prod is present
  // below.
  const [frId, ...others] = new Set(goods.map(({ prod }) => prod?.frId));
  if (!frId || frId === call.owner || others.length) {
    refuse('All products must come from one of your suppliers');
  }
  const purchase = draft(call, {
    transType: TypeParam.PRODTRANS_T_P_REL,
    frId,
    parId: prodTransId,
  });
  for (const { qty, prod } of goods) {
    // A distributeCost of 0 counts as not set, and cost applies.
    const { prodId, distributeCost, cost = 0, purchaseTaxId: taxId } = prod!;
    addLine(store, purchase, { prodId, qty, taxId, price: distributeCost || cost });
  }
  submit(call, purchase.prodTransId!);
  // With this status and the purchase's parId, ending the purchase can find the source and reopen
  // it.
  store.everywhere.update(orders, prodTransId, { stat: StatusParam.TRANS_TRANSFERRED });
}

/*
 * Enters an order for a guest directly through the document functions, without the actions that
 * staff use. The head is inserted first, because lines need its id; then come the lines with their
 * notes, the totals and the closing step of the change.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { homeCurr } from '@server/areas/company/profile';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { DemoUser } from '@server/demo/demo-user';
import { deriveDocument, finishChange } from '@server/documents/changes';
import { saveMemo } from '@server/documents/memo';
import { partiesOf } from './forms';
import { addLine, updateTotals } from './lines';
import { orders } from './tables';

/** What a guest enters in the customers' app, which isn't part of this system. */
export interface GuestOrder {
  /**
   * Must equal a member's fullName, and each dish a product's name: both are looked up without a
   * fallback.
   */
  guest: string;
  dishes: [name: string, qty: number, note?: string][];
  rmk?: string;
}

/** Enters the order as that app would, and gives its id. */
export function placeGuestOrder(
  user: DemoUser,
  head: Partial<ProdTrans>,
  { guest, dishes, rmk }: GuestOrder,
): number {
  const { store } = user;
  const call = user.call();
  // What stands below the spread of head wins over it, so a caller can't choose the currency or
  // the payment status.
  const order = deriveDocument(call, orders, {
    ...head,
    ...partiesOf(call, { toId: store.first(members, { fullName: guest })!.entId }),
    prodType: TypeParam.TRANS_PROD_T_PROD,
    amtType: TypeParam.AMOUNT_T_EX_TAX,
    curr: homeCurr(store),
    toCurrRate: 1,
    rmk,
    statMny: StatusParam.MNY_CREATE,
  });
  for (const [name, qty, note = ''] of dishes) {
    const { prodId, price, salesTaxId: taxId } = store.first(prods, { name })!;
    const line = addLine(call, order, { prodId, qty, price, taxId });
    saveMemo(store, { type: TypeParam.RMK_T_PT_PRODITM, owner: line.prodTransItmId! }, note);
  }
  // Waits for the loop, since the totals depend on the lines.
  updateTotals(call, order.prodTransId);
  finishChange(call, orders, order.prodTransId, order);
  return order.prodTransId;
}

import { totalQty } from '@app/core/entity/quantity';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { usualAddress } from '@server/areas/partners/addresses';
import { Call } from '@server/channel/call';
import { saveAddress } from '@server/documents/addresses';
import { finishChange } from '@server/documents/changes';
import { Store } from '@server/store/store';
import { deriveOrder } from './drafts';
import { addLine, updateTotals } from './lines';
import { Order, orderLines, orders } from './tables';

const { PRODTRANS_T_P_S, PRODTRANS_T_RENTAL, AMOUNT_T_IN_TAX } = TypeParam;

/** What the server makes an order of. The goods are shipped to the `site`. */
interface Content<Line> {
  head: Partial<ProdTrans>;
  lines: Line[];
  site?: TransfAddr;
}

/** The prices of its lines include their tax. Gives the id of the sale. */
export function createRentalSale(call: Call, content: Content<Partial<ProdTransItm>>): number {
  const { head, lines, site } = content;
  const sale = deriveOrder(call, { ...head, transType: PRODTRANS_T_P_S, amtType: AMOUNT_T_IN_TAX });
  for (const line of lines) addLine(call, sale, line);
  saveAddresses(call.store, sale, site);
  updateTotals(call, sale.prodTransId);
  return finishChange(call, orders, sale.prodTransId, sale).prodTransId;
}

/**
 * Makes or updates the order that holds a contract's machines, under the contract's `ref`. It has
 * one line for each product. Delivered machines that the contract no longer has were given back, so
 * those that are added later are delivered too.
 */
export function saveRentalOrder(
  call: Call,
  ref: string,
  { head, lines, site }: Content<{ prodId: number; qty: number }>,
): Order {
  const { store } = call;
  const key = { transType: PRODTRANS_T_RENTAL, ref };
  const order = store.first(orders, key) ?? deriveOrder(call, { ...head, ...key });
  const { prodTransId } = order;
  store.update(orders, prodTransId, head);
  saveAddresses(store, order, site);
  const stored = store.find(orderLines, { prodTransId });
  for (const prodId of new Set([...stored, ...lines].map((line) => line.prodId))) {
    const qty = totalQty(lines.filter((line) => line.prodId === prodId));
    const line = stored.find((one) => one.prodId === prodId);
    if (line) {
      const backQty = Math.max(line.backQty, line.deliyQty - qty);
      store.update(orderLines, line.prodTransItmId, { qty: qty + backQty, backQty });
    } else addLine(call, order, { prodId, qty });
  }
  return order;
}

function saveAddresses(store: Store, { prodTransId: owner, toId }: Order, site?: TransfAddr): void {
  const bill = usualAddress(store, toId, TypeParam.CONTACT_K_DEFAULT_BILL);
  saveAddress(store, { type: TypeParam.TRANSFADDR_T_TRANS_BILL, owner }, bill);
  saveAddress(store, { type: TypeParam.TRANSFADDR_T_TRANS_SHIPPING, owner }, site);
}

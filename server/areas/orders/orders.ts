import { oneOf } from '@app/core/entity/code';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isPurchaseTrans, isSalesTransWithAudit } from '@app/erp/entity/type-labels';
import { netPrice } from '@app/oms/entity/order-totals';
import { isCleared } from '@server/store/codes';
import { Order, OrderLine } from './tables';

const { TRANS_PO, TRANS_DELETE } = StatusParam;
const isUnsent = oneOf(TRANS_PO, TRANS_DELETE);

export const isWithdrawn = oneOf(StatusParam.TRANS_CANCEL, TRANS_DELETE);

/** An order line, and how much of it a new delivery or invoice may take. */
export type OpenLine = OrderLine & { qtyOpen: number };

/** How much of each line of an order some deliveries or invoices hold. */
export type QtyOfLine = (prodTransItmId: number) => number;

/** From the sums of their lines by order line. */
export function qtyByOrderLine(sums: { prodTransItmId: number; qty: number }[]): QtyOfLine {
  const byLine = new Map(sums.map(({ prodTransItmId, qty }) => [prodTransItmId, quantity(qty)]));
  return (prodTransItmId) => byLine.get(prodTransItmId) ?? 0;
}

/** Whether all the goods of these order lines have moved. */
export function isComplete(
  lines: Pick<OrderLine, 'prodTransItmId' | 'qty'>[],
  movedQty: QtyOfLine,
): boolean {
  return lines.every(({ prodTransItmId, qty }) => movedQty(prodTransItmId) >= qty);
}

/** Each side of a distribute purchase delivers and invoices on the buyer's order. */
export function isPartyTo({ owner, frId }: Order, company: number): boolean {
  return owner === company || frId === company;
}

/** Submitted, and approved where that is needed. */
export function isSent(order: Order): boolean {
  return !isUnsent(order.stat) && isCleared(order);
}

const isRetailType = oneOf(TypeParam.PRODTRANS_T_S_POS, TypeParam.PRODTRANS_T_S_TAKEAWAY);

/** Such a sale has neither an invoice nor a receipt of its own. */
export function isPaidOnTheSpot({ transType, statMny, mnyInv }: Order): boolean {
  return isRetailType(transType) && statMny === StatusParam.MNY_FINISH && !mnyInv;
}

/** Whether it is a purchase or a sale of the kinds that are followed by deliveries and invoices. */
export function isTrade({ transType }: Order): boolean {
  const isRentalSale = transType === TypeParam.PRODTRANS_T_P_S;
  return isPurchaseTrans(transType) || isSalesTransWithAudit(transType) || isRentalSale;
}

const isStockType = oneOf(
  TypeParam.PRODTRANS_T_TRANSFER,
  TypeParam.PRODTRANS_T_BUILD,
  TypeParam.PRODTRANS_T_DECOMPOSE,
);

/** Whether it moves or changes the company's own goods, without prices. */
export function isStockOrder({ transType }: Order): boolean {
  return isStockType(transType);
}

/** Whether it holds the machines of a rental contract, which are delivered but never invoiced. */
export function isRentalOrder({ transType }: Order): boolean {
  return transType === TypeParam.PRODTRANS_T_RENTAL;
}

/** Whether it stands behind the goods receipt of a related company's transfer. */
export function isIncomingTransfer({ transType }: Order): boolean {
  return transType === TypeParam.PRODTRANS_T_TRANSFER_IN;
}

/** What one unit of a line costs without its tax, in the company's currency. */
export function homePrice({ amtType, toCurrRate }: Order, line: OrderLine): number {
  return netPrice(line, amtType) * (toCurrRate || 1);
}

/** The company on the other side of an order. */
export function partnerOf(order: Order): { entId: number; entName: string } {
  const { frId, frName, toId, toName } = order;
  return isPurchaseTrans(order.transType)
    ? { entId: frId, entName: frName }
    : { entId: toId, entName: toName };
}

import { oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isPurchaseTrans, isSalesTransWithAudit } from '@app/erp/entity/type-labels';
import { netPrice } from '@app/oms/entity/order-totals';
import { Row } from '@server/store/table';
import { orderLines, orders } from './tables';

const { TRANS_PO, TRANS_DELETE, COMMON_ACTIVE } = StatusParam;
const isUnsent = oneOf(TRANS_PO, TRANS_DELETE);

export type Order = Row<typeof orders>;
export type OrderLine = Row<typeof orderLines>;

/** Submitted, and approved where that is needed. */
export function isSent({ stat, statAudit }: Order): boolean {
  return !isUnsent(stat) && (!statAudit || statAudit === COMMON_ACTIVE);
}

/** Whether it is a purchase or a sale of the kinds that are followed by deliveries and invoices. */
export function isTrade({ transType }: Order): boolean {
  const isRentalSale = transType === TypeParam.PRODTRANS_T_P_S;
  return isPurchaseTrans(transType) || isSalesTransWithAudit(transType) || isRentalSale;
}

/** Whether it holds the machines of a rental contract, which are delivered but never invoiced. */
export function isRentalOrder({ transType }: Order): boolean {
  return transType === TypeParam.PRODTRANS_T_RENTAL;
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

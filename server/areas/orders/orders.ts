import { oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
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

import { oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { isPurchaseTrans, isSalesTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { distributors } from '@server/areas/cross-company';
import { Call } from '@server/channel/call';
import { Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { orders } from './tables';

const { TRANS_PO, TRANS_DELETE, COMMON_ACTIVE } = StatusParam;
const isUnsent = oneOf(TRANS_PO, TRANS_DELETE);

export type Order = Row<typeof orders>;

/** An own order, or another company's that was sent to the caller's or is a distributor's sale. */
function isVisible(call: Call, order: ProdTrans): boolean {
  const { owner = 0, frId, toId, transType } = order;
  if (owner === call.owner) return true;
  const isSale = isSalesTrans(transType) && distributors(call).includes(owner);
  return isSent(order) && (frId === call.owner || toId === call.owner || isSale);
}

/** The store of the company that wrote an order, if the caller's company may see it. */
export function storeOfOrder(call: Call, prodTransId = 0): Store {
  const order = call.store.everywhere.get(orders, prodTransId);
  return order && isVisible(call, order) ? call.store.of(order.owner!) : call.store;
}

/** Submitted, and approved where that is needed. */
export function isSent({ stat, statAudit }: ProdTrans): boolean {
  return !isUnsent(stat) && (!statAudit || statAudit === COMMON_ACTIVE);
}

/** The company on the other side of an order. */
export function partnerOf(order: ProdTrans): { entId: number; entName: string } {
  const { frId = 0, frName = '', toId = 0, toName = '' } = order;
  return isPurchaseTrans(order.transType)
    ? { entId: frId, entName: frName }
    : { entId: toId, entName: toName };
}

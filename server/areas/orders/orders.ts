import { oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Row } from '@server/store/table';
import { orders } from './tables';

const { TRANS_PO, TRANS_DELETE, COMMON_ACTIVE } = StatusParam;
const isUnsent = oneOf(TRANS_PO, TRANS_DELETE);

export type Order = Row<typeof orders>;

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

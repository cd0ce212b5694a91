import { FuncParam } from '@app/core/entity/func-param';
import { Call } from '@server/channel/call';
import { holderIds, userGrants } from '@server/channel/rights';
import { orderedLines } from './ordered-goods';

/**
 * The users who get an order on their to-do list until all its goods have moved: those who write
 * deliveries, but lack the right that lists the order. Only on the order's screen can a
 * delivery be begun, or a picked one delivered.
 */
export function storekeepersOf(call: Call, prodTransId: number, listRight: number): number[] {
  if (orderedLines(call, prodTransId).every(({ qty, deliyQty }) => deliyQty >= qty)) return [];
  return holderIds(call, FuncParam.DOCREATE).filter(
    (userId) => !userGrants(call, userId, [listRight]).length,
  );
}

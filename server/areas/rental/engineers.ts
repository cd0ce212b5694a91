/*
 * Guards service orders by their engineer. `requireEngineer` refuses everyone but the assigned
 * one, whatever rights they hold, while `requireOwnOrder` applies that check only where
 * `isWithOtherEngineer` says so, given the caller's rights.
 */
import { isWithOtherEngineer } from '@app/oas/entity/rental-service';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { ServiceOrder } from './tables';

export function requireEngineer(call: Call, { engineer }: ServiceOrder): void {
  if (engineer !== call.user) refuse('Only the assigned engineer can do this');
}

export function requireOwnOrder(call: Call, order: ServiceOrder): void {
  const hasAnyRight = (rights: number[]) => hasRight(call, ...rights);
  if (isWithOtherEngineer(order, call.user, hasAnyRight)) requireEngineer(call, order);
}

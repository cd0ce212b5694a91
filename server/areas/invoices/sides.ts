/*
 * Turns the caller's rights into a filter on invoices: those the company issued for sales, those
 * it received for purchases, and a refusal without either.
 */
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { Criteria } from '@server/store/store';
import { Invoice } from './tables';

/** Sales and purchases each take one of their own rights. */
export function readableSides(call: Call, sales: number[], purchases: number[]): Criteria<Invoice> {
  const readsSales = hasRight(call, ...sales);
  const readsPurchases = hasRight(call, ...purchases);
  // `{}` sets no condition, so both sides match.
  if (readsSales) return readsPurchases ? {} : { frId: call.owner };
  return readsPurchases ? { toId: call.owner } : refuse('You do not have the right to do this');
}

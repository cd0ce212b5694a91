/*
 * Enters the guests' orders of the demo first, then the counter's.
 */
import { DemoUsers } from '@server/demo/demo-user';
import { addCounterOrders } from './demo-counter';
import { addGuests } from './demo-guests';

export function demo(user: DemoUsers): void {
  addGuests(user);
  addCounterOrders(user);
}

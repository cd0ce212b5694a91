import { DemoUsers } from '@server/demo/demo-user';
import { demoCounter } from './demo-counter';
import { demoGuests } from './demo-guests';

export function demo(user: DemoUsers): void {
  demoGuests(user);
  demoCounter(user);
}

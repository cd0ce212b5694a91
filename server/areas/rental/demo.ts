import { DemoUsers } from '@server/demo/demo-user';
import { demoContracts } from './demo-contracts';

export function demo(user: DemoUsers): void {
  demoContracts(user);
}

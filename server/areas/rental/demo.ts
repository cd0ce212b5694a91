import { DemoUsers } from '@server/demo/demo-user';
import { demoContracts } from './demo-contracts';
import { demoSales } from './demo-sales';
import { demoService } from './demo-service';

export function demo(user: DemoUsers): void {
  demoContracts(user);
  demoService(user);
  demoSales(user);
}

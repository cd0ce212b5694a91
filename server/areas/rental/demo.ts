/*
 * Fills the rental area with one user's demo data: contracts first, then service orders, then
 * deliveries with invoices.
 */
import { DemoUsers } from '@server/demo/demo-user';
import { addContracts } from './demo-contracts';
import { deliverAndInvoice } from './demo-sales';
import { addServiceOrders } from './demo-service';

export function demo(user: DemoUsers): void {
  addContracts(user);
  addServiceOrders(user);
  deliverAndInvoice(user);
}

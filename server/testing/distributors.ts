import { MessageData } from '@app/erp/entity/message-data';
import { distributorRequests } from '@server/areas/partners/tables';
import { DemoUser } from '@server/demo/demo-user';

/** Asks to distribute for a company, and gives the form that names the request. */
export function askToDistribute(user: DemoUser, supplier: DemoUser): { messageIdList: number } {
  const message: Partial<MessageData> = { referId: supplier.owner };
  user.do('ent/sendDistributorSupplierRequest', { message });
  return { messageIdList: supplier.latest(distributorRequests).messageId };
}

/** Makes a company a distributor of another one. */
export function becomeDistributor(user: DemoUser, supplier: DemoUser): void {
  supplier.do('ent/approveDistributorSupplierRequestList', askToDistribute(user, supplier));
}

/*
 * Takes invoices through the same calls as a client, from an order to a draft and on to a
 * submitted invoice.
 */
import { Invoice, invoiceLines, invoices } from '@server/areas/invoices/tables';
import { DemoUser } from '@server/demo/demo-user';

/** Drafts an invoice for the rest of an order, and gives its first lines these quantities. */
export function draftInvoice(user: DemoUser, transId: number, quantities: number[] = []): Invoice {
  const { invId } = user.do('mny/createInvWithItmsByTrans', { inv: { transId } }) as Invoice;
  // The lines' `transId` is the id of the invoice, not that of the order passed in.
  const lines = user.store.find(invoiceLines, { transId: invId });
  quantities.forEach((qty, at) =>
    user.do('trans/updateTransItmQty', { transItm: { ...lines[at], qty } }),
  );
  // Read again, since the draft from the first call predates the new quantities.
  return user.store.get(invoices, invId)!;
}

export function submitInvoice(user: DemoUser, transId: number, quantities?: number[]): Invoice {
  // Without `quantities` the default applies, and the whole rest of the order is billed.
  const { invId } = draftInvoice(user, transId, quantities);
  user.do('mny/doneInvWithDO', { inv: { invId } });
  return user.store.get(invoices, invId)!;
}

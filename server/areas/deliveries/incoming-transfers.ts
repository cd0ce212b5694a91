import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { storeOfSender } from '@server/areas/cross-company';
import { Account } from '@server/areas/ledger/account';
import { closeIncomingTransfer } from '@server/areas/orders/incoming-transfers';
import { orders } from '@server/areas/orders/tables';
import { move } from '@server/areas/stock/move';
import { Call } from '@server/channel/call';
import { deliveredQty } from './deliveries';
import { Delivery } from './tables';

const { IL_T_STORING: type, PRODTRANSF_T_RO_TRANSFER: prodTransfType } = TypeParam;

/** Once it is decided what a company takes of a transfer, the rest goes back to the sender's stock. */
export function returnRest(call: Call, { transId }: Delivery): void {
  const { store } = call;
  const order = store.get(orders, transId)!;
  const sender = storeOfSender(call, order);
  const document = { type, prodTransfType, ref: order.custRef, day: today() };
  for (const rest of closeIncomingTransfer(store, order, deliveredQty(store, transId))) {
    if (rest.qty > 0) move(sender, document, rest, Account.RELATED_COMPANIES);
  }
}

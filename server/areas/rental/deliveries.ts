/*
 * Turns an approved contract into deliveries and serves the list and cancellation of rental
 * deliveries. The contract's products are saved as an order, the order is compared with what its
 * deliveries bring, and a new delivery is derived from it. The messages are brought up to date
 * last, since that step looks up the delivery just made.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { cancelDeliveries, cancelWaitingDeliveries } from '@server/areas/deliveries/cancellation';
import { deriveDelivery } from '@server/areas/deliveries/drafts';
import { listDeliveries } from '@server/areas/deliveries/lists';
import { orderedLines } from '@server/areas/deliveries/ordered-goods';
import { saveRentalOrder } from '@server/areas/orders/rental-orders';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { findAddress } from '@server/documents/addresses';
import { Above } from '@server/store/store';
import { updateMessages } from './delivery-messages';
import { contractContactKey } from './site-contact';
import { Contract, contractLines } from './tables';

const { PRODTRANSF_T_RENTAL_DO } = TypeParam;

export const deliveryActions: Area = requireRight([FuncParam.RENTAL_DO], {
  getRentalContractDOList: (call) => listDeliveries(call, { type: PRODTRANSF_T_RENTAL_DO }),
  cancelRentalDOList: cancelDeliveries,
});

/**
 * Submits a delivery of those of a contract's products that are on none yet. If the contract has
 * fewer of one than are waiting to be delivered, the new delivery replaces the waiting ones.
 */
export function deliverProducts(call: Call, contract: Contract): void {
  const { store } = call;
  const { rentalContractId, ref, custRef, toId } = contract;
  // Lines without a product id above 0 don't reach the order.
  const products = store.find(contractLines, { rentalContractId, prodId: new Above(0) });
  const order = saveRentalOrder(call, ref, {
    head: { custRef, toId },
    lines: products.map(({ prodId, qtyProd: qty }) => ({ prodId, qty })),
    site: findAddress(store, contractContactKey(rentalContractId)),
  });
  // One product with a negative open quantity, say -2, is enough to have the order's waiting
  // deliveries cancelled.
  const isReduced = orderedLines(call, order.prodTransId).some(({ qtyOpen }) => qtyOpen < 0);
  const replaced = isReduced ? cancelWaitingDeliveries(call, order.prodTransId) : [];
  // Empty messages are dropped, so the joined text has no blank lines. If nothing was replaced, it
  // is empty.
  const messages = replaced.map(({ rmk }) => rmk).filter(Boolean);
  deriveDelivery(call, { ...order, rmk: messages.join('\n') });
  // The replaced deliveries are passed on because the newest waiting one takes over their devices,
  // unless it has some already.
  updateMessages(call, order.prodTransId, replaced);
}

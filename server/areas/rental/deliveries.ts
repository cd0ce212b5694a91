import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { cancelDeliveries, cancelWaitingDeliveries } from '@server/areas/deliveries/cancellation';
import { assignedQty } from '@server/areas/deliveries/deliveries';
import { deriveDelivery } from '@server/areas/deliveries/drafts';
import { listDeliveries } from '@server/areas/deliveries/lists';
import { orderedLines } from '@server/areas/deliveries/ordered-goods';
import { saveRentalOrder } from '@server/areas/orders/rental-orders';
import { Order } from '@server/areas/orders/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { findAddress } from '@server/documents/addresses';
import { Above } from '@server/store/store';
import { describeDevice } from './agreement-paper';
import { shareOf } from './machines';
import { contractContactKey, deviceContactKey } from './site-contact';
import { Contract, contractLines, devices } from './tables';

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
  const products = store.find(contractLines, { rentalContractId, prodId: new Above(0) });
  const order = saveRentalOrder(call, ref, {
    head: { custRef, toId },
    lines: products.map(({ prodId, qtyProd: qty }) => ({ prodId, qty })),
    site: findAddress(store, contractContactKey(rentalContractId)),
  });
  if (orderedLines(call, order.prodTransId).some(({ qtyOpen }) => qtyOpen < 0)) {
    cancelWaitingDeliveries(call, order.prodTransId);
  }
  deriveDelivery(call, { ...order, rmk: describeMissing(call, contract, order) });
}

/** The devices that no delivery covers yet. They may go to several places. */
function describeMissing({ store }: Call, { rentalContractId }: Contract, order: Order): string {
  const assigned = assignedQty(store, order.prodTransId);
  return store
    .find(devices, { rentalContractId })
    .map((device) => {
      const covered = shareOf(store, device, ({ prodTransItmId }) => assigned(prodTransItmId));
      return { ...device, qtyProd: device.qtyProd - covered };
    })
    .filter(({ qtyProd }) => qtyProd > 0)
    .map((device) =>
      describeDevice(
        device,
        findAddress(store, deviceContactKey(device.rentalContractInstallItmId)),
      ),
    )
    .join('\n');
}

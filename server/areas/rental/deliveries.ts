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
import { coveredQty } from './machines';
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

/** The devices that no delivery covers yet, since each may go to another place. */
function describeMissing({ store }: Call, { rentalContractId }: Contract, order: Order): string {
  const assigned = assignedQty(store, order.prodTransId);
  const missing = store.find(devices, { rentalContractId }).flatMap((device) => {
    const covered = coveredQty(store, device, (line) => assigned(line.prodTransItmId));
    const qtyProd = device.qtyProd - covered;
    const site = findAddress(store, deviceContactKey(device.rentalContractInstallItmId));
    return qtyProd > 0 ? describeDevice({ ...device, qtyProd }, site) : [];
  });
  return missing.join('\n');
}

import { sumOf } from '@app/core/entity/money';
import { TypeParam } from '@app/core/entity/type-param';
import { orderLines, orders } from '@server/areas/orders/tables';
import { Below, ReadonlyStore } from '@server/store/store';
import { visitsOf } from './readings';
import { deviceLineOf } from './service-lines';
import { contracts, Device, devices } from './tables';

/** What the last visit has found of a device's machine. One that has replaced it begins without. */
export function knownMachine(store: ReadonlyStore, device: Device) {
  const { prodSerialNum = '', prodCode = '' } =
    visitsOf(store, device.rentalContractInstallItmId)
      .map(({ rentalServiceId }) => deviceLineOf(store, rentalServiceId))
      .find(({ prodId }) => prodId === device.prodId) ?? {};
  return { prodSerialNum, prodCode };
}

/** How much of a device is delivered. The machines that didn't come back are the contract's first devices. */
export function deliveredQty(store: ReadonlyStore, device: Device): number {
  const { rentalContractId, rentalContractInstallItmId: id, prodId, qtyProd } = device;
  const { ref } = store.get(contracts, rentalContractId)!;
  const order = store.first(orders, { transType: TypeParam.PRODTRANS_T_RENTAL, ref });
  const line = order && store.first(orderLines, { prodTransId: order.prodTransId, prodId });
  if (!line) return 0;
  const earlier = { rentalContractId, prodId, rentalContractInstallItmId: new Below(id) };
  const taken = sumOf(store.find(devices, earlier), (one) => one.qtyProd);
  return Math.max(0, Math.min(line.deliyQty - line.backQty - taken, qtyProd));
}

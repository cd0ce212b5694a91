/*
 * Sets up rental devices and service orders for tests. A contract and its device are written
 * straight into the store, while a service order goes through the `rental/` calls, so that the
 * server's own rules apply to each step. The steps depend on their order and on who takes them:
 * the office assigns, the engineer accepts, adds parts and submits, and the office closes.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { Order, orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { contracts, devices, ServiceOrder } from '@server/areas/rental/tables';
import { DemoUser } from '@server/demo/demo-user';
import { saveAddress } from '@server/documents/addresses';
import { dayAfter } from '@server/store/days';

/** Stores a monthly contract that has run for 100 days, with one device. Gives the device's id. */
export function installDevice({ store, owner }: DemoUser, terms?: Partial<RentalContract>): number {
  // The customer has to be among the members in the store; without it, taking the fields apart
  // throws.
  const { entId: toId, fullName: toName } = store.first(members, {
    fullName: 'Little Acorn School',
  })!;
  // 100 days contain three full months whatever the date, but not a fourth. `terms` comes last, so
  // a test can replace any of these values.
  const { rentalContractId } = store.insert(contracts, {
    owner,
    toId,
    toName,
    custRef: 'RC-TEST',
    stat: StatusParam.RENTALCONTRACT_ACTIVCE,
    billCycle: 1,
    startDate: dayAfter(today(), -100),
    endDate: dayAfter(today(), 100),
    ...terms,
  });
  const device = { rentalContractId, toId, prodName: 'Copier & Fax', prodModel: 'QX-1' };
  const id = store.insert(devices, device).rentalContractInstallItmId;
  // The address belongs to the device, so its `owner` is the device's id and not the contract's or
  // the company's.
  saveAddress(
    store,
    { type: TypeParam.TRANSFADDR_T_RENTAL_CONTRACT_INSTALL_CONTACT, owner: id },
    { contact: 'Ann Lim', tel: '6555 0101', country: 'SG', stName: 'Mill Road', levl: '07' },
  );
  return id;
}

export function draftServiceOrder(office: DemoUser, deviceId: number): ServiceOrder {
  const form = { rentalContractInstallItm: { rentalContractInstallItmId: deviceId } };
  return office.do('rental/createRentalServiceByContractInstallItm', form) as ServiceOrder;
}

/** Posts a step of a service order, such as "assigning", with some of the order's fields. */
export function postStep(
  user: DemoUser,
  step: string,
  { rentalServiceId }: ServiceOrder,
  fields: Partial<ServiceOrder> = {},
  rentalServiceDevice = {},
) {
  // The id comes first, so `fields` must not carry another `rentalServiceId`, which would replace
  // it.
  const form = { rentalService: { rentalServiceId, ...fields }, rentalServiceDevice };
  // The step becomes part of the call's name: "done" posts `rental/doneRentalServiceAllData`.
  return user.do(`rental/${step}RentalServiceAllData`, form);
}

/** Takes a service order with these parts to its close. Gives the sale that came of it, if any. */
export function closeServiceOrder(
  office: DemoUser,
  engineer: DemoUser,
  parts: [name: string, qtyProd: number, price: number][],
): Order | undefined {
  const { store } = office;
  const order = draftServiceOrder(office, installDevice(office));
  const { rentalServiceId } = order;
  // The engineer is named here, before the steps that this user takes.
  postStep(office, 'assigning', order, { engineer: engineer.user });
  postStep(engineer, 'assigned', order);
  for (const [name, qtyProd, price] of parts) {
    // Parts are given by product name, and an unknown name throws here.
    const { prodId } = store.first(prods, { name })!;
    const rentalServiceItm = { rentalServiceId, prodId, qtyProd, price };
    engineer.do('rental/createRentalServiceItmProd', { rentalServiceItm });
  }
  postStep(engineer, 'submit', order);
  postStep(office, 'done', order);
  // The sale is found by its remark, which has to match the server's wording exactly. With other
  // wording the answer is undefined, just as when no sale was made.
  return store.first(orders, { rmk: `Service Order ${order.custRef}` });
}

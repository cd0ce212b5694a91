/*
 * Creates service orders in their first state, from nothing, from an installed device or from an
 * enquiry, and cancels or deletes them in lists. The three ways build on each other: an enquiry
 * leads to an order for its device, and that to a plain draft with a device line. Dropping is a
 * change of state, allowed by a rule for each case.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isRentalDeleteable, isRentalServiceCancelable } from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { isEnquiryPending } from '@app/oas/entity/rental-service-enquiry';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { postedRow } from '@server/channel/rows';
import { saveAddress } from '@server/documents/addresses';
import { createDocument, setListedState, setListedStatus } from '@server/documents/changes';
import { now } from '@server/store/days';
import { getInstalled } from './device-lists';
import { knownMachine } from './machines';
import { addDeviceLine } from './service-lines';
import { serviceContactKey } from './site-contact';
import { devices, enquiries, ServiceLine, ServiceOrder, serviceOrders } from './tables';

const { COMMON_CREATING, COMMON_ACTIVE, COMMON_DELETE, RENTALSERVICE_CANCEL } = StatusParam;

/** Starts service orders, and drops them. */
export const serviceDraftActions: Area = requireRight([FuncParam.RENTAL_SERVICE_CREATE], {
  createRentalServiceWithoutContract: (call) =>
    createDraft(call, { type: TypeParam.RENTALSERVICE_T_WITHOUT_CONTRACT }),
  createRentalServiceByContractInstallItm: (call) => createForDevice(call, call.id(devices)),
  createRentalServiceByRentalServiceEnquiry,
  disableRentalServiceList: setListedState(
    serviceOrders,
    isRentalServiceCancelable,
    { stat: RENTALSERVICE_CANCEL },
    'Cancelled',
  ),
  deleteRentalServiceListByStat: setListedStatus(serviceOrders, COMMON_DELETE, isRentalDeleteable),
});

/**
 * The enquiry passes on its description and its date. It is marked as taken last, because the
 * reference it stores exists only once the order is made.
 */
function createRentalServiceByRentalServiceEnquiry(call: Call): ServiceOrder {
  const enquiry = postedRow(call, enquiries);
  const { enquiryId, rentalContractInstallItmId, stat, descri, crtDate } = enquiry;
  if (!isEnquiryPending(stat)) refuse('This can no longer be changed');
  const request = { enquiryId, kindDesc: descri, bookDate: crtDate };
  const order = createForDevice(call, rentalContractInstallItmId, request);
  const taken = { stat: COMMON_ACTIVE, rentalServiceCustRef: order.custRef };
  call.store.update(enquiries, enquiryId, taken);
  return order;
}

/** The order gets copies of the contract's customer, the device and its site contact. */
function createForDevice(call: Call, deviceId: number, fields?: Partial<ServiceOrder>) {
  // The device's own place comes from the contract as well, so both are fetched together.
  const { store } = call;
  const { device, contract } = getInstalled(store, deviceId);
  const { toId, toName } = contract.head;
  const { prodId, prodName, prodRef, prodBrand, prodModel } = device;
  const order = createDraft(
    call,
    { ...fields, rentalContractInstallItmId: deviceId, toId, toName },
    { prodId, prodName, prodRef, prodBrand, prodModel, ...knownMachine(store, device) },
  );
  // Needs the number of the new order for its key. sellParts reads the address under the same key
  // when it sells the parts.
  saveAddress(store, serviceContactKey(order.rentalServiceId), contract.siteOf(device));
  return order;
}

/**
 * The fixed fields come after the given ones and win, so a caller can't start an order in another
 * state or for another owner.
 */
function createDraft(call: Call, fields: Partial<ServiceOrder>, device?: Partial<ServiceLine>) {
  const order = createDocument(call, serviceOrders, {
    ...fields,
    frId: call.owner,
    operator: call.user,
    stat: COMMON_CREATING,
    serviceDate: today(),
    orderDate: now(),
  });
  // Made even without a device. The line then holds just the order's number.
  addDeviceLine(call.store, { ...device, rentalServiceId: order.rentalServiceId });
  return order;
}

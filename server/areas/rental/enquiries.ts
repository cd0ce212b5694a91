/*
 * Keeps customers' enquiries about installed devices and ties each to the service order that
 * answers it. An enquiry starts as `COMMON_CREATE` with data copied from the device's contract and
 * site. From then on its status moves in two ways: by hand through the list actions, each with its
 * own rule for which statuses allow it, or through `updateEnquiry`, which follows the order. The
 * two stay apart because an order's change reaches the enquiry only if it still has the status and
 * order reference that the order left there.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isRentalDeleteable } from '@app/core/entity/status-rules';
import {
  isEnquiryCloseable,
  isEnquiryPending,
  isEnquiryVoid,
} from '@app/oas/entity/rental-service-enquiry';
import { Area, requireRight } from '@server/channel/action';
import { findPage, listCriteria, one, setStatus } from '@server/channel/standard-actions';
import { nameOfUser } from '@server/channel/users';
import { nextNumber } from '@server/documents/numbers';
import { nonEmpty } from '@server/documents/wording';
import { now } from '@server/store/days';
import { Store } from '@server/store/store';
import { getInstalled } from './device-lists';
import { placeOf } from './site-contact';
import { enquiries, ServiceOrder } from './tables';

const { COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_FINISH, COMMON_DELETE } = StatusParam;
const { RENTALSERVICE_CANCEL, RENTALSERVICE_DONE } = StatusParam;

export const enquiryActions: Area = requireRight([FuncParam.RENTAL_SERVICE_ENQUIRY], {
  getRentalServiceEnquiryByAttr: one(enquiries),
  getRentalServiceEnquiryList: (call) => ({ RentalServiceEnquiry: findPage(call, enquiries) }),
  getRentalServiceEnquiryListCount: (call) =>
    call.store.count(enquiries, listCriteria(call, enquiries), call.page(enquiries)),
  cancelRentalServiceEnquiryList: setStatus(enquiries, COMMON_UNACTIVE, isEnquiryPending),
  reopenRentalServiceEnquiryList: setStatus(enquiries, COMMON_CREATE, isEnquiryVoid),
  closeRentalServiceEnquiryList: setStatus(enquiries, COMMON_FINISH, isEnquiryCloseable),
  deleteRentalServiceEnquiryListByStat: setStatus(enquiries, COMMON_DELETE, isRentalDeleteable),
});

/** Stores what a customer asks for about an installed device. No screen does this. */
export function receiveEnquiry(store: Store, deviceId: number, descri: string, crtDate = now()) {
  // Refuses a device that isn't in a listed contract, so an enquiry can't be made for one that
  // still waits for its first approval.
  const { device, contract } = getInstalled(store, deviceId);
  const site = contract.siteOf(device);
  return store.insert(enquiries, {
    owner: contract.head.owner,
    rentalContractInstallItmId: deviceId,
    ref: nextNumber(store, 'EQ-'),
    stat: COMMON_CREATE,
    toId: contract.head.toId,
    toName: contract.head.toName,
    title: nonEmpty(device.prodName, device.prodModel).join(' '),
    descri,
    rentalContractCustRef: contract.head.custRef,
    contact: site?.contact,
    text1: site?.tel || site?.mobile,
    text8: placeOf(site),
    crtDate,
  });
}

/**
 * Brings the enquiry behind an order up to date: in process while the order runs, done with it,
 * and pending again if the order is dropped. One that was closed by hand stays as it is.
 */
export function updateEnquiry(store: Store, order: ServiceOrder, before?: ServiceOrder): void {
  const { enquiryId, stat, custRef, engineer } = order;
  // An order that was made without an enquiry has nothing to follow.
  if (!enquiryId) return;
  const isDropped = stat === RENTALSERVICE_CANCEL || stat === COMMON_DELETE;
  // Dropping the order also clears its reference, so later changes of that order no longer match
  // the enquiry and another order can take it.
  const changes = isDropped
    ? { stat: COMMON_CREATE, rentalServiceCustRef: '', engineerName: '' }
    : {
        stat: stat === RENTALSERVICE_DONE ? COMMON_FINISH : COMMON_ACTIVE,
        engineerName: nameOfUser(store, engineer),
      };
  // The search uses the status that the order's former state gave the enquiry. If an order goes
  // from assigned to done, the enquiry must be `COMMON_ACTIVE` and becomes `COMMON_FINISH`; if a
  // done order is reopened, it must be `COMMON_FINISH` and becomes `COMMON_ACTIVE` again. An
  // enquiry closed by hand while the order runs is `COMMON_FINISH` where `COMMON_ACTIVE` is
  // sought, so nothing is updated.
  const wasDone = before?.stat === RENTALSERVICE_DONE;
  const followed = { stat: wasDone ? COMMON_FINISH : COMMON_ACTIVE, rentalServiceCustRef: custRef };
  store.update(enquiries, { ...followed, enquiryId }, changes);
}

/*
 * Reads and changes the lines of a service order: its device line and its part lines, which share
 * one table and are told apart by their type. The read actions run the order through readDocument.
 * Creating, updating and deleting a part go through editParts, which makes the change inside the
 * edit of the order and may set the order's status back. The device line has its own way in:
 * savePostedDevice, which is given the order as it was before the save.
 */
import { cents, sumOf } from '@app/core/entity/money';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isWithoutContract, SERVICE_WRITERS } from '@app/oas/entity/rental-service';
import { DEVICE_FIELDS, METERS } from '@app/oas/entity/rental-service-itm';
import { prodName } from '@app/pms/entity/prod-name';
import { homeCurr } from '@server/areas/company/profile';
import { prods } from '@server/areas/products/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { listedIds } from '@server/channel/rows';
import { readDocument } from '@server/documents/access';
import { editDocument } from '@server/documents/changes';
import { ReadonlyStore, Store } from '@server/store/store';
import { ServiceLine, serviceLines, ServiceOrder, serviceOrders } from './tables';

const { RENTALSERVICE_ASSIGNED, RENTALSERVICE_SUBMITTED } = StatusParam;

const DEVICE = { type: TypeParam.RENTALSERVICEITM_T_DEVICE };
/**
 * The create action inserts a part without a type, so it is found again only because a new row
 * gets type 0.
 */
const PART = { type: 0 };

export const serviceLineActions: Area = {
  ...signedIn({
    // Only the part tells which order it belongs to, so it is looked up first, and readDocument
    // runs on that order before the part is given out.
    getRentalServiceItmByAttr: (call) => {
      const part = getPart(call.store, call.id(serviceLines));
      readDocument(call, serviceOrders, part.rentalServiceId);
      return part;
    },
    // The order's id comes after the posted criteria, so it replaces any order they name.
    getRentalServiceItmList: (call) => ({
      RentalServiceItm: call.store.find(serviceLines, {
        ...call.criteria(serviceLines),
        rentalServiceId: readableOrder(call),
      }),
    }),
    getRentalServiceItmListForProdServ: (call) => ({
      RentalServiceItm: partsOf(call.store, readableOrder(call)),
    }),
  }),
  ...requireRight(SERVICE_WRITERS, {
    createRentalServiceItmProd,
    updateRentalServiceItmProd,
    deleteRentalServiceItmList,
  }),
};

export function deviceLineOf(store: ReadonlyStore, rentalServiceId: number): ServiceLine {
  // Callers rely on the device line being there: savePostedDevice and the printed paper use its
  // fields without a check.
  return store.first(serviceLines, { rentalServiceId, ...DEVICE })!;
}

/** The parts and consumables of an order. Their prices include tax. */
export function partsOf(store: ReadonlyStore, rentalServiceId: number): ServiceLine[] {
  return store.find(serviceLines, { rentalServiceId, ...PART });
}

export function partsTotal(store: ReadonlyStore, rentalServiceId: number): number {
  // Adding amounts that are rounded already can still leave a binary remainder, as 0.1 + 0.2 gives
  // 0.30000000000000004, so the sum is rounded once more.
  return cents(sumOf(partsOf(store, rentalServiceId), ({ mny }) => mny));
}

/** A device whose meters are all left empty has not been read. */
export function hasReading(device: ServiceLine): boolean {
  // A meter of 0 counts as empty, so a device with nothing but zeros is an unread one.
  return METERS.some(({ field }) => device[field]);
}

export function addDeviceLine(store: Store, line: Partial<ServiceLine>): void {
  // The type comes last, so a type within the given line can't turn the device into a part.
  store.insert(serviceLines, { ...line, ...DEVICE });
}

/** Saves the device and its meters. What is known of an installed device can't be typed over. */
export function savePostedDevice(call: Call, order: ServiceOrder): void {
  // Read before the update, because the check at the end compares the meters with what they were.
  const line = deviceLineOf(call.store, order.rentalServiceId);
  const posted = call.record(serviceLines, 'rentalServiceDevice');
  // On an order with a contract, a stored product name stays whatever is posted, while an empty
  // serial number takes a posted S1. The meters are added below without this filter, since each
  // visit changes them.
  const open = DEVICE_FIELDS.filter(({ field }) => isWithoutContract(order) || !line[field]);
  const changes = [...open, ...METERS].map(({ field }) => [field, posted[field]]);
  call.store.update(serviceLines, line.rentalServiceItmId, Object.fromEntries(changes));

  // Only the engineer takes a submitted reading back.
  const isErased = hasReading(line) && !hasReading(deviceLineOf(call.store, order.rentalServiceId));
  // With 1000 stored, somebody else may post 1100, as a reading remains, but not 0. The status is
  // the one before the save, so closing a submitted order is checked too.
  if (isErased && order.stat === RENTALSERVICE_SUBMITTED && order.engineer !== call.user) {
    refuse('The engineer has submitted a reading. Please open the service order again');
  }
}

function readableOrder(call: Call): number {
  return readDocument(call, serviceOrders, call.number('rentalServiceItm.rentalServiceId')).id;
}

function getPart(store: Store, rentalServiceItmId: number): ServiceLine {
  // Asking for the type as well makes the id of a device line not found, so the part actions can't
  // change or delete the device.
  return store.first(serviceLines, { rentalServiceItmId, ...PART }) ?? notFound(serviceLines);
}

function createRentalServiceItmProd(call: Call): string {
  const id = call.number('rentalServiceItm.rentalServiceId');
  editParts(call, id, () =>
    call.store.insert(serviceLines, { ...postedPart(call), rentalServiceId: id }),
  );
  return 'Save successfully';
}

function updateRentalServiceItmProd(call: Call): string {
  const part = getPart(call.store, call.id(serviceLines));
  // The order is taken from the stored part and postedPart gives no order id, so an update can't
  // move a part to another order.
  editParts(call, part.rentalServiceId, () =>
    call.store.update(serviceLines, part.rentalServiceItmId, postedPart(call, part)),
  );
  return 'Save successfully';
}

function deleteRentalServiceItmList(call: Call): string {
  // The order is looked up for each line, so every deletion goes through the edit of its own
  // order.
  for (const id of listedIds(call, serviceLines)) {
    const { rentalServiceId } = getPart(call.store, id);
    editParts(call, rentalServiceId, () => call.store.delete(serviceLines, id));
  }
  return 'Deleted';
}

/**
 * The close of an order bills its parts. So when somebody who can't close it changes them, the engineer
 * has to submit it again.
 */
function editParts(call: Call, rentalServiceId: number, edit: () => unknown): void {
  editDocument(call, serviceOrders, rentalServiceId, ({ stat }) => {
    edit();
    // The edit has run by now, so one that is refused never reaches the status change. In any
    // status but submitted, the order keeps its status.
    if (stat !== RENTALSERVICE_SUBMITTED || hasRight(call, FuncParam.RENTAL_SERVICE_DONE)) return;
    call.store.update(serviceOrders, rentalServiceId, { stat: RENTALSERVICE_ASSIGNED });
  });
}

/** A line may keep a product that has been disabled since, but can't get one. */
function postedPart(call: Call, stored?: ServiceLine): Partial<ServiceLine> {
  // Fields that were not posted keep their stored values. For a new part there are none, and the
  // defaults below step in.
  const posted = { ...stored, ...call.record(serviceLines) };
  const { prodId = 0, prodBrand, prodModel, qtyProd = 0, price = 0, rmk } = posted;
  // Without a stored part even a missing product, 0, differs from undefined, so a new part is held
  // to the active status.
  const stat = prodId === stored?.prodId ? undefined : StatusParam.COMMON_ACTIVE;
  const prod = call.store.first(prods, { prodId, stat }) ?? refuse('Please select a product');
  if (!qtyProd) refuse('Please enter the quantity');
  // The amount is worked out here and a posted one is ignored: 3 at 33.335 make 100.005, stored as
  // 100.01. Name and reference come from the product, brand and model from the form.
  return {
    prodId,
    prodName: prodName(prod),
    prodRef: prod.ref,
    prodBrand,
    prodModel,
    qtyProd,
    price,
    mny: cents(price * qtyProd),
    curr: homeCurr(call.store),
    rmk,
  };
}

/*
 * Moves a service order from draft through assignment, the engineer's answer and submission to its
 * close. Saving, assigning, submitting and closing share savePosted: it lets the step judge the
 * stored order, then stores the order, its device, memo and contact within one edit. The
 * engineer's answer changes only the status and stores nothing of the form. Closing sells the
 * parts after the save has gone through.
 */
import { oneOf } from '@app/core/entity/code';
import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { isRentalServiceEditable } from '@app/core/entity/status-rules';
import { latestToday } from '@app/core/entity/today';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { isWithoutContract, SERVICE_WRITERS } from '@app/oas/entity/rental-service';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { hasRight, rightHolders } from '@server/channel/rights';
import { findPage, listCriteria } from '@server/channel/standard-actions';
import { getDocument } from '@server/documents/access';
import { editDocument, setDocumentState } from '@server/documents/changes';
import { savePostedMemo } from '@server/documents/memo';
import { customerFields } from './customer';
import { isReported, readingDate } from './readings';
import { sellParts } from './sales';
import { savePostedDevice } from './service-lines';
import { savePostedContact, serviceContactKey } from './site-contact';
import { requireEngineer, requireOwnOrder } from './engineers';
import { ServiceOrder, serviceOrders } from './tables';

/**
 * RENTALSERVICE_ASSIGNED is called ACCEPTED here, because an order reaches it only when the
 * engineer says yes. Until then it is ASSIGNING.
 */
const { RENTALSERVICE_ASSIGNING: ASSIGNING, RENTALSERVICE_ASSIGNED: ACCEPTED } = Stat;
const { RENTALSERVICE_REJECTED: REJECTED, RENTALSERVICE_SUBMITTED: SUBMITTED } = Stat;

/**
 * A rejected order is not among these, so whoever may create orders can change its engineer in the
 * form again.
 */
const isWithEngineer = oneOf(ASSIGNING, ACCEPTED, SUBMITTED);

/** Reads service orders, and takes them from their assignment to their close. */
export const serviceOrderActions: Area = {
  ...requireRight([Func.RENTAL_SERVICE, ...SERVICE_WRITERS], {
    getRentalServiceByAttr,
    // The list gives the stored service date, while opening a single order replaces it with
    // readingDate.
    getRentalServiceList: (call) => ({ RentalService: findPage(call, serviceOrders) }),
  }),
  ...requireRight(SERVICE_WRITERS, { gotoEditRentalService, saveRentalServiceAllData }),
  ...requireRight([Func.RENTAL_SERVICE_CREATE], { assigningRentalServiceAllData }),
  ...requireRight([Func.RENTAL_SERVICE_ENGINEER], {
    assignedRentalServiceAllData: answerAssignment(ACCEPTED, 'Assigned'),
    rejectRentalServiceAllData: answerAssignment(REJECTED, 'Rejected'),
    submitRentalServiceAllData,
  }),
  ...requireRight([Func.RENTAL_SERVICE_DONE], { doneRentalServiceAllData }),
};

/** Until the visit is reported, its form has no date, and so offers that of the day. */
function getRentalServiceByAttr(call: Call): ServiceOrder {
  const criteria = listCriteria(call, serviceOrders);
  const order = call.store.first(serviceOrders, criteria) ?? notFound(serviceOrders);
  // The date is replaced in the answer only, and the stored order keeps its own.
  return { ...order, serviceDate: readingDate(call.store, order) };
}

function gotoEditRentalService(call: Call): string {
  const { record } = getDocument(call.store, serviceOrders, call.number('rentalServiceId'));
  requireOwnOrder(call, record);
  return isRentalServiceEditable(record.stat) ? '' : refuse('This can no longer be changed');
}

function saveRentalServiceAllData(call: Call): string {
  // The first save turns a draft into a created order. Any other status is kept, so the office can
  // correct a submitted order without sending it back.
  savePosted(call, ({ stat }) => ({
    stat: stat === Stat.COMMON_CREATING ? Stat.RENTALSERVICE_CREATE : stat,
  }));
  return 'Save successfully';
}

/** Until it is submitted, an order can be handed to another engineer. */
function assigningRentalServiceAllData(call: Call): string {
  savePosted(call, ({ stat }) => {
    if (stat === SUBMITTED) refuse('A submitted service order can not be assigned');
    const engineer = call.number('rentalService.engineer');
    const chosen = { userId: engineer, stat: Stat.COMMON_ACTIVE };
    // The list is narrowed to the chosen user, so it is empty when nobody was chosen, or when the
    // user is inactive or lacks the engineer's right.
    if (!rightHolders(call, Func.RENTAL_SERVICE_ENGINEER, chosen).length) {
      refuse('Please select an engineer');
    }
    // The status goes back to ASSIGNING even if the former engineer had accepted, so the new one
    // has to answer first. Returning the engineer is also what lets savePosted accept the change.
    return { stat: ASSIGNING, engineer, assigner: call.user };
  });
  return 'Assigned';
}

function answerAssignment(stat: number, message: string): Action {
  return (call) => {
    const order = postedOrder(call);
    // The stored engineer is asked for, so posting one's own id as engineer doesn't help. This
    // comes before the status, so that others learn first that the order isn't theirs.
    requireEngineer(call, order);
    if (order.stat !== ASSIGNING) refuse('This has been decided already');
    setDocumentState(call, serviceOrders, order.rentalServiceId, { stat });
    return message;
  };
}

/** The engineer may submit it again, to correct it. */
function submitRentalServiceAllData(call: Call): string {
  savePosted(call, (order) => {
    if (!oneOf(ACCEPTED, SUBMITTED)(order.stat)) {
      refuse('The service order has to be assigned and accepted first');
    }
    requireEngineer(call, order);
    // When a later change of parts sets the status back, editParts writes only the status, so
    // visited stays 1.
    return { stat: SUBMITTED, visited: 1 };
  });
  return 'Submitted';
}

function doneRentalServiceAllData(call: Call): string {
  const closed = savePosted(call, ({ stat }) =>
    stat === SUBMITTED
      ? { stat: Stat.RENTALSERVICE_DONE }
      : refuse('The engineer has to submit the service order first'),
  );
  // The sale needs the order as it stands after the save, and must not happen when the save is
  // refused.
  sellParts(call, closed);
  return 'Update successfully';
}

/**
 * Stores all that the form of an order holds, and gives the order as it then stands. `step` refuses
 * the stored order, or answers what the step changes in it.
 */
function savePosted(
  call: Call,
  step: (stored: ServiceOrder) => Partial<ServiceOrder>,
): ServiceOrder {
  const { store } = call;
  const { rentalServiceId: id } = postedOrder(call);
  editDocument(call, serviceOrders, id, (stored) => {
    // The step comes before the first write, so its refusal leaves the order, device, memo and
    // contact as they were.
    const changes = step(stored);
    const order = { ...stored, ...call.record(serviceOrders), ...postedCustomer(call, stored) };
    if (!order.serviceDate) refuse('Please select the date');
    // The step's changes are included, so an order being submitted right now is already held to
    // this. A planned visit may lie ahead, and the latest today itself is allowed.
    if (isReported({ ...order, ...changes }) && order.serviceDate > latestToday()) {
      refuse('The reading date can not be in the future');
    }
    const isFixed = isWithEngineer(stored.stat) || !hasRight(call, Func.RENTAL_SERVICE_CREATE);
    // With engineer 4 stored, assigning 7 passes because the step returns 7 too, while a plain
    // save that posts 7 is refused.
    if (isFixed && order.engineer !== (changes.engineer ?? stored.engineer)) {
      refuse('The engineer can only be changed by "Assign"');
    }
    // What the step returns comes last. Each step returns a status, so a posted one never counts.
    store.update(serviceOrders, id, { ...order, ...changes, operator: call.user });
    // Gets the order from before the step, since the check on erased readings needs the status it
    // had then.
    savePostedDevice(call, stored);
    savePostedMemo(call, { type: Type.RMK_T_RENTAL_SERVICE, owner: id }, 'serviceRmk');
    savePostedContact(call, serviceContactKey(id));
  });
  return store.get(serviceOrders, id)!;
}

/** The office may cancel an order while its engineer has it open. */
function postedOrder(call: Call): ServiceOrder {
  // Looked up before any step runs, so an engineer who submits a cancelled order is told of the
  // cancelling and not that it has to be accepted first.
  const { record } = getDocument(call.store, serviceOrders, call.id(serviceOrders));
  const isCancelled = record.stat === Stat.RENTALSERVICE_CANCEL;
  return isCancelled ? refuse('This service order was cancelled') : record;
}

/** An order for an installed device keeps the customer of its contract. */
function postedCustomer(call: Call, order: ServiceOrder): Partial<ServiceOrder> {
  const toId = call.number('rentalService.toId') || order.toId;
  // An unchanged customer is not looked up again, so its stored fields stay. With no customer
  // posted or stored, toId is 0 and customerFields has to deal with it.
  if (!isWithoutContract(order) || (toId && toId === order.toId)) return {};
  return customerFields(call.store, toId);
}

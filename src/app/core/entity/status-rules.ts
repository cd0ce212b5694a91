import { oneOf } from './code';
import { StatusParam as Stat } from './status-param';
import { TypeParam as Type } from './type-param';

/*
 * What may be done with a record in its present state. The screens offer an action by these rules,
 * and the server accepts it by the same.
 */

interface WithStatus {
  stat?: number;
}

interface WithApproval extends WithStatus {
  /** 0 until an approval begins; it stays 0 in a company without approvals. */
  statAudit?: number;
}

interface Delivery extends WithApproval {
  type?: number;
  /** Where its goods are picked, if any are. */
  frWarehouseId?: number;
}

interface StaffRequest extends WithStatus {
  /** The payroll that has used the approved record, if any. */
  usedBy?: number;
}

interface Order extends WithApproval {
  statMny?: number;
  transType?: number;
  /** The amount invoiced so far. */
  mnyInv?: number;
}

/** Makes a function that tests whether a record has one of these statuses. */
function inState(...codes: number[]) {
  const test = oneOf(...codes);
  return (record: WithStatus) => test(record.stat);
}

const isApproved = oneOf(Stat.COMMON_ACTIVE);

/** Like `inState`, but false once the record has been approved. */
function inStateUnapproved(...codes: number[]) {
  const test = inState(...codes);
  return (record: WithApproval) => test(record) && !isApproved(record.statAudit);
}

// Setup and master records. An active one is disabled before it can be deleted.

export const isEnable = oneOf(Stat.COMMON_CREATE, Stat.COMMON_UNACTIVE);
export const isDisable = oneOf(Stat.COMMON_CREATE, Stat.COMMON_ACTIVE);
export const isDeleteable = oneOf(Stat.COMMON_CREATING, Stat.COMMON_CREATE, Stat.COMMON_UNACTIVE);
export const isPendding = oneOf(Stat.COMMON_CREATE);

// Approval

const undecided = [0, Stat.COMMON_CREATE, Stat.COMMON_SELECTION];

export const isAuditable = oneOf(...undecided);
export const isPendingOrRejected = oneOf(
  Stat.COMMON_CREATE,
  Stat.COMMON_SELECTION,
  Stat.COMMON_UNACTIVE,
);

// Leave requests, claims, payrolls, funds, bank transfers and journals can be changed until they
// are approved, and again after a rejection.
const changeable = [0, Stat.COMMON_CREATING, Stat.COMMON_CREATE, Stat.COMMON_UNACTIVE];

export const isEditable = oneOf(...changeable);
export const isLeaveDeleteable = inState(...changeable);
export const isClaimDeleteable = inState(...changeable);
export const isPayrollDeleteable = inState(...changeable);
export const isFundDeleteable = inState(...changeable);

/**
 * An approved leave request, claim or attendance that whoever may approve it can delete, so that it
 * is entered anew.
 */
export function isRevocable({ stat, usedBy }: StaffRequest): boolean {
  return isApproved(stat) && !usedBy;
}

// Rejecting an approved journal takes it off the books again.
export const isAuditEditable = oneOf(...changeable);
export const isAuditDeleteable = oneOf(...changeable);
export const isAuditApproveable = oneOf(...undecided, Stat.COMMON_UNACTIVE);
export const isAuditRejectable = oneOf(...undecided, Stat.COMMON_ACTIVE);

// Attendances, schedules and project jobs

export const isAttendanceEditable = oneOf(Stat.ATTENDANCE_PANDING, Stat.ATTENDANCE_REJECTED);
export const isAttendanceAuditable = oneOf(Stat.ATTENDANCE_PANDING);

/** Its staff member can delete even an approved one: it gives nothing back, as leave would. */
export function isAttendanceDeleteable(attendance: StaffRequest): boolean {
  return isAttendanceEditable(attendance.stat) || isRevocable(attendance);
}

export const isScheduleEditable = inState(Stat.SCHEDULE_PANDING, Stat.SCHEDULE_REJECTED);
export const isScheduleEnable = inState(Stat.SCHEDULE_PANDING, Stat.SCHEDULE_REJECTED);
export const isScheduleDisable = inState(Stat.SCHEDULE_PANDING, Stat.SCHEDULE_APPROVED);
export const isScheduleDeleteable = inState(Stat.SCHEDULE_PANDING, Stat.SCHEDULE_REJECTED);

export const isPrjJobDeleteable = inState(Stat.COMMON_CREATE, Stat.COMMON_UNACTIVE);

// Assets. Only a scrapped one can be restored, so `isEnable`, which accepts a new one too, doesn't
// fit.

export const isAssetEditable = oneOf(Stat.COMMON_CREATING, Stat.COMMON_CREATE, Stat.COMMON_ACTIVE);
export const isAssetScrapped = oneOf(Stat.COMMON_UNACTIVE);

// Serial numbers, while they are with the company

export const isProdSerialNumLogEditable = oneOf(
  Stat.COMMON_CREATE,
  Stat.COMMON_ACTIVE,
  Stat.COMMON_UNACTIVE,
);
export const isProdSerialNumLogDeleteable = isProdSerialNumLogEditable;
export const isProdSerialNumLogTransferOutable = oneOf(Stat.COMMON_ACTIVE);

// Orders

const isDraft = inState(Stat.TRANS_PO);
const isSubmitted = inState(Stat.TRANS_CONFRIM, Stat.TRANS_WATTING_PAYMENT, Stat.TRANS_WAITING_DLV);
// On these, `TRANS_WAITING_DLV` means "Processed", or that the other company's goods have moved.
const isUnderWay = oneOf(
  Type.PRODTRANS_T_BUILD,
  Type.PRODTRANS_T_DECOMPOSE,
  Type.PRODTRANS_T_P_REL,
);
const hasPayment = oneOf(Stat.MNY_SELECTION, Stat.MNY_ACTIVE, Stat.MNY_RETURN, Stat.MNY_FINISH);

/** Submitted, and no goods have moved. */
function isWaiting(order: Order): boolean {
  return (
    isSubmitted(order) && !(order.stat === Stat.TRANS_WAITING_DLV && isUnderWay(order.transType))
  );
}

/** Submitted, without a delivery, an invoice or a payment. */
function isUntouched(order: Order): boolean {
  return isWaiting(order) && !hasPayment(order.statMny) && (order.mnyInv ?? 0) <= 0;
}

/** A transfer is finished while its goods are on their way, and can be taken back for so long. */
export function isProdTransCancelable(order: Order): boolean {
  const isTransfer = order.transType === Type.PRODTRANS_T_TRANSFER;
  return isUntouched(order) || (isTransfer && order.stat === Stat.TRANS_FINISH);
}

export function isProdTransEditable(order: Order): boolean {
  return isDraft(order) || (isUntouched(order) && !isApproved(order.statAudit));
}

/** A counter order is being placed, is held, or waits for its payment. */
export const OPEN_AT_COUNTER = [Stat.TRANS_PO, Stat.TRANS_KEEP, Stat.TRANS_CONFRIM];
const isUnpaid = inState(...OPEN_AT_COUNTER);

export function isOpenCounterOrder(order: Order): boolean {
  return order.transType === Type.PRODTRANS_T_S_POS && isUnpaid(order);
}

export const isProdTransDeleteable = inState(Stat.TRANS_PO, Stat.TRANS_CANCEL);

export function isProdTransPrcoessable(order: Order): boolean {
  return isWaiting(order) && !isPendingOrRejected(order.statAudit);
}

export const isProdTransTransferable = isProdTransPrcoessable;

export const isBookingProdTransConfirmable = inState(Stat.TRANS_KEEP, Stat.TRANS_BOOKING);
export const isBookingProdTransCancelable = inState(
  Stat.TRANS_KEEP,
  Stat.TRANS_BOOKING,
  Stat.TRANS_CONFRIM,
);
export const isBookingProdTransDeleteable = inState(Stat.TRANS_PO, Stat.TRANS_CANCEL);
export const isBookingProdTransTransferable = inState(Stat.TRANS_CONFRIM);

/** The kitchen starts once the order is paid. */
export function isTakeawayProdTransCookable(order: Order): boolean {
  return order.stat === Stat.TRANS_WAITING_DLV && order.statMny === Stat.MNY_FINISH;
}

export const isTakeawayProdTransDeliveriable = inState(Stat.TRANS_PREPARE_DLV);

// Delivery orders and goods receipts

const isProdTransfUnpicked = inState(Stat.PRODTRANSF_CREATE, Stat.PRODTRANSF_CONFIRM);

const isMadeByServer = oneOf(Type.PRODTRANSF_T_RENTAL_DO, Type.PRODTRANSF_T_RO_TRANSFER);

/** An approved one is cancelled and made anew, except those that no screen makes. */
export function isProdTransfEditable(delivery: Delivery): boolean {
  const isReplaceable = !isMadeByServer(delivery.type);
  return isProdTransfUnpicked(delivery) && !(isReplaceable && isApproved(delivery.statAudit));
}

/** A picked one is freed by cancelling its pick order. Without stocked goods it never had any. */
export function isProdTransfCancelable({ stat, frWarehouseId }: Delivery): boolean {
  return stat === Stat.PRODTRANSF_CONFIRM || (stat === Stat.PRODTRANSF_PICKED && !frWarehouseId);
}

export const isProdTransfDeleteable = inState(Stat.PRODTRANSF_CREATE, Stat.PRODTRANSF_CANCEL);

export const isPickTransCancelable = inState(
  Stat.PICKTRANS_CREATE,
  Stat.PICKTRANS_CONFRIM,
  Stat.PICKTRANS_PICKING,
  Stat.PICKTRANS_PICKED,
);
export const isPickTransDeleteable = inState(Stat.PICKTRANS_CANCEL);

// Invoices. They can't be cancelled, so even an approved one can be deleted while it is unpaid. One
// with a payment under way can't be paid again.

export const isInvEditable = inStateUnapproved(Stat.COMMON_CREATING, Stat.COMMON_CREATE);
export const isInvDeleteable = inState(
  Stat.COMMON_CREATING,
  Stat.COMMON_CREATE,
  Stat.COMMON_UNACTIVE,
);
export const isInvPayable = inState(Stat.COMMON_CREATE, Stat.COMMON_ACTIVE);

// Payments, receipts, other income and expense. One that is done is corrected by cancelling it,
// which gives its invoices their balance back.

const isMoneyDraft = inState(Stat.COMMON_CREATING);
const isMoneyUndone = inStateUnapproved(Stat.MNY_CREATE);
const isOtherMoney = oneOf(Type.MNYTRANS_TT_OTHER_EXPENSE, Type.MNYTRANS_TT_OTHER_INCOME);

/** An "other" expense or income can also be changed until it is approved, and after a rejection. */
export function isMnyTransEditable(record: WithApproval & { transType?: number }): boolean {
  return isMoneyDraft(record) || (isOtherMoney(record.transType) && isMoneyUndone(record));
}

export const isMnyTransCancelable = inState(
  Stat.MNY_CREATE,
  Stat.MNY_SELECTION,
  Stat.MNY_ACTIVE,
  Stat.MNY_WATTING_PAYMENT,
  Stat.MNY_FINISH,
);
export const isMnyTransDeleteable = inState(Stat.COMMON_CREATING, Stat.MNY_CANCEL);
export const isTopUpMnyTransDeleteable = inState(Stat.COMMON_CREATING, Stat.MNY_CANCEL);

// Rental quotations, contracts, service orders and enquiries. A confirmed quotation or contract is
// opened again to be changed; a service order is written up by the engineer who has accepted it.

export const isRentalEditable = oneOf(
  Stat.COMMON_CREATING,
  Stat.RENTALSERVICE_CREATE,
  Stat.RENTALSERVICE_ASSIGNING,
  Stat.RENTALSERVICE_ASSIGNED,
  Stat.RENTALSERVICE_REJECTED,
);
export const isRentalServiceEditable = oneOf(
  Stat.COMMON_CREATING,
  Stat.RENTALSERVICE_CREATE,
  Stat.RENTALSERVICE_ASSIGNING,
  Stat.RENTALSERVICE_ASSIGNED,
  Stat.RENTALSERVICE_REJECTED,
  Stat.RENTALSERVICE_SUBMITTED,
);
/** An order that no engineer has had is deleted instead, and one whose visit is reported is closed. */
export const isRentalServiceCancelable = inState(
  Stat.RENTALSERVICE_ASSIGNING,
  Stat.RENTALSERVICE_ASSIGNED,
  Stat.RENTALSERVICE_REJECTED,
);
export const isRentalServiceEnquiryEditable = oneOf(Stat.COMMON_CREATE);
export const isRentalDeleteable = oneOf(
  Stat.COMMON_CREATING,
  Stat.COMMON_CREATE,
  Stat.COMMON_UNACTIVE,
);

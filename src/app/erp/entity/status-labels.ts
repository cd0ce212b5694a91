/*
 * Turns the numeric status of a record into the words and colour group of its badge. A kind picks
 * one table in `labels`, the code picks a text in that table, and the text alone picks the tone in
 * `tones`. For documents known by their activity type, `documentKinds` first gives the kind for
 * the first or second status, and the caller passes that kind on to `statusLabel`. The tables are
 * constant and hold no state, so the lookups can run in any order. A new text needs a tone before
 * a table can use it.
 */
import { byCode, Code } from '@app/core/entity/code';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { MessageText as Text } from './message-text';

/** The colour group of a status badge. A label has the same tone in every kind of record. */
const tones = {
  [Text.l_draft]: 'draft',
  [Text.l_pre_order]: 'draft',
  [Text.l_quotation]: 'draft',
  [Text.l_paid_leave]: 'draft',
  [Text.l_not_paid_leave]: 'draft',
  [Text.l_half_paid_leave]: 'draft',

  [Text.l_pending]: 'waiting',
  [Text.l_pending_payment]: 'waiting',
  [Text.l_pending_receiving]: 'waiting',
  [Text.l_pending_dly]: 'waiting',
  [Text.l_pending_paid]: 'waiting',
  [Text.l_pending_received]: 'waiting',
  [Text.l_waiting]: 'waiting',
  [Text.l_waiting_dly]: 'waiting',
  [Text.l_not_paid]: 'waiting',
  [Text.l_open_status]: 'waiting',
  [Text.l_assigning]: 'waiting',
  [Text.l_created]: 'waiting',
  [Text.l_saved]: 'waiting',

  [Text.l_pending_audit]: 'active',
  [Text.l_verified]: 'active',
  [Text.l_confirm]: 'active',
  [Text.l_confirmed]: 'active',
  [Text.l_booking]: 'active',
  [Text.l_booked]: 'active',
  [Text.l_on_sales]: 'active',
  [Text.l_working]: 'active',
  [Text.l_process]: 'active',
  [Text.l_processed]: 'active',
  [Text.l_picking]: 'active',
  [Text.l_partial_picked]: 'active',
  [Text.l_picked]: 'active',
  [Text.l_receiving]: 'active',
  [Text.l_partial_received]: 'active',
  [Text.l_partial_dly]: 'active',
  [Text.l_deposit]: 'active',
  [Text.l_paying]: 'active',
  [Text.l_partial_paid]: 'active',
  [Text.l_receiving_payment]: 'active',
  [Text.l_partial_payment_received]: 'active',
  [Text.l_assigned]: 'active',
  [Text.l_submitted]: 'active',
  [Text.l_registered]: 'active',
  [Text.l_depreciation]: 'active',

  [Text.l_approved]: 'done',
  [Text.l_enable]: 'done',
  [Text.l_done]: 'done',
  [Text.l_finished]: 'done',
  [Text.l_sold]: 'done',
  [Text.l_dly]: 'done',
  [Text.l_received]: 'done',
  [Text.l_fully_paid]: 'done',
  [Text.l_payment_received]: 'done',
  [Text.l_transferred]: 'done',
  [Text.l_transferred_out]: 'done',
  [Text.l_update_as_sales]: 'done',

  [Text.l_rejected]: 'stopped',
  [Text.l_disable]: 'stopped',
  [Text.l_unpublished]: 'stopped',
  [Text.l_incompleted]: 'stopped',
  [Text.l_cancel]: 'stopped',
  [Text.l_void]: 'stopped',
  [Text.l_refund]: 'stopped',
  [Text.l_refund_payment]: 'stopped',
  [Text.l_scrapped]: 'stopped',
  [Text.l_modified]: 'stopped',
  [Text.l_terminated]: 'stopped',
  [Text.l_deleted]: 'stopped',
} as const;

/**
 * The keys are the English words themselves, such as "Enable", not the `l_` names. Two constants
 * with the same words would therefore share one entry and could not have different tones.
 */
type StatusText = keyof typeof tones;
/**
 * Derived from the values in `tones`, which keep their literal types through `as const`. Without
 * it this would widen to any string.
 */
type StatusTone = (typeof tones)[StatusText];
/**
 * Limits a table to texts that have a tone, so a text missing from `tones` fails the type check
 * where it is used. `Partial` makes a lookup by number possibly undefined, which forces callers to
 * handle a code without a label.
 */
type Labels = Partial<Record<number, StatusText>>;

// Labels that several kinds of order share
const order: Labels = {
  [Stat.TRANS_PO]: Text.l_pre_order,
  [Stat.TRANS_CONFRIM]: Text.l_confirm,
  [Stat.TRANS_CANCEL]: Text.l_cancel,
  [Stat.TRANS_FINISH]: Text.l_finished,
  [Stat.TRANS_DELETE]: Text.l_deleted,
};

/**
 * Rows for orders seen from the seller's side, spread into `sales`, `booking` and `takeaway`; a
 * row added here appears in all three. `purchase` builds on `order` instead, because its partial
 * and full delivery codes read as received, not delivered. Rows written after a spread replace a
 * shared row with the same code, so a table's own rows must stay below it.
 */
const soldOrder: Labels = {
  ...order,
  [Stat.TRANS_BOOKING]: Text.l_booking,
  [Stat.TRANS_QUOTATION]: Text.l_quotation,
  [Stat.TRANS_WATTING_PAYMENT]: Text.l_pending_payment,
  [Stat.TRANS_PDLV]: Text.l_partial_dly,
  [Stat.TRANS_DLV]: Text.l_dly,
  [Stat.TRANS_RETURN]: Text.l_refund,
};

/**
 * One table for each kind, since the same code means different things: 35 is "Pending Delivery" in
 * `sales`, "Pending Receiving" in `purchase` and "Processed" in `process`. A table may mix
 * constants of several families, as `receipt` does with `TRANS_TRANSFERRED` among the `MNY_`
 * codes; they share one range of numbers there, and of two equal codes the later row wins. A code
 * left out has no label: 31 is "Transferred" in `receipt` but gives nothing in `payment`.
 * `satisfies` checks the rows and still keeps the table names as literal keys, which `StatusKind`
 * needs.
 */
const labels = {
  // Setup and master records
  common: {
    [Stat.COMMON_CREATE]: Text.l_pending,
    [Stat.COMMON_ACTIVE]: Text.l_enable,
    [Stat.COMMON_UNACTIVE]: Text.l_disable,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },
  // Distributors' access to the company's data, and requests for it
  common2: {
    [Stat.COMMON_CREATE]: Text.l_pending,
    [Stat.COMMON_ACTIVE]: Text.l_approved,
    [Stat.COMMON_UNACTIVE]: Text.l_rejected,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },
  // The approval of any document, and records that have no other status
  audit: {
    0: Text.l_pending_audit,
    [Stat.COMMON_CREATE]: Text.l_pending_audit,
    [Stat.COMMON_SELECTION]: Text.l_verified,
    [Stat.COMMON_ACTIVE]: Text.l_approved,
    [Stat.COMMON_UNACTIVE]: Text.l_rejected,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },

  attendance: {
    [Stat.ATTENDANCE_PANDING]: Text.l_pending,
    [Stat.ATTENDANCE_APPROVED]: Text.l_approved,
    [Stat.ATTENDANCE_REJECTED]: Text.l_rejected,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },
  job: {
    [Stat.COMMON_CREATE]: Text.l_working,
    [Stat.COMMON_UNACTIVE]: Text.l_incompleted,
    [Stat.COMMON_FINISH]: Text.l_done,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },
  schedule: {
    [Stat.SCHEDULE_PANDING]: Text.l_pending,
    [Stat.SCHEDULE_APPROVED]: Text.l_approved,
    [Stat.SCHEDULE_REJECTED]: Text.l_rejected,
    [Stat.SCHEDULE_PAID_LEAVE]: Text.l_paid_leave,
    [Stat.SCHEDULE_NOT_PAID_LEAVE]: Text.l_not_paid_leave,
    [Stat.SCHEDULE_HALF_PAID_LEAVE]: Text.l_half_paid_leave,
    [Stat.SCHEDULE_DONE]: Text.l_done,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },

  purchase: {
    ...order,
    [Stat.TRANS_WATTING_PAYMENT]: Text.l_pending_payment,
    [Stat.TRANS_TRANSFERRED]: Text.l_transferred,
    [Stat.TRANS_WAITING_DLV]: Text.l_pending_receiving,
    [Stat.TRANS_PDLV]: Text.l_partial_received,
    [Stat.TRANS_DLV]: Text.l_received,
    [Stat.TRANS_RETURN]: Text.l_refund,
    [Stat.TRANS_DEPOSIT]: Text.l_deposit,
  },
  // Also transfer orders and rental sales
  sales: {
    ...soldOrder,
    [Stat.TRANS_TRANSFERRED]: Text.l_transferred,
    [Stat.TRANS_WAITING_DLV]: Text.l_pending_dly,
    [Stat.TRANS_PREPARE_DLV]: Text.l_waiting_dly,
    [Stat.TRANS_DEPOSIT]: Text.l_deposit,
  },
  quotation: {
    ...order,
    [Stat.TRANS_QUOTATION_ON_SALES]: Text.l_on_sales,
    [Stat.TRANS_QUOTATION_SOLD]: Text.l_sold,
  },
  // Build and decompose orders
  process: {
    ...order,
    [Stat.TRANS_WAITING_DLV]: Text.l_processed,
    [Stat.TRANS_PARTAL_PICKED]: Text.l_partial_picked,
    [Stat.TRANS_PICKED]: Text.l_picked,
    [Stat.TRANS_PDLV]: Text.l_partial_dly,
    [Stat.TRANS_DLV]: Text.l_dly,
  },
  booking: {
    ...soldOrder,
    [Stat.TRANS_KEEP]: Text.l_booked,
    [Stat.TRANS_TRANSFERRED]: Text.l_transferred,
    [Stat.TRANS_WAITING_DLV]: Text.l_waiting_dly,
    [Stat.TRANS_DEPOSIT]: Text.l_deposit,
  },
  takeaway: {
    ...soldOrder,
    [Stat.TRANS_KEEP]: Text.l_booked,
    [Stat.TRANS_WAITING_DLV]: Text.l_waiting_dly,
    [Stat.TRANS_PREPARE_DLV]: Text.l_waiting_dly,
  },

  // Money that the company pays: purchases, payments, other expense and income
  payment: {
    [Stat.COMMON_CREATING]: Text.l_draft,
    [Stat.MNY_CREATE]: Text.l_not_paid,
    [Stat.MNY_SELECTION]: Text.l_paying,
    [Stat.MNY_ACTIVE]: Text.l_partial_paid,
    [Stat.MNY_WATTING_PAYMENT]: Text.l_pending_paid,
    [Stat.MNY_CANCEL]: Text.l_cancel,
    [Stat.MNY_RETURN]: Text.l_refund_payment,
    [Stat.MNY_FINISH]: Text.l_fully_paid,
    [Stat.MNY_DELETE]: Text.l_deleted,
  },
  // Money that the company is paid: sales and receipts
  receipt: {
    [Stat.COMMON_CREATING]: Text.l_draft,
    [Stat.MNY_CREATE]: Text.l_pending_received,
    [Stat.MNY_SELECTION]: Text.l_receiving_payment,
    [Stat.MNY_ACTIVE]: Text.l_partial_payment_received,
    [Stat.MNY_WATTING_PAYMENT]: Text.l_pending_received,
    [Stat.MNY_CANCEL]: Text.l_cancel,
    [Stat.TRANS_TRANSFERRED]: Text.l_transferred,
    [Stat.MNY_RETURN]: Text.l_refund_payment,
    [Stat.MNY_FINISH]: Text.l_payment_received,
    [Stat.MNY_DELETE]: Text.l_deleted,
  },
  // The buyer sees a wallet top-up as finished once it is paid, whatever its later status
  topUp: {
    [Stat.COMMON_CREATING]: Text.l_not_paid,
    [Stat.MNY_CREATE]: Text.l_fully_paid,
    [Stat.MNY_SELECTION]: Text.l_fully_paid,
    [Stat.MNY_ACTIVE]: Text.l_fully_paid,
    [Stat.MNY_WATTING_PAYMENT]: Text.l_fully_paid,
    [Stat.MNY_CANCEL]: Text.l_cancel,
    [Stat.MNY_RETURN]: Text.l_refund_payment,
    [Stat.MNY_FINISH]: Text.l_fully_paid,
    [Stat.MNY_DELETE]: Text.l_deleted,
  },

  delivery: {
    [Stat.PRODTRANSF_CREATE]: Text.l_pending,
    [Stat.PRODTRANSF_CONFIRM]: Text.l_confirm,
    [Stat.PRODTRANSF_PICKING]: Text.l_picking,
    [Stat.PRODTRANSF_PARTIAL_PICKED]: Text.l_partial_picked,
    [Stat.PRODTRANSF_PICKED]: Text.l_picked,
    [Stat.PRODTRANSF_RECEIVING]: Text.l_receiving,
    [Stat.PRODTRANSF_PARTIAL_RECEIVED]: Text.l_partial_received,
    [Stat.PRODTRANSF_RECEIVED]: Text.l_received,
    [Stat.PRODTRANSF_CANCEL]: Text.l_cancel,
    [Stat.PRODTRANSF_RETURN]: Text.l_refund,
    [Stat.PRODTRANSF_DEPOSIT]: Text.l_deposit,
    [Stat.PRODTRANSF_DLV]: Text.l_dly,
    [Stat.PRODTRANSF_DELETE]: Text.l_deleted,
  },
  goodsReceipt: {
    [Stat.PRODTRANSF_CREATE]: Text.l_pending,
    [Stat.PRODTRANSF_CONFIRM]: Text.l_confirm,
    [Stat.PRODTRANSF_RECEIVING]: Text.l_receiving,
    [Stat.PRODTRANSF_PARTIAL_RECEIVED]: Text.l_partial_received,
    [Stat.PRODTRANSF_CANCEL]: Text.l_cancel,
    [Stat.PRODTRANSF_DLV]: Text.l_received,
    [Stat.PRODTRANSF_DELETE]: Text.l_deleted,
  },
  pickOrder: {
    [Stat.PICKTRANS_CREATE]: Text.l_pending,
    [Stat.PICKTRANS_CONFRIM]: Text.l_confirm,
    [Stat.PICKTRANS_CANCEL]: Text.l_cancel,
    [Stat.PICKTRANS_PICKING]: Text.l_picking,
    [Stat.PICKTRANS_PICKED]: Text.l_picked,
    [Stat.PICKTRANS_PARTIAL_RECEIVED]: Text.l_partial_received,
    [Stat.PICKTRANS_RECEIVED]: Text.l_received,
    [Stat.PICKTRANS_DLV]: Text.l_dly,
    [Stat.PICKTRANS_DELETE]: Text.l_deleted,
  },

  purchaseInvoice: {
    [Stat.COMMON_CREATING]: Text.l_draft,
    [Stat.COMMON_CREATE]: Text.l_not_paid,
    [Stat.COMMON_SELECTION]: Text.l_paying,
    [Stat.COMMON_ACTIVE]: Text.l_partial_paid,
    [Stat.COMMON_UNACTIVE]: Text.l_cancel,
    [Stat.COMMON_RETURN]: Text.l_refund,
    [Stat.COMMON_FINISH]: Text.l_fully_paid,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },
  salesInvoice: {
    [Stat.COMMON_CREATING]: Text.l_draft,
    [Stat.COMMON_CREATE]: Text.l_pending_received,
    [Stat.COMMON_SELECTION]: Text.l_receiving_payment,
    [Stat.COMMON_ACTIVE]: Text.l_partial_payment_received,
    [Stat.COMMON_UNACTIVE]: Text.l_cancel,
    [Stat.COMMON_RETURN]: Text.l_refund,
    [Stat.COMMON_FINISH]: Text.l_payment_received,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },
  taxInvoice: {
    [Stat.COMMON_CREATING]: Text.l_draft,
    [Stat.COMMON_CREATE]: Text.l_saved,
    [Stat.COMMON_SELECTION]: Text.l_paying,
    [Stat.COMMON_ACTIVE]: Text.l_submitted,
    [Stat.COMMON_UNACTIVE]: Text.l_void,
    [Stat.COMMON_FINISH]: Text.l_done,
  },

  asset: {
    [Stat.COMMON_CREATING]: Text.l_draft,
    [Stat.COMMON_CREATE]: Text.l_created,
    [Stat.COMMON_ACTIVE]: Text.l_depreciation,
    [Stat.COMMON_UNACTIVE]: Text.l_scrapped,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },
  productId: {
    [Stat.COMMON_CREATE]: Text.l_pending,
    [Stat.COMMON_ASSIGNED]: Text.l_transferred_out,
    [Stat.COMMON_ACTIVE]: Text.l_registered,
    [Stat.COMMON_UNACTIVE]: Text.l_unpublished,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },
  serialNumber: {
    [Stat.COMMON_CREATE]: Text.l_pending,
    [Stat.COMMON_ASSIGNED]: Text.l_transferred_out,
    [Stat.COMMON_ACTIVE]: Text.l_registered,
    [Stat.COMMON_UNACTIVE]: Text.l_unpublished,
  },
  queueNumber: {
    [Stat.COMMON_CREATE]: Text.l_waiting,
    [Stat.COMMON_ACTIVE]: Text.l_registered,
    [Stat.COMMON_UNACTIVE]: Text.l_disable,
    [Stat.COMMON_FINISH]: Text.l_done,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },

  rentalQuota: {
    [Stat.COMMON_CREATE]: Text.l_open_status,
    [Stat.COMMON_ACTIVE]: Text.l_confirmed,
    [Stat.COMMON_UNACTIVE]: Text.l_void,
    [Stat.COMMON_FINISH]: Text.l_done,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },
  rentalContract: {
    [Stat.RENTALCONTRACT_CREATE]: Text.l_open_status,
    [Stat.RENTALCONTRACT_ACTIVCE]: Text.l_confirmed,
    [Stat.RENTALCONTRACT_CANCEL]: Text.l_void,
    [Stat.RENTALCONTRACT_MODIFIED]: Text.l_modified,
    [Stat.RENTALCONTRACT_TERMINATED]: Text.l_terminated,
    [Stat.RENTALCONTRACT_DONE]: Text.l_done,
    [Stat.COMMON_DELETE]: Text.l_deleted,
  },
  rentalService: {
    [Stat.RENTALSERVICE_CREATE]: Text.l_open_status,
    [Stat.RENTALSERVICE_ASSIGNING]: Text.l_assigning,
    [Stat.RENTALSERVICE_ASSIGNED]: Text.l_assigned,
    [Stat.RENTALSERVICE_REJECTED]: Text.l_rejected,
    [Stat.RENTALSERVICE_SUBMITTED]: Text.l_submitted,
    [Stat.RENTALSERVICE_CANCEL]: Text.l_void,
    [Stat.RENTALSERVICE_DONE]: Text.l_done,
    [Stat.RENTALSERVICE_TRANSFERRED]: Text.l_update_as_sales,
    [Stat.COMMON_FINISH]: Text.l_done,
  },
  serviceEnquiry: {
    [Stat.COMMON_CREATE]: Text.l_pending,
    [Stat.COMMON_ACTIVE]: Text.l_process,
    [Stat.COMMON_UNACTIVE]: Text.l_void,
    [Stat.COMMON_FINISH]: Text.l_done,
  },
} satisfies Record<string, Labels>;

/**
 * Follows the tables by itself: adding one extends the union, and renaming one breaks the type
 * check wherever the old name is still used, including in `documentKinds`.
 */
export type StatusKind = keyof typeof labels;

/**
 * Both parts are always present. A status without a label is an undefined result, never an object
 * with an empty text.
 */
interface StatusLabel {
  text: StatusText;
  tone: StatusTone;
}

/** The label and tone of a status; undefined for a code that this kind of record doesn't have. */
export function statusLabel(kind: StatusKind, code: Code): StatusLabel | undefined {
  // The tables have different keys, so `labels[kind]` is a union that can't be indexed by an
  // arbitrary code. Widening it to `Labels` allows that and keeps "no such row" in the result
  // type.
  const texts: Labels = labels[kind];
  // A missing code ends up the same way as an unknown one: `audit` with undefined finds no text,
  // whereas `audit` with 0 finds "Pending Audit", because 0 has a row of its own.
  const text = byCode(texts, code);
  // The tone comes from the text and not from the kind or code, so equal words look alike
  // everywhere. For `booking` and 10 the text is "Pre-order" and its tone "draft"; for `receipt`
  // and 31 they are "Transferred" and "done". Without a text, `&&` passes the undefined on before
  // `tones` is read.
  return text && { text, tone: tones[text] };
}

// The label tables of a document's first and second status, by its activity type. An order's second
// status is that of its payment.
const documentKinds: Partial<Record<number, [StatusKind, StatusKind?]>> = {
  [Type.ACTIVITY_T_PURCHASE]: ['purchase', 'payment'],
  [Type.ACTIVITY_T_SALES]: ['sales', 'receipt'],
  [Type.ACTIVITY_T_QUOTATION]: ['quotation'],
  [Type.ACTIVITY_T_INV_PURCHASE]: ['purchaseInvoice'],
  [Type.ACTIVITY_T_INV_SALES]: ['salesInvoice'],
  [Type.ACTIVITY_T_DO_PURCHASE]: ['goodsReceipt'],
  [Type.ACTIVITY_T_DO_SALES]: ['delivery'],
  [Type.ACTIVITY_T_MNY_PAYMENT]: ['payment'],
  [Type.ACTIVITY_T_MNY_RECEIVING]: ['receipt'],
};

/**
 * Names the table for a document's main status. A sales order gives `sales`, while a leave request
 * gives undefined because it has no row in `documentKinds`; the caller must deal with that before
 * calling `statusLabel`, which needs a kind. A bookmark carries a `FAVORITE_T_` code, so its type
 * has to go through `activityTypeOf` first.
 */
export function activityStatusKind(activityType: Code): StatusKind | undefined {
  // The `?.` covers activity types without a row, for which there is no pair to index.
  return byCode(documentKinds, activityType)?.[0];
}

/**
 * Names the table for the second status, which only purchases and sales have: `payment` for the
 * first, `receipt` for the second. Undefined here doesn't mean that the first status has no label
 * either, as a quotation has a first kind and no second.
 */
export function activityStatus2Kind(activityType: Code): StatusKind | undefined {
  // A row with a single kind is an array of one item, so index 1 reads as undefined without a
  // separate check.
  return byCode(documentKinds, activityType)?.[1];
}

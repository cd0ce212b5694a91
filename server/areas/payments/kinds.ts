/*
 * Declares how payments, receipts, other expenses, other incomes and bank transfers behave as
 * documents. The first four live in the one `payments` table, so each has a `covers` test that
 * picks out its own records, and `common` supplies what they share. The two tables of directions
 * hold the differences, which are spread over that shared part. After a change, the hooks pass
 * payments on to settlement and transfers to booking.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isEditable, isMnyTransEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { isOutgoing } from '@app/fms/entity/mny-trans';
import { documentKind, DocumentKind } from '@server/documents/kind';
import { bookTransfer } from './booking';
import { EXPENSE, INCOME } from './other-sides';
import { isSubmitted } from './payments';
import { settle, settleOther } from './settlement';
import { bankTransfers, Payment, payments } from './tables';

/**
 * `isOut` and `step` are taken out below; the remaining keys go into the document kind under these
 * very names.
 */
const directions = [
  {
    isOut: true,
    prefix: 'PV-',
    readers: [Func.INV_EXPENSE],
    step: Type.AUDITREL_T_PURCHASE_PAYMENT,
    notice: Type.ACTIVITY_T_MNY_PAYMENT,
    bookmark: Type.FAVORITE_T_MNY_PAYMENT,
  },
  {
    isOut: false,
    prefix: 'RC-',
    readers: [Func.INVMGT],
    step: Type.AUDITREL_T_SALES_PAYMENT,
    notice: Type.ACTIVITY_T_MNY_RECEIVING,
    bookmark: Type.FAVORITE_T_MNY_RECEIVING,
  },
];

const otherDirections = [
  {
    side: EXPENSE,
    prefix: 'OE-',
    step: Type.AUDITREL_T_OTHER_EXPENSE,
    notice: Type.ACTIVITY_T_MNY_OTHER_EXPENSE,
  },
  {
    side: INCOME,
    prefix: 'OI-',
    step: Type.AUDITREL_T_OTHER_INCOME,
    notice: Type.ACTIVITY_T_MNY_OTHER_INCOME,
  },
];

/** Payments and receipts. */
export const paymentKinds = directions.map(({ isOut, step, ...differences }) =>
  documentKind({
    ...common(step),
    // Both kinds have the same `transType`, so the direction must decide as well: an outgoing
    // payment belongs to `PV-` alone.
    covers: (payment) =>
      payment.transType === Type.MNYTRANS_TT_PAYMENT && isOutgoing(payment) === isOut,
    writers: [Func.PAYEDIT],
    afterChange: settle,
    ...differences,
  }),
);

/** Other expenses and incomes. */
export const otherKinds = otherDirections.map(({ side, step, ...differences }) =>
  documentKind({
    ...common(step),
    // Expenses and incomes have a `transType` each, so no test of the direction is needed.
    covers: ({ transType }) => transType === side.transType,
    writers: [side.right],
    readers: [],
    afterChange: settleOther,
    ...differences,
  }),
);

/** A bank transfer is approved from its list by whoever may write it, without a step. */
export const bankTransferKind = documentKind({
  table: bankTransfers,
  prefix: 'BT-',
  writers: [Func.BANKACCOUNT_TRANSFER],
  readers: [],
  isEditable: ({ stat }) => isEditable(stat),
  // Without an approval step, a transfer counts as submitted in every status but the deleted one.
  isSubmitted: ({ stat }) => stat !== StatusParam.COMMON_DELETE,
  summary: ({ custRef }) => ({ ref: custRef }),
  afterChange: ({ store }, transfer) => bookTransfer(store, transfer),
});

/** What payments, receipts, other expenses and other incomes declare alike. */
function common(step: number): Omit<DocumentKind<Payment>, 'writers' | 'readers'> {
  return {
    table: payments,
    isEditable: isMnyTransEditable,
    isSubmitted,
    reopened: { stat: StatusParam.COMMON_CREATING, statAudit: 0 },
    approval: { type: step, switch: Func.ORD_AUDIT, column: 'statAudit' },
    // Names the other party, not the company: for an outgoing payment with `frId` 1 and `toId` 7,
    // `entId` is 7.
    summary: (payment) => ({
      ref: payment.custRef,
      entId: isOutgoing(payment) ? payment.toId : payment.frId,
      entName: isOutgoing(payment) ? payment.toName : payment.frName,
      custStat1: payment.stat,
      curr: payment.curr,
      mny1: payment.mny,
    }),
    memo: Type.RMK_T_MNY,
    album: Type.ALBUM_T_MNY_ATTACHMENT,
  };
}

import { oneOf } from '@app/core/entity/code';
import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isMnyTransEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { documentKind } from '@server/documents/kind';
import { payments } from './tables';

const { COMMON_CREATING, MNY_CANCEL, MNY_DELETE } = StatusParam;
const isDraftOrEnded = oneOf(COMMON_CREATING, MNY_CANCEL, MNY_DELETE);

const directions = [
  { isOut: true, prefix: 'PV-', right: Func.INV_EXPENSE, notice: Type.ACTIVITY_T_MNY_PAYMENT },
  { isOut: false, prefix: 'RC-', right: Func.INVMGT, notice: Type.ACTIVITY_T_MNY_RECEIVING },
];

/** Payments and receipts. */
export const paymentKinds = directions.map(({ isOut, prefix, right, notice }) =>
  documentKind({
    table: payments,
    covers: ({ transType, owner, frId }) =>
      transType === Type.MNYTRANS_TT_PAYMENT && (owner === frId) === isOut,
    prefix,
    writers: [Func.PAYEDIT],
    readers: [right],
    isEditable: isMnyTransEditable,
    isSubmitted: ({ stat }) => !isDraftOrEnded(stat),
    notice,
    summary: (payment) => ({
      ref: payment.custRef,
      entId: isOut ? payment.toId : payment.frId,
      entName: isOut ? payment.toName : payment.frName,
      custStat1: payment.stat,
      curr: payment.curr,
      mny1: payment.mny,
    }),
    memo: Type.RMK_T_MNY,
    album: Type.ALBUM_T_MNY_ATTACHMENT,
  }),
);

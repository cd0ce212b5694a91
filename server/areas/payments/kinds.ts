import { FuncParam as Func } from '@app/core/entity/func-param';
import { isMnyTransEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { isOutgoing } from '@app/fms/entity/mny-trans';
import { documentKind } from '@server/documents/kind';
import { isSubmitted } from './payments';
import { settle } from './settlement';
import { payments } from './tables';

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

/** Payments and receipts. */
export const paymentKinds = directions.map(({ isOut, step, ...differences }) =>
  documentKind({
    table: payments,
    covers: (payment) =>
      payment.transType === Type.MNYTRANS_TT_PAYMENT && isOutgoing(payment) === isOut,
    writers: [Func.PAYEDIT],
    isEditable: isMnyTransEditable,
    isSubmitted,
    approval: { type: step, switch: Func.ORD_AUDIT, column: 'statAudit' },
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
    afterChange: settle,
    ...differences,
  }),
);

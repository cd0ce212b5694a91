import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isInvEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { documentKind } from '@server/documents/kind';
import { invoices } from './tables';

const { COMMON_CREATING, COMMON_DELETE } = StatusParam;

const directions = [
  { isSale: true, prefix: 'IN-', right: Func.INVMGT, notice: Type.ACTIVITY_T_INV_SALES },
  { isSale: false, prefix: 'VO-', right: Func.INV_EXPENSE, notice: Type.ACTIVITY_T_INV_PURCHASE },
];

export const invoiceKinds = directions.map(({ isSale, prefix, right, notice }) =>
  documentKind({
    table: invoices,
    covers: ({ owner, frId }) => (owner === frId) === isSale,
    prefix,
    writers: [Func.INVEDIT],
    readers: [right],
    isEditable: isInvEditable,
    isSubmitted: ({ stat }) => stat !== COMMON_CREATING && stat !== COMMON_DELETE,
    notice,
    summary: (inv) => ({
      ref: inv.custRef,
      entId: isSale ? inv.toId : inv.frId,
      entName: isSale ? inv.toName : inv.frName,
      custStat1: inv.stat,
      curr: inv.curr,
      mny1: inv.amt,
    }),
    memo: Type.RMK_T_INV,
    album: Type.ALBUM_T_INV_ATTACHMENT,
  }),
);

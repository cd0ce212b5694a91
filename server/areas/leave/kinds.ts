/*
 * Sets the rules by which leave requests live as documents: who may write and read them, how they
 * are approved and what follows from a change. Saving an open request checks it for overlaps and
 * sees to its entitlement, approval grants the days, and the end of an approved request gives them
 * back.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isEditable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { documentKind } from '@server/documents/kind';
import { personal, personalSummary } from '@server/documents/personal';
import { grantLeave, overlapping, payrollOfLeave, takeLeaveBack } from './days';
import { entitleByType } from './entitle';
import { LeaveRow, leves } from './tables';

const { COMMON_CREATE, COMMON_ACTIVE } = StatusParam;

export const leaveKind = documentKind({
  ...personal,
  table: leves,
  prefix: 'LV-',
  writers: [FuncParam.LEAVEEDIT],
  readers: [FuncParam.LEAVEAUDIT],
  isEditable: ({ stat }) => isEditable(stat),
  approval: { type: TypeParam.AUDITREL_T_LEAVE, column: 'stat', usedBy: payrollOfLeave },
  attachments: TypeParam.ATTACHMENT_T_LEAVE,
  notice: TypeParam.ACTIVITY_T_LEAVE,
  bookmark: TypeParam.FAVORITE_T_LEAVE,
  summary: personalSummary,
  afterChange: (call, leave, before) => {
    // Holds for a new request and for an edited one, since a rejected request is open again once
    // it is changed.
    if (leave.stat === COMMON_CREATE) {
      refuseOverlap(call, leave);
      entitleByType(call.store, leave);
    }
    // An approved request is at most deleted, so this runs once.
    if (leave.stat === COMMON_ACTIVE) grantLeave(call.store, leave);
    else if (before?.stat === COMMON_ACTIVE) takeLeaveBack(call.store, leave);
  },
});

function refuseOverlap({ store }: Call, { staffId, startDate, endDate }: LeaveRow): void {
  const stat = [COMMON_CREATE, COMMON_ACTIVE];
  // The request itself is stored by now and counts as one, so only a second one is a clash.
  // Rejected requests aren't counted, which frees their days.
  if (store.count(leves, { staffId, stat, ...overlapping(startDate, endDate) }) > 1) {
    refuse('There is already a leave request for these days');
  }
}

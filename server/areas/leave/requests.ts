/*
 * Answers the actions on leave requests: listing, reading, creating, changing, deciding and
 * deleting them. Posted fields are checked and completed before the shared document functions
 * store them. The days are counted from shifts and entitlements as long as a request is open, and
 * on approval the counted figures, or those of the approver, become final.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { isLeaveDeleteable } from '@app/core/entity/status-rules';
import { LeaveTypeSlot } from '@app/crm/entity/hr-slots';
import { requireType } from '@server/areas/settings/hr-settings';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { checkYearAtMost, daysOf } from '@server/channel/period';
import { refuse } from '@server/channel/refusal';
import { decideDocument, withPostedFigures } from '@server/documents/approval';
import { createDocument, updateDocument } from '@server/documents/changes';
import {
  deletePersonal,
  findPersonal,
  readPersonal,
  requireStaff,
} from '@server/documents/personal';
import { countDays, Figures, overlapping } from './days';
import { LeaveRow, leves } from './tables';

const { COMMON_ACTIVE } = StatusParam;

export const leaveActions: Area = {
  ...signedIn({
    getLeveList,
    // Any signed-in user gets this far, so `readPersonal` has to decide whether this request is
    // theirs to read.
    getLeveByAttr: (call) => readPersonal(call, leves, call.id(leves)),
    getLeveWithLeveDaysById,
    approveLeve: decideDocument(leves, 'approve', confirmedFigures),
    rejectLeve: decideDocument(leves, 'reject'),
    deleteLeveListByStat: deletePersonal(leves, isLeaveDeleteable),
  }),
  ...requireRight([FuncParam.LEAVEEDIT], {
    createLeve: (call) => createDocument(call, leves, postedLeave(call)),
    updateLeve: updateDocument(leves, postedLeave),
  }),
};

/** All leave that shares a day with the period that the form asks for. */
function getLeveList(call: Call) {
  const { frDate, toDate } = call.page(leves);
  return { Leve: findPersonal(call, leves, overlapping(frDate, toDate)) };
}

/** Until the approval the days are counted anew, since other requests use up the entitlement. */
function getLeveWithLeveDaysById(call: Call): LeaveRow {
  const leave = readPersonal(call, leves, call.number('leveId'));
  return leave.stat === COMMON_ACTIVE ? leave : { ...leave, ...countDays(call.store, leave) };
}

/** A request may keep a type that the company has deleted since. */
function postedLeave(call: Call, stored?: LeaveRow): Partial<LeaveRow> {
  // Later parts win: posted fields over stored ones, and those over the empty dates, which give a
  // new request without dates something that the period check can refuse.
  const leave = { startDate: '', endDate: '', ...stored, ...call.record(leves) };
  const person = requireStaff(call, leves, leave.staffId);
  if (!stored || leave.type !== stored.type) {
    leave.typeName = requireType(call, 'leaveType', leave.type)[LeaveTypeSlot.name];
  }
  checkYearAtMost(leave.startDate, leave.endDate);
  return { ...leave, ...person };
}

function confirmedFigures(call: Call, leave: LeaveRow): Figures {
  // Counted at the moment of approval, since other approvals may have used up the entitlement
  // after the request was made.
  const counted = countDays(call.store, leave);
  const figures = withPostedFigures(call, leves, ['days', 'paidDays', 'notPaidDays'], counted);
  // The limit is calendar days, not working days: from 27 December to 1 January 5.5 days pass and
  // 7 don't.
  if (figures.days > daysOf(leave.startDate, leave.endDate).length) {
    refuse('The request does not have so many days');
  }
  // A difference either way is refused: 1.5 + 1 - 3 leaves -0.5.
  if (quantity(figures.paidDays + figures.notPaidDays - figures.days)) {
    refuse('Paid and unpaid days must add up to the leave days');
  }
  return figures;
}

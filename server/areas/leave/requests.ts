import { FuncParam } from '@app/core/entity/func-param';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { isEditable, isLeaveDeleteable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { LeaveTypeSlot } from '@app/crm/entity/hr-slots';
import { requireType } from '@server/areas/settings/hr-settings';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { checkYearAtMost, daysOf } from '@server/channel/period';
import { refuse } from '@server/channel/refusal';
import { decideDocument, withPostedFigures } from '@server/documents/approval';
import { createDocument, setListedState, updateDocument } from '@server/documents/changes';
import { documentKind } from '@server/documents/kind';
import {
  findPersonal,
  personal,
  personalSummary,
  readPersonal,
  requireStaff,
} from '@server/documents/personal';
import { countDays, Figures, grantLeave, overlapping } from './days';
import { LeaveRow, leves } from './tables';

const { COMMON_CREATE, COMMON_ACTIVE, COMMON_DELETE } = StatusParam;

export const leaveKind = documentKind({
  ...personal,
  table: leves,
  prefix: 'LV-',
  writers: [FuncParam.LEAVEEDIT],
  readers: [FuncParam.LEAVEAUDIT],
  isEditable: ({ stat }) => isEditable(stat),
  approval: { type: TypeParam.AUDITREL_T_LEAVE, column: 'stat' },
  attachments: TypeParam.ATTACHMENT_T_LEAVE,
  notice: TypeParam.ACTIVITY_T_LEAVE,
  bookmark: TypeParam.FAVORITE_T_LEAVE,
  summary: personalSummary,
  afterChange: (call, leave) => {
    // Checked here, since a new attachment also brings a rejected request back.
    if (leave.stat === COMMON_CREATE) refuseOverlap(call, leave);
    // An approved request never changes again, so this runs once.
    if (leave.stat === COMMON_ACTIVE) grantLeave(call.store, leave);
  },
});

export const leaveActions: Area = {
  ...signedIn({
    getLeveList: (call) => ({ Leve: findPersonal(call, leves) }),
    getLeveByAttr: (call) => readPersonal(call, leves, call.id(leves)),
    getLeveWithLeveDaysById,
    approveLeve: decideDocument(leves, 'approve', confirmedFigures),
    rejectLeve: decideDocument(leves, 'reject'),
  }),
  ...requireRight([FuncParam.LEAVEEDIT], {
    createLeve: (call) => createDocument(call, leves, postedLeave(call)),
    updateLeve: updateDocument(leves, postedLeave),
    deleteLeveListByStat: setListedState(leves, isLeaveDeleteable, { stat: COMMON_DELETE }),
  }),
};

/** Until the approval the days are counted anew, since other requests use up the entitlement. */
function getLeveWithLeveDaysById(call: Call): LeaveRow {
  const leave = readPersonal(call, leves, call.number('leveId'));
  return leave.stat === COMMON_ACTIVE ? leave : { ...leave, ...countDays(call.store, leave) };
}

/** A request may keep a type that the company has deleted since. */
function postedLeave(call: Call, stored?: LeaveRow): Partial<LeaveRow> {
  const leave = { startDate: '', endDate: '', ...stored, ...call.record(leves) };
  const person = requireStaff(call, leves, leave.staffId);
  if (!stored || leave.type !== stored.type) {
    leave.typeName = requireType(call, 'leaveType', leave.type)[LeaveTypeSlot.name];
  }
  checkYearAtMost(leave.startDate, leave.endDate);
  return { ...leave, ...person };
}

function refuseOverlap({ store }: Call, { staffId, startDate, endDate }: LeaveRow): void {
  const stat = [COMMON_CREATE, COMMON_ACTIVE];
  if (store.count(leves, { staffId, stat, ...overlapping(startDate, endDate) }) > 1) {
    refuse('There is already a leave request for these days');
  }
}

function confirmedFigures(call: Call, leave: LeaveRow): Figures {
  const counted = countDays(call.store, leave);
  const figures = withPostedFigures(call, leves, ['days', 'paidDays', 'notPaidDays'], counted);
  if (figures.days > daysOf(leave.startDate, leave.endDate).length) {
    refuse('The request does not have so many days');
  }
  if (quantity(figures.paidDays + figures.notPaidDays - figures.days)) {
    refuse('Paid and unpaid days must add up to the leave days');
  }
  return figures;
}

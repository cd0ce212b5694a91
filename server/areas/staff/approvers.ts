import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { users } from '@server/channel/tables';
import { changeApprover } from '@server/documents/approval';
import { approversOf } from '@server/documents/steps';
import { auditRels } from '@server/documents/tables';
import { codesOf } from '@server/store/codes';

const { HRMMGT, RENTAL_QUOTA_EDIT, RENTAL_CONTRACT_EDIT } = FuncParam;
const { AUDITREL_T_RENTAL_QUOTA, AUDITREL_T_RENTAL_CONTRACT } = TypeParam;
const AUDIT_TYPES = codesOf('AUDITREL_T_');

/** Who approves each staff member's documents. */
export const approverActions: Area = {
  ...requireRight([RENTAL_QUOTA_EDIT, RENTAL_CONTRACT_EDIT], { getAuditRelByAttr }),
  ...requireRight([HRMMGT], { getStaffAuditorByAuditType, saveAuditRel }),
};

/** The staff whose payrolls are routed to another preparer. None, for a caller who prepares none. */
export function preparedByOthers(call: Call): number[] {
  const type = TypeParam.AUDITREL_T_PAYROLL_PREPARER;
  const preparers = approversOf(call, type);
  if (!preparers.includes(call.user)) return [];
  const toId = preparers.filter((userId) => userId !== call.user);
  return call.store.find(auditRels, { type, toId }).map(({ frId }) => frId);
}

/** The approver whom a rental form proposes. One who has lost the right since counts as none. */
function getAuditRelByAttr(call: Call) {
  const type = call.field('auditRel.type', [AUDITREL_T_RENTAL_QUOTA, AUDITREL_T_RENTAL_CONTRACT]);
  const routing = { type, frId: call.number('auditRel.frId'), toId: approversOf(call, type) };
  return call.store.first(auditRels, routing) ?? notFound(auditRels);
}

/** Answers no data for a staff member who has no approver yet. */
function getStaffAuditorByAuditType(call: Call) {
  const criteria = { type: call.number('auditType'), frId: call.number('user.userId') };
  return call.store.first(auditRels, criteria) ?? '';
}

function saveAuditRel(call: Call): string {
  const type = call.field('auditRel.type', AUDIT_TYPES) || refuse('Please select a type');
  const frId = call.field('auditRel.frId', users) || refuse('Please select a user');
  const toId = call.number('auditRel.toId');
  if (!approversOf(call, type).includes(toId)) refuse('Please select a user');
  changeApprover(call, { type, frId, toId, owner: call.owner });
  return 'Update successfully';
}

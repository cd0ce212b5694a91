import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { getFuncValByAuditType } from '@app/erp/entity/type-labels';
import { orders } from '@server/areas/orders/tables';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { rightHolders, siteGrants } from '@server/channel/rights';
import { list } from '@server/channel/standard-actions';
import { users } from '@server/channel/tables';
import { now } from '@server/store/days';
import { Table } from '@server/store/table';
import { announce } from './announce';
import { auditRels, audits } from './tables';

const { COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

const { AUDITREL_T_PURCHASE, AUDITREL_T_SALES, AUDITREL_T_QUOTATION } = TypeParam;
const ORDERS = [AUDITREL_T_PURCHASE, AUDITREL_T_SALES, AUDITREL_T_QUOTATION];

const NEWEST = { ordering: 'editDate DESC' };

/** What approvers are asked, and what they decide. */
export const auditActions: Area = signedIn({
  getTransAuditByAttr,
  getAuditList: list(audits),
  getCurrUserNeedAuditList: (call) => ({
    Audit: call.store.find(audits, { auditor: call.user, stat: COMMON_CREATE }, NEWEST),
  }),
  approveProdTransAudit: decide(COMMON_ACTIVE, orders, ORDERS),
  rejectProdTransAudit: decide(COMMON_UNACTIVE, orders, ORDERS),
});

export const assignmentActions: Area = signedIn({ assignAudit });

/** Whom a step can be handed to. */
export const approverActions: Area = signedIn({
  getUserListByFunc: (call) => ({
    UserInfo: rightHolders(call, call.number('funcVal'), call.criteria(users)).map(
      ({ userId, fullName }) => ({ userId, fullName }),
    ),
  }),
});

/** A document that is to be approved: `type` and `custId` say which. */
type Request = Partial<Audit> & { type: number; custId: number };

/** The document's approval status, and the approvers whose turn it is. */
export interface Approval {
  statAudit: number;
  auditors: number[];
}

/**
 * Asks whoever approves the caller's documents of this kind. A document that nobody has to approve
 * counts as approved.
 */
export function askApproval(call: Call, request: Request): Approval {
  const { store } = call;
  if (!siteGrants(call, [FuncParam.ORD_AUDIT]).length) return { statAudit: 0, auditors: [] };
  const { type, custId } = request;
  const pending = store.first(audits, { type, custId, stat: COMMON_CREATE });
  const auditor = pending?.auditor ?? approverOf(call, type);
  if (!auditor) return { statAudit: COMMON_ACTIVE, auditors: [] };
  // Whoever corrects the document in the meantime doesn't take it from the one who asked.
  const asker = pending?.asker ?? call.user;
  const step = { ...request, asker, auditor, stat: COMMON_CREATE, editDate: now() };
  if (pending) store.update(audits, pending.auditId!, step);
  else store.insert(audits, { ...step, owner: call.owner });
  return { statAudit: COMMON_CREATE, auditors: [auditor] };
}

/** Nobody has to approve the document any more. */
export function dropApproval({ store }: Call, type: number, custId: number): void {
  store.update(audits, { type, custId, stat: COMMON_CREATE }, { stat: COMMON_DELETE });
}

function approverOf({ store, user }: Call, type: number): number | undefined {
  const { toId } = store.first(auditRels, { type, frId: user }) ?? {};
  const isActive =
    toId && toId !== user && store.first(users, { userId: toId, stat: COMMON_ACTIVE });
  return isActive ? toId : undefined;
}

/** A step that is asked for by its id alone is about to be decided. */
function getTransAuditByAttr(call: Call): Audit {
  const criteria = call.criteria(audits);
  if (criteria.auditId) return pendingStep(call);
  return call.store.first(audits, criteria, 'auditId DESC') ?? refuse('No Data');
}

/** The step that the form names, if it waits for the caller. */
function pendingStep(call: Call): Audit {
  const step = call.store.get(audits, call.number('audit.auditId')) ?? refuse('No Data');
  if (step.stat !== COMMON_CREATE) refuse('This has been decided already');
  return step.auditor === call.user ? step : refuse('You do not have the right to do this');
}

/**
 * Notes an approver's decision about a document of one of these types, in the step and in the
 * document, and hands the document back.
 */
function decide<R extends { statAudit?: number }>(
  stat: number,
  documents: Table<R>,
  types: number[],
): Action {
  return (call) => {
    const { auditId = 0, type = 0, custId = 0, asker = 0 } = pendingStep(call);
    if (!types.includes(type)) refuse('No Data');
    call.store.update(audits, auditId, {
      stat,
      rmk: call.field('audit.rmk', 'note'),
      editDate: now(),
    });
    call.store.update(documents, custId, { statAudit: stat } as Partial<R>);
    announce(call, { type, custId }, { todo: [asker] });
    return stat === COMMON_ACTIVE ? 'Approved' : 'Rejected';
  };
}

/** Hands a step on to somebody else who may take it. */
function assignAudit(call: Call): string {
  const { auditId = 0, type = 0, custId = 0 } = pendingStep(call);
  const auditor = call.number('audit.auditor');
  const candidates = rightHolders(call, getFuncValByAuditType(type));
  if (!candidates.some(({ userId }) => userId === auditor)) refuse('Please select a user');
  call.store.update(audits, auditId, { auditor, editDate: now() });
  announce(call, { type, custId }, { audit: [auditor] });
  return 'Assigned';
}

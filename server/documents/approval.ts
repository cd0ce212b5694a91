import { StatusParam } from '@app/core/entity/status-param';
import { AuditRel } from '@app/crm/entity/audit-rel';
import { TODO_KINDS } from '@app/erp/entity/message-entity';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { rightHolders, userGrants } from '@server/channel/rights';
import { postedRow } from '@server/channel/rows';
import { listCriteria } from '@server/channel/standard-actions';
import { now } from '@server/store/days';
import { Shape, Table } from '@server/store/table';
import { getDocument, kindsInUse, readDocument, stepsOf } from './access';
import { announce } from './announce';
import { finishChange } from './changes';
import { Document, kinds, requireValid, stepTypes } from './kind';
import {
  approversOf,
  askApproval,
  chooseApprover,
  openStep,
  pendingStepOf,
  requireApprover,
  routeApprovals,
  setApprovalState,
  Step,
} from './steps';
import { audits, Task } from './tables';

const { COMMON_CREATE, COMMON_SELECTION, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

const NEWEST = { ordering: 'editDate DESC' };

export const auditActions: Area = signedIn({
  getTransAuditByAttr: findStep,
  getAuditByAttr: findStep,
  getAuditList: (call) => ({
    Audit: call.store.find(audits, listCriteria(call, audits, { auditor: call.user }), NEWEST),
  }),
  getCurrUserNeedAuditList: (call) => {
    const type = kindsInUse(call).flatMap(stepTypes);
    const pending = { auditor: call.user, stat: COMMON_CREATE, type };
    return { Audit: call.store.find(audits, pending, NEWEST) };
  },
});

export const assignmentActions: Area = signedIn({ assignAudit });

/** The users to whom a step can be assigned. */
export const approverActions: Area = signedIn({
  getUserListByFunc: (call) => ({
    UserInfo: rightHolders(call, call.number('funcVal')).map(({ userId, fullName }) => ({
      userId,
      fullName,
    })),
  }),
});

/** "unverify" sends a verified document back to its verifier. */
type Decision = 'approve' | 'reject' | 'verify' | 'unverify';

/** An action that decides the step which the form names, of a document in this table. */
export function decideStep<R extends object>(table: Table<R>, decision: Decision): Action {
  return (call) => {
    const step = postedStep(call);
    if (tableOf(step.type).name !== table.name) notFound(audits);
    const document = getDocument(call.store, table, step.custId);
    return decide(call, document, step, decision, call.field('audit.rmk', 'note'));
  };
}

/**
 * An action that decides the open step of the document which the form names. `adjust` answers the
 * figures that the approver has changed.
 */
export function decideDocument<R extends object>(
  table: Table<R>,
  decision: Decision,
  adjust?: (call: Call, record: R) => Partial<R>,
): Action {
  return (call) => {
    const { id } = readDocument(call, table, call.id(table));
    const document = getDocument(call.store, table, id);
    const step = pendingStepOf(document) ?? refuse('This has been decided already');
    // A change opens a new step, and the form names the one that its user saw.
    const seen = call.id(audits);
    if (seen && seen !== step.auditId) refuse('This has been changed in the meantime');
    requireAuditor(call, step);
    if (adjust) call.store.update(table, id, adjust(call, document.record));
    return decide(call, document, step, decision, call.field('rmk.rmk1', 'note'));
  };
}

/** The figures that an approver's form holds. One that it leaves empty is the calculated one. */
export function withPostedFigures<F extends object>(
  call: Call,
  { alias }: Shape,
  names: (keyof F & string)[],
  calculated: F,
): F {
  const posted = names
    .filter((name) => call.text(`${alias}.${name}`))
    .map((name) => [name, call.field(`${alias}.${name}`, 'real')]);
  return { ...calculated, ...Object.fromEntries(posted) };
}

/** The latest step of a document; or, by its id, a step that the caller is about to decide. */
function findStep(call: Call): Step {
  if (call.id(audits)) return postedStep(call);
  const table = tableOf(call.number('audit.type'));
  const document = readDocument(call, table, call.number('audit.custId'));
  const criteria = { ...call.criteria(audits), ...stepsOf(document) };
  return call.store.first(audits, criteria, 'auditId DESC') ?? notFound(audits);
}

/** Passes on the open steps that a user can no longer take: they are disabled, or lost the right. */
export function reassignSteps(call: Call, auditor: number): void {
  for (const step of call.store.find(audits, { auditor, stat: COMMON_CREATE })) {
    if (approversOf(call, step.type).includes(auditor)) continue;
    assign(call, step, chooseApprover(call, step));
  }
}

/**
 * Says who approves one user's documents of a type from now on. They also get what waits with the former
 * approver, or all that waits if none was set, but for documents in which they have a part themselves.
 */
export function changeApprover(call: Call, routing: Required<AuditRel>): void {
  const { type, frId: asker, toId } = routing;
  const passedOn = call.store
    .find(audits, { type, asker, stat: COMMON_CREATE })
    .filter((step) => step.auditor !== toId && step.auditor === chooseApprover(call, step));
  routeApprovals(call.store, routing);
  for (const step of passedOn) {
    if (chooseApprover(call, step) === toId) assign(call, step, toId);
  }
}

function assignAudit(call: Call): string {
  const step = postedStep(call);
  const auditor = call.number('audit.auditor');
  requireApprover(call, step, auditor);
  assign(call, step, auditor);
  return 'Assigned';
}

function assign(call: Call, { auditId, type, custId }: Step, auditor: number): void {
  call.store.update(audits, auditId, { auditor, editDate: now() });
  announce(call, getDocument(call.store, tableOf(type), custId));
}

function decide<R extends object>(
  call: Call,
  document: Document<R>,
  step: Step,
  decision: Decision,
  rmk: string,
): string {
  const { verifier } = document.kind.approval ?? refuse('This was not found');
  const isVerifying = step.type === verifier?.type;
  if (isVerifying && (decision === 'approve' || decision === 'unverify')) {
    refuse('This has to be verified first');
  }
  if (decision === 'verify' && !isVerifying) refuse('This has been decided already');
  const isAgreed = decision === 'approve' || decision === 'verify';
  if (isAgreed) requireValid(document);
  const stat = isAgreed ? COMMON_ACTIVE : COMMON_UNACTIVE;
  call.store.update(audits, step.auditId, { stat, rmk, editDate: now() });
  if (decision === 'verify') return passToApprover(call, document, step);
  if (decision === 'unverify') return returnToVerifier(call, document, step);
  return settle(call, document, step, isAgreed);
}

function passToApprover<R extends object>(
  call: Call,
  document: Document<R>,
  { writer }: Step,
): string {
  const { kind, id, record } = document;
  const next = openStep(call, document, kind.approval!.type, writer);
  setApprovalState(document, next ? COMMON_SELECTION : COMMON_ACTIVE);
  finishChange(call, kind.table, id, record);
  return 'Verified';
}

function returnToVerifier<R extends object>(
  call: Call,
  document: Document<R>,
  { writer }: Step,
): string {
  const { kind, id, record } = document;
  askApproval(call, document, writer);
  finishChange(call, kind.table, id, record);
  return 'Update successfully';
}

/** Approves or rejects, and tells whoever asked for it. */
function settle<R extends object>(
  call: Call,
  document: Document<R>,
  { asker: userId }: Step,
  isApproved: boolean,
): string {
  const { kind, id, record } = document;
  setApprovalState(document, isApproved ? COMMON_ACTIVE : COMMON_UNACTIVE);
  const tasks: Task[] = isApproved ? ['approved'] : [];
  // A to-do of another kind would raise the badge without a card that leads to it.
  const isListed = TODO_KINDS.includes(kind.notice ?? 0);
  const nextRights = kind.approval?.nextRights ?? [];
  const isToDo = !isApproved || userGrants(call, userId, nextRights).length > 0;
  if (isListed && isToDo) tasks.push('todo');
  const recipients = tasks.map((task) => ({ userId, task }));
  finishChange(call, kind.table, id, record, recipients);
  return isApproved ? 'Approved' : 'Rejected';
}

/** The step that the form names, if it waits for the caller. */
function postedStep(call: Call): Step {
  const step = postedRow(call, audits);
  if (step.stat === StatusParam.COMMON_DELETE) refuse('This has been changed in the meantime');
  if (step.stat !== COMMON_CREATE) refuse('This has been decided already');
  requireAuditor(call, step);
  return step;
}

function requireAuditor(call: Call, { auditor }: Step): void {
  if (auditor !== call.user) refuse('You do not have the right to do this');
}

function tableOf(stepType: number): Table<object> {
  return (
    kinds.find((kind) => stepTypes(kind).includes(stepType))?.table ?? refuse('This was not found')
  );
}

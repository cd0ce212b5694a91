import { StatusParam } from '@app/core/entity/status-param';
import { AuditRel } from '@app/crm/entity/audit-rel';
import { getFuncValByAuditType } from '@app/erp/entity/type-labels';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { holderIds, siteHas } from '@server/channel/rights';
import { now } from '@server/store/days';
import { Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { stepsOf } from './access';
import { Document, ReadonlyDocument } from './kind';
import { auditRels, audits } from './tables';

const { COMMON_CREATE, COMMON_ACTIVE, COMMON_DELETE } = StatusParam;

/** One user's approval or verification of one document. A withdrawn step is `COMMON_DELETE`. */
export type Step = Row<typeof audits>;

/** What a step is for, and the users who have a part in its document. */
type Parties = Pick<Step, 'type' | 'asker' | 'writer' | 'staffId'>;

export function pendingStepOf<R extends object>(document: ReadonlyDocument<R>): Step | undefined {
  return document.store.first(audits, { ...stepsOf(document), stat: COMMON_CREATE });
}

export function withdrawStep<R extends object>(document: Document<R>): void {
  const pending = { ...stepsOf(document), stat: COMMON_CREATE };
  document.store.update(audits, pending, { stat: COMMON_DELETE, editDate: now() });
}

/**
 * Starts a document's approval from the beginning. One that nobody has to approve is approved. The
 * writer is the user who entered or changed the document last.
 */
export function askApproval<R extends object>(
  call: Call,
  document: Document<R>,
  writer = call.user,
): void {
  const { kind, record } = document;
  const { approval } = kind;
  withdrawStep(document);
  if (!approval || !kind.isSubmitted(record)) return;
  if (approval.switch && !siteHas(call, approval.switch)) {
    return setApprovalState(document, 0);
  }
  const { verifier, pending = COMMON_CREATE } = approval;
  const { type } = verifier && siteHas(call, verifier.switch) ? verifier : approval;
  setApprovalState(document, openStep(call, document, type, writer) ? pending : COMMON_ACTIVE);
}

export function setApprovalState<R extends object>(document: Document<R>, stat: number): void {
  const { kind, id, store } = document;
  if (kind.approval) store.update(kind.table, id, { [kind.approval.column]: stat } as Partial<R>);
}

/**
 * Opens a step for the approver whom the document names, else for the one to whom the asker's
 * documents are routed, else for whoever had it last. Opens none if the document needs no approver.
 */
export function openStep<R extends object>(
  call: Call,
  document: Document<R>,
  type: number,
  writer: number,
): Step | undefined {
  const { kind, id: custId, record, store } = document;
  const asker = askerOf(call, document);
  const parties = { type, asker, writer, staffId: kind.personOf?.(record) ?? 0 };
  const preferred = [
    kind.approval?.approverOf?.(record),
    routedApprover(call, parties),
    store.first(audits, { type, custId, asker }, 'auditId DESC')?.auditor,
  ];
  if (kind.approval?.switch && !preferred.some(Boolean)) return undefined;
  const { ref: custRef, entName: custName } = kind.summary(record, store);
  return store.insert(audits, {
    ...parties,
    custId,
    custRef,
    custName,
    auditor: chooseApprover(call, parties, preferred),
    stat: COMMON_CREATE,
    owner: call.owner,
    editDate: now(),
  });
}

function askerOf<R extends object>(call: Call, document: Document<R>): number {
  const { kind, record, store } = document;
  if (kind.approval?.isPrepared) return call.user;
  // The asker stays the same when somebody else corrects the document.
  return kind.personOf?.(record) ?? store.first(audits, stepsOf(document))?.asker ?? call.user;
}

/**
 * The first of the preferred users who is active and holds the right, else another holder. One who
 * has a part in the document is chosen only if all holders have: first its asker, then its writer,
 * and last the staff member whose own it is. An open step stays with whoever has it if nobody is set for
 * its asker.
 */
export function chooseApprover(
  call: Call,
  step: Parties & Partial<Step>,
  preferred = [routedApprover(call, step), step.auditor],
): number {
  const holders = approversOf(call, step.type);
  const least = Math.min(...holders.map((userId) => partOf(step, userId)));
  const eligible = holders.filter((userId) => partOf(step, userId) === least);
  return (
    preferred.find((userId) => userId && eligible.includes(userId)) ??
    eligible.at(0) ??
    refuse('Nobody has the right to approve this')
  );
}

/** Refuses a user to whom this step can't be assigned. */
export function requireApprover(call: Call, step: Parties, userId: number): void {
  if (partOf(step, userId) >= 0) refuse('Nobody can approve their own request');
  if (!approversOf(call, step.type).includes(userId)) refuse('Please select a user');
}

/** -1 for a user who has no part in the document; the higher, the less they should approve it. */
function partOf({ asker, writer, staffId }: Parties, userId: number): number {
  return [asker, writer, staffId].lastIndexOf(userId);
}

/** Says who approves one user's documents of a type from now on. */
export function routeApprovals(
  store: Store,
  { type, frId, toId, owner }: Required<AuditRel>,
): void {
  store.delete(auditRels, { type, frId });
  store.insert(auditRels, { type, frId, toId, owner });
}

/** The active users who hold the right to take steps of this type. */
export function approversOf(call: Call, type: number): number[] {
  return holderIds(call, getFuncValByAuditType(type));
}

/** A user who is routed to themselves has no approver. */
function routedApprover({ store }: Call, { type, asker }: Parties): number | undefined {
  const toId = store.first(auditRels, { type, frId: asker })?.toId;
  return toId === asker ? undefined : toId;
}

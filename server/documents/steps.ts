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

export function pendingStepOf<R extends object>(document: ReadonlyDocument<R>): Step | undefined {
  return document.store.first(audits, { ...stepsOf(document), stat: COMMON_CREATE });
}

export function withdrawStep<R extends object>(document: Document<R>): void {
  const pending = { ...stepsOf(document), stat: COMMON_CREATE };
  document.store.update(audits, pending, { stat: COMMON_DELETE, editDate: now() });
}

/** Starts a document's approval from the beginning. One that nobody has to approve is approved. */
export function askApproval<R extends object>(call: Call, document: Document<R>): void {
  const { kind, record } = document;
  const { approval } = kind;
  withdrawStep(document);
  if (!approval || !kind.isSubmitted(record)) return;
  if (approval.switch && !siteHas(call, approval.switch)) {
    return setApprovalState(document, 0);
  }
  const { verifier, pending = COMMON_CREATE } = approval;
  const { type } = verifier && siteHas(call, verifier.switch) ? verifier : approval;
  setApprovalState(document, openStep(call, document, type) ? pending : COMMON_ACTIVE);
}

export function setApprovalState<R extends object>(document: Document<R>, stat: number): void {
  const { kind, id, store } = document;
  if (kind.approval) store.update(kind.table, id, { [kind.approval.column]: stat } as Partial<R>);
}

/**
 * Opens a step for the approver whom the document names, else for whoever had it last, else for the
 * one to whom the asker's documents are routed. Opens none if the document needs no approver.
 */
export function openStep<R extends object>(
  call: Call,
  document: Document<R>,
  type: number,
): Step | undefined {
  const { kind, id: custId, record, store } = document;
  const asker = askerOf(call, document);
  const preferred = [
    kind.approval?.approverOf?.(record),
    store.first(audits, { type, custId, asker }, 'auditId DESC')?.auditor,
    routedApprover(call, type, asker),
  ];
  if (kind.approval?.switch && !preferred.some(Boolean)) return undefined;
  const { ref: custRef, entName: custName } = kind.summary(record, store);
  return store.insert(audits, {
    type,
    custId,
    custRef,
    custName,
    asker,
    auditor: chooseApprover(call, document, type, asker, preferred),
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
 * The first of the preferred users who is active and holds the right, else another holder. Nobody
 * approves their own pay while a third user can, and the asker is chosen only if there is no other.
 */
export function chooseApprover<R extends object>(
  call: Call,
  { kind, record }: Document<R>,
  type: number,
  asker: number,
  preferred = [routedApprover(call, type, asker)],
): number {
  const holders = approversOf(call, type);
  const others = holders.filter((userId) => userId !== asker);
  const impartial = others.filter((userId) => userId !== kind.personOf?.(record));
  return (
    preferred.find((userId) => userId && impartial.includes(userId)) ??
    impartial.at(0) ??
    others.at(0) ??
    holders.at(0) ??
    refuse('Nobody has the right to approve this')
  );
}

/** Refuses a user who can't take a step of this type from this asker. */
export function requireApprover(call: Call, type: number, asker: number, userId: number): void {
  if (userId === asker) refuse('Nobody can approve their own request');
  if (!approversOf(call, type).includes(userId)) refuse('Please select a user');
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
function routedApprover({ store }: Call, type: number, frId: number): number | undefined {
  const toId = store.first(auditRels, { type, frId })?.toId;
  return toId === frId ? undefined : toId;
}

import { StatusParam } from '@app/core/entity/status-param';
import { Call } from '@server/channel/call';
import { siteHas } from '@server/channel/rights';
import { getDocument } from './access';
import { finishChange, setDocumentState } from './changes';
import { approvalStateOf, Document, kinds } from './kind';
import { askApproval, setApprovalState } from './steps';

const { COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

/**
 * Runs after these features were turned on or off, among which are those that switch an approval.
 * What was submitted without one counts as approved.
 */
export function followApprovalSwitches(call: Call, features: number[]): void {
  for (const { table, covers, isSubmitted, approval } of kinds) {
    if (!approval?.switch || !features.includes(approval.switch)) continue;
    const isOn = siteHas(call, approval.switch);
    const state = isOn ? 0 : [COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE];
    for (const record of call.store.find(table, { [approval.column]: state })) {
      if (!isSubmitted(record) || covers?.(record) === false) continue;
      const id = Number((record as Record<string, unknown>)[table.key]);
      const document = getDocument(call.store, table, id);
      if (isOn) setApprovalState(document, COMMON_ACTIVE);
      else endApproval(call, document);
    }
  }
}

/** What still waits needs no approval any more. What was rejected is a draft, if its kind has drafts. */
function endApproval(call: Call, document: Document): void {
  const { kind, id, record } = document;
  const state = approvalStateOf(document);
  const draft = kind.draft ?? kind.reopened;
  // An approved one stays on the to-do lists as it is.
  if (state === COMMON_ACTIVE) return setApprovalState(document, 0);
  if (state === COMMON_UNACTIVE && draft) return setDocumentState(call, kind.table, id, draft);
  askApproval(call, document);
  finishChange(call, kind.table, id, record);
}

import { StatusParam } from '@app/core/entity/status-param';
import { Call } from '@server/channel/call';
import { siteHas } from '@server/channel/rights';
import { getDocument } from './access';
import { finishChange, setDocumentState } from './changes';
import { approvalStateOf, Document, kinds } from './kind';
import { askApproval } from './steps';

const { COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

/**
 * Runs after these features were turned on or off, among which are those that switch an approval.
 * What was submitted without one counts as approved. Approved documents keep their notices as they are.
 */
export function followApprovalSwitches(call: Call, features: number[]): void {
  const { store } = call;
  for (const { table, covers = () => true, isSubmitted, approval } of kinds) {
    if (!approval?.switch || !features.includes(approval.switch)) continue;
    const { column } = approval;
    const findIds = (...states: number[]) =>
      store
        .find(table, { [column]: states })
        .filter((record) => isSubmitted(record) && covers(record))
        .map((record) => Number((record as Record<string, unknown>)[table.key]));
    const isOn = siteHas(call, approval.switch);
    const [former, state] = isOn ? [0, COMMON_ACTIVE] : [COMMON_ACTIVE, 0];
    store.update(table, { [table.key]: findIds(former) }, { [column]: state });
    if (isOn) continue;
    for (const id of findIds(COMMON_CREATE, COMMON_UNACTIVE)) {
      endApproval(call, getDocument(store, table, id));
    }
  }
}

/** What still waits needs no approval any more. What was rejected is a draft, if its kind has drafts. */
function endApproval(call: Call, document: Document): void {
  const { kind, id, record } = document;
  const draft = kind.draft ?? kind.reopened;
  if (draft && approvalStateOf(document) === COMMON_UNACTIVE) {
    return setDocumentState(call, kind.table, id, draft);
  }
  askApproval(call, document);
  finishChange(call, kind.table, id, record);
}

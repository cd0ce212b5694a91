import { StatusParam } from '@app/core/entity/status-param';
import { Call } from '@server/channel/call';
import { siteHas } from '@server/channel/rights';
import { getDocument } from './access';
import { finishChange } from './changes';
import { kinds } from './kind';
import { askApproval, setApprovalState } from './steps';

const { COMMON_CREATE, COMMON_ACTIVE } = StatusParam;

/**
 * Runs after these features were turned on or off, among which are those that switch an approval.
 * What was submitted without one counts as approved, and what still waits for one needs it no more.
 */
export function followApprovalSwitches(call: Call, features: number[]): void {
  for (const { table, covers, isSubmitted, approval } of kinds) {
    if (!approval?.switch || !features.includes(approval.switch)) continue;
    const isOn = siteHas(call, approval.switch);
    const state = { [approval.column]: isOn ? 0 : COMMON_CREATE };
    for (const record of call.store.find(table, state)) {
      if (!isSubmitted(record) || covers?.(record) === false) continue;
      const id = Number((record as Record<string, unknown>)[table.key]);
      const document = getDocument(call.store, table, id);
      if (isOn) setApprovalState(document, COMMON_ACTIVE);
      else {
        askApproval(call, document);
        finishChange(call, table, id, record);
      }
    }
  }
}

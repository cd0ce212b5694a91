import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { members } from '@server/areas/partners/tables';
import { refuse } from '@server/channel/refusal';
import { ReadonlyStore } from '@server/store/store';

/** The fields by which a rental document names a customer, who has to be active. */
export function customerFields(store: ReadonlyStore, toId: number) {
  const active = { entId: toId, cust: SystemParam.RS_YES, stat: StatusParam.COMMON_ACTIVE };
  const customer = store.first(members, active) ?? refuse('Please select the customer');
  return { toId, toName: customer.fullName };
}

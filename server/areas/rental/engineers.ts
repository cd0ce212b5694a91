import { FuncParam } from '@app/core/entity/func-param';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { ServiceOrder } from './tables';

const { RENTAL_SERVICE_CREATE, RENTAL_SERVICE_DONE, RENTAL_SERVICE_ENGINEER } = FuncParam;

export function requireEngineer(call: Call, { engineer }: ServiceOrder): void {
  if (engineer !== call.user) refuse('Only the assigned engineer can do this');
}

/** The office changes any order; an engineer none that is with another one. */
export function requireOwnOrder(call: Call, order: ServiceOrder): void {
  const isOffice = hasRight(call, RENTAL_SERVICE_CREATE, RENTAL_SERVICE_DONE);
  if (order.engineer && !isOffice && hasRight(call, RENTAL_SERVICE_ENGINEER)) {
    requireEngineer(call, order);
  }
}

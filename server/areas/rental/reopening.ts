import { StatusParam } from '@app/core/entity/status-param';
import { Call } from '@server/channel/call';
import { setDocumentState } from '@server/documents/changes';
import { serviceOrders } from './tables';

/** Takes the close of a service order back whose sale is cancelled. The next close makes a new one. */
export function reopenServiceOrder(call: Call, prodTransId: number): void {
  const order = call.store.first(serviceOrders, { prodTransId });
  if (!order) return;
  const stat = StatusParam.RENTALSERVICE_SUBMITTED;
  setDocumentState(call, serviceOrders, order.rentalServiceId, { stat });
}

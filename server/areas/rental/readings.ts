import { oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { METERS } from '@app/oas/entity/rental-service-itm';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { Store } from '@server/store/store';
import { deviceLineOf, hasReading } from './service-lines';
import { readings, ServiceOrder } from './tables';

const isReported = oneOf(StatusParam.RENTALSERVICE_SUBMITTED, StatusParam.RENTALSERVICE_DONE);

/** An empty text for a device that has never been read. */
export function lastReadDate(store: Store, rentalContractInstallItmId: number): string {
  return store.first(readings, { rentalContractInstallItmId }, 'readDate DESC')?.readDate ?? '';
}

/** Brings an order's reading up to date. Its day is checked in any case, since it dates the sale. */
export function recordReading(call: Call, order: ServiceOrder): void {
  const { store } = call;
  const { rentalContractInstallItmId, rentalServiceId, serviceDate: readDate } = order;
  const isCounted = isReported(order.stat);
  if (isCounted && readDate > today()) refuse('The reading date can not be in the future');
  if (!rentalContractInstallItmId) return;
  const key = { rentalContractInstallItmId, rentalServiceId };
  const line = deviceLineOf(store, rentalServiceId);
  if (!isCounted || !hasReading(line)) {
    store.delete(readings, key);
    return;
  }
  store.upsert(readings, key, { ...line, readDate });
  requireRisingMeters(call, rentalContractInstallItmId);
}

/** Readings of one day follow each other in the order in which they were submitted. */
function requireRisingMeters(call: Call, rentalContractInstallItmId: number): void {
  const all = call.store.find(readings, { rentalContractInstallItmId }, { ordering: 'readDate' });
  for (const [at, later] of all.slice(1).entries()) {
    const earlier = all[at];
    const meter = METERS.find(({ field }) => later[field] < earlier[field]);
    if (!meter) continue;
    refuse('The meter "{{meter}}" can not run backwards, from {{earlier}} to {{later}}', {
      meter: call.say(meter.label),
      earlier: earlier[meter.field],
      later: later[meter.field],
    });
  }
}

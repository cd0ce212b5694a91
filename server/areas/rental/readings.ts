import { StatusParam } from '@app/core/entity/status-param';
import { ReadonlyStore } from '@server/store/store';
import { deviceLineOf, hasReading } from './service-lines';
import { ServiceOrder, serviceOrders } from './tables';

const REPORTED: number[] = [StatusParam.RENTALSERVICE_SUBMITTED, StatusParam.RENTALSERVICE_DONE];

/** Whether the engineer has been there. Only then do the order's reading and its day count. */
export function isReported({ stat }: Pick<ServiceOrder, 'stat'>): boolean {
  return REPORTED.includes(stat);
}

/** The day of the visit. Before that, an order only has the day on which it was made. */
export function readingDate(store: ReadonlyStore, order: ServiceOrder): string {
  const isVisited = order.visited || isReported(order);
  return isVisited || hasReading(deviceLineOf(store, order.rentalServiceId))
    ? order.serviceDate
    : '';
}

/** The orders with which an engineer has been at a device, the latest first. */
export function visitsOf(store: ReadonlyStore, rentalContractInstallItmId: number): ServiceOrder[] {
  const reported = { rentalContractInstallItmId, stat: REPORTED };
  return store.find(serviceOrders, reported, { ordering: 'serviceDate DESC' });
}

/** An empty text for a device that has never been read. */
export function lastReadDate(store: ReadonlyStore, rentalContractInstallItmId: number): string {
  const last = visitsOf(store, rentalContractInstallItmId).find(({ rentalServiceId }) =>
    hasReading(deviceLineOf(store, rentalServiceId)),
  );
  return last?.serviceDate ?? '';
}

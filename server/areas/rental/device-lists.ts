import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { dayAfterMonths } from '@server/store/days';
import { Criteria, Except, ReadonlyStore } from '@server/store/store';
import { ContractInForce } from './approved-contracts';
import { lastReadDate } from './readings';
import { withSiteContact } from './site-contact';
import { Contract, contracts, Device, devices, serviceOrders } from './tables';

const { COMMON_CREATING, COMMON_DELETE, RENTALCONTRACT_ACTIVCE } = StatusParam;
const { RENTALSERVICE_ASSIGNING, RENTALSERVICE_ASSIGNED } = StatusParam;

/** The contracts whose devices are listed. */
const LISTED = { stat: new Except([COMMON_CREATING, COMMON_DELETE]) };

interface Installed {
  device: Device;
  contract: ContractInForce;
}

/** The installed devices of all contracts, as these are in force. */
export const deviceListActions: Area = requireRight([FuncParam.RENTAL_CONTRACT], {
  getOwnerRentalContractInstallItmListWithContact: listDevices,
  getOwnerRentalContractInstallItmListForPendingReading: listDueDevices,
});

/** One of the devices that the list shows, with its contract. */
export function getInstalled(store: ReadonlyStore, id: number): Installed {
  for (const contract of contractsInForce(store, LISTED)) {
    const device = contract.devices.find((one) => one.rentalContractInstallItmId === id);
    if (device) return { device, contract };
  }
  return store.get(devices, id) ? refuse('This has to be approved first') : notFound(devices);
}

function contractsInForce(store: ReadonlyStore, criteria: Criteria<Contract>): ContractInForce[] {
  return store
    .find(contracts, criteria, { ordering: 'startDate DESC' })
    .map((contract) => new ContractInForce(store, contract));
}

/** The latest contract comes first, and a range of days means the contract's start. */
function listDevices(call: Call) {
  const { index = 0, size, frDate = '', toDate } = call.page(devices);
  const wanted = Object.entries(call.criteria(devices));
  const isWanted = (device: Device) =>
    wanted.every(([column, value]) => device[column as keyof Device] === value);
  const started = contractsInForce(call.store, LISTED)
    .filter(({ head: { startDate } }) => startDate >= frDate && (!toDate || startDate <= toDate))
    .sort((one, other) => other.head.startDate.localeCompare(one.head.startDate));
  const end = size ? index + size : Infinity;
  const found: Installed[] = [];
  for (const contract of started) {
    if (found.length >= end) break;
    const installed = contract.devices.filter(isWanted);
    found.push(...installed.map((device) => ({ device, contract })));
  }
  return asRows(call.store, found.slice(index, end));
}

function listDueDevices({ store }: Call) {
  const monthAgo = dayAfterMonths(today(), -1);
  const installed = contractsInForce(store, { stat: RENTALCONTRACT_ACTIVCE })
    .filter(({ head }) => head.endDate >= monthAgo)
    .flatMap((contract) => contract.devices.map((device) => ({ device, contract })));
  return asRows(
    store,
    installed.filter((one) => isDue(store, one) && !isExpected(store, one)),
  );
}

/**
 * A device that has never been read counts from its contract's start. After the contract's end it is due until
 * it was read on the last day or later.
 */
function isDue(store: ReadonlyStore, { device, contract }: Installed): boolean {
  const { startDate, endDate, billCycle } = contract.head;
  const lastRead = lastReadDate(store, device.rentalContractInstallItmId);
  if (endDate < today()) return lastRead < endDate;
  return dayAfterMonths(lastRead || startDate, billCycle) < today();
}

/** Whether an engineer is on the way to it, unless the visit is a month overdue or a month away. */
function isExpected(store: ReadonlyStore, { device }: Installed): boolean {
  const { rentalContractInstallItmId } = device;
  const stat = [RENTALSERVICE_ASSIGNING, RENTALSERVICE_ASSIGNED];
  const [frDate, toDate] = [-1, 1].map((months) => dayAfterMonths(today(), months));
  return store.count(serviceOrders, { rentalContractInstallItmId, stat }, { frDate, toDate }) > 0;
}

function asRows(store: ReadonlyStore, found: Installed[]) {
  return {
    RentalContractInstallItm: found.map(({ device, contract }) => ({
      ...withSiteContact(device, contract.siteOf(device)),
      toName: contract.head.toName,
      rentalContractCustRef: contract.head.custRef,
      rentalContractStartDate: contract.head.startDate,
      rentalContractEndDate: contract.head.endDate,
      rentalContractStat: contract.head.stat,
      lastReadDate: lastReadDate(store, device.rentalContractInstallItmId),
    })),
  };
}

import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { getRow } from '@server/channel/rows';
import { dayAfterMonths } from '@server/store/days';
import { All, Except, Store } from '@server/store/store';
import { asApproved } from './approved-contracts';
import { lastReadDate } from './readings';
import { withSiteContact } from './site-contact';
import { Contract, contracts, Device, devices } from './tables';

const { COMMON_CREATING, COMMON_DELETE, RENTALCONTRACT_ACTIVCE } = StatusParam;

/** The contracts whose devices are listed. */
const LISTED = { stat: new Except([COMMON_CREATING, COMMON_DELETE]) };

interface Installed {
  device: Device;
  contract: Contract;
}

/** The installed devices of all contracts. */
export const deviceListActions: Area = requireRight([FuncParam.RENTAL_CONTRACT], {
  getOwnerRentalContractInstallItmListWithContact: listDevices,
  getOwnerRentalContractInstallItmListForPendingReading: listDueDevices,
});

/** One of the devices that the list shows, with its contract. */
export function getInstalled(store: Store, id: number): Installed {
  const device = getRow(store, devices, id);
  const { rentalContractId } = device;
  const contract = store.first(contracts, { rentalContractId, ...LISTED }) ?? notFound(contracts);
  if (!isInstalled(store, { device, contract })) refuse('This has to be approved first');
  return { device, contract };
}

/** False for a device that was added to an approved contract by a change which isn't approved yet. */
function isInstalled(store: Store, { device, contract }: Installed): boolean {
  const { rentalContractInstallItmId: id } = device;
  return asApproved(store, contract, () => store.get(devices, id) !== undefined);
}

/** The latest contract comes first, and a range of days means the contract's start. */
function listDevices(call: Call) {
  const { store } = call;
  const { index = 0, size, frDate, toDate } = call.page(devices);
  const criteria = call.criteria(devices);
  const end = size ? index + size : Infinity;
  const found: Installed[] = [];
  const range = { frDate, toDate, ordering: 'startDate DESC' };
  for (const contract of store.find(contracts, LISTED, range)) {
    if (found.length >= end) break;
    const rentalContractId = new All(contract.rentalContractId, criteria.rentalContractId);
    const listed = store.find(devices, { ...criteria, rentalContractId });
    const installed = listed.map((device) => ({ device, contract }));
    found.push(...installed.filter((one) => isInstalled(store, one)));
  }
  return asRows(store, found.slice(index, end));
}

function listDueDevices({ store }: Call) {
  const day = today();
  const installed = store
    .find(contracts, { stat: RENTALCONTRACT_ACTIVCE })
    .map((contract) =>
      asApproved(store, contract, () => getRow(store, contracts, contract.rentalContractId)),
    )
    .filter(({ endDate }) => endDate >= day)
    .flatMap((contract) =>
      store
        .find(devices, { rentalContractId: contract.rentalContractId })
        .map((device) => ({ device, contract })),
    );
  return asRows(
    store,
    installed.filter((one) => isDue(store, one, day) && isInstalled(store, one)),
  );
}

/** A device that has never been read counts from the start of its contract. */
function isDue(store: Store, { device, contract }: Installed, day: string): boolean {
  const since = lastReadDate(store, device.rentalContractInstallItmId) || contract.startDate;
  return dayAfterMonths(since, contract.billCycle) < day;
}

function asRows(store: Store, found: Installed[]) {
  return {
    RentalContractInstallItm: found.map(({ device, contract }) => ({
      ...withSiteContact(store, device),
      toName: contract.toName,
      rentalContractCustRef: contract.custRef,
      rentalContractStartDate: contract.startDate,
      rentalContractEndDate: contract.endDate,
      rentalContractStat: contract.stat,
      lastReadDate: lastReadDate(store, device.rentalContractInstallItmId),
    })),
  };
}

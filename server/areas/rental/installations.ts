/*
 * Lists, adds, changes and deletes the devices that a contract installs at the customer's sites.
 * Reading needs a signed-in user who may read the contract, while writing needs the right to edit
 * contracts. Every write runs inside `editDocument` for the contract that owns the device, so a
 * device never changes apart from its contract. Adding and updating share `saveDevice`, which
 * links the device to a product line and then checks the quantity.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { sumOf } from '@app/core/entity/money';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { getRow, listedIds, postedRow } from '@server/channel/rows';
import { readDocument } from '@server/documents/access';
import { findAddress, saveAddress } from '@server/documents/addresses';
import { editDocument } from '@server/documents/changes';
import { readLine } from '@server/documents/lines';
import { Criteria, ReadonlyStore, Store } from '@server/store/store';
import { checkItem } from './agreements';
import { deliveredQty, knownMachine } from './machines';
import { deviceContactKey, savePostedContact, withSiteContact } from './site-contact';
import { Contract, ContractLine, contractLines, contracts, Device, devices } from './tables';

/** The devices of one contract. */
export const installationActions: Area = {
  ...signedIn({
    getRentalContractInstallItmListWithContact,
    // Gives the device with its machine but without its site contact, which only the list adds.
    getRentalContractInstallItmByAttr: (call) =>
      withMachine(call.store, readLine(call, contracts, devices, call.id(devices))),
  }),
  ...requireRight([FuncParam.RENTAL_CONTRACT_EDIT], {
    createRentalContractInstallItm,
    updateRentalContractInstallItm,
    deleteRentalContractInstallItmList,
  }),
};

/** Refuses more devices than the contract has of their product. */
export function checkInstalled(store: Store, product: ContractLine): void {
  // Counts what is stored, so call it after the device is written. With 3 of a product in the
  // contract, devices of 2 and 1 pass, but raising the second to 2 makes 4 and is refused.
  const { rentalContractId, rentalContractItmId, prodName: name, qtyProd: count } = product;
  const installed = store.find(devices, { rentalContractId, rentalContractItmId });
  if (sumOf(installed, ({ qtyProd }) => qtyProd) > count) {
    refuse('More than the {{count}} of "{{name}}" in the contract would be installed', {
      count,
      name,
    });
  }
}

/** Deletes devices with their site contacts. Call it inside `editDocument`. */
export function removeDevices(store: Store, criteria: Criteria<Device>): void {
  for (const { rentalContractInstallItmId: id } of store.find(devices, criteria)) {
    // The contact is stored under a key made from the device's id, not in the device's row, so it
    // has to go separately.
    saveAddress(store, deviceContactKey(id));
    store.delete(devices, id);
  }
}

function getRentalContractInstallItmListWithContact(call: Call) {
  const { id, store } = readDocument(call, contracts, call.id(contracts, devices.alias));
  const installed = store.find(devices, { rentalContractId: id });
  return {
    RentalContractInstallItm: installed.map((device) => {
      const key = deviceContactKey(device.rentalContractInstallItmId);
      return withSiteContact(withMachine(store, device), findAddress(store, key));
    }),
  };
}

function withMachine(store: ReadonlyStore, device: Device) {
  // The order matters: serial number and code from the last visit replace the device's own, even
  // with empty texts if no visit has found this product.
  return { ...device, ...knownMachine(store, device), qtyDly: deliveredQty(store, device) };
}

function createRentalContractInstallItm(call: Call): string {
  // `saveDevice` works on a stored row and needs its id for the contact's key, so a nearly empty
  // row is inserted first.
  editDocument(call, contracts, call.id(contracts, devices.alias), (contract) => {
    const { rentalContractId, toId } = contract;
    saveDevice(call, contract, call.store.insert(devices, { rentalContractId, toId }));
  });
  return 'Save successfully';
}

function updateRentalContractInstallItm(call: Call): string {
  const device = postedRow(call, devices);
  editDocument(call, contracts, device.rentalContractId, (contract) =>
    saveDevice(call, contract, device),
  );
  return 'Save successfully';
}

/** Takes the form into a stored device. Its site contact stays unless the form names another. */
function saveDevice(call: Call, { rentalContractId }: Contract, stored: Device): void {
  const { store } = call;
  const id = stored.rentalContractInstallItmId;
  // A form without a product keeps the one that the device has.
  const rentalContractItmId = call.id(contractLines, devices.alias) || stored.rentalContractItmId;
  const product = store.first(contractLines, { rentalContractId, rentalContractItmId });
  // The product must be a line of this same contract. Lines without a parent are the contract's
  // machines and can't be installed as a product, so they are refused like a missing line.
  if (!product?.rentalContractItmIdParId) refuse('Please select a product');
  const { prodId, prodName, prodRef } = product;
  // Later entries win: the form overrides the stored values, and the product's id, name and
  // reference override whatever the form says about them.
  const device = {
    ...stored,
    ...call.record(devices),
    rentalContractItmId,
    prodId,
    prodName,
    prodRef,
  };
  checkItem(device);
  store.update(devices, id, device);
  // Has to follow the update, since it sums the stored quantities including this one.
  checkInstalled(store, product);
  if (call.text('contactAddr.contact') || call.text('contactAddr.company')) {
    savePostedContact(call, deviceContactKey(id));
  }
}

function deleteRentalContractInstallItmList(call: Call): string {
  for (const id of listedIds(call, devices)) {
    // The contract is looked up for each device, as the listed ones may belong to different
    // contracts.
    editDocument(call, contracts, getRow(call.store, devices, id).rentalContractId, () =>
      removeDevices(call.store, { rentalContractInstallItmId: id }),
    );
  }
  return 'Deleted';
}

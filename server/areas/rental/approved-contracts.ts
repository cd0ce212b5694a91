import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Rmk } from '@app/erp/entity/rmk';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { findAddress, saveAddress } from '@server/documents/addresses';
import { ExtraKey } from '@server/documents/extras';
import { saveMemo } from '@server/documents/memo';
import { rmks, transfAddrs } from '@server/documents/tables';
import { Criteria, ReadonlyStore, Store } from '@server/store/store';
import { Table } from '@server/store/table';
import { contractContactKey, deviceContactKey } from './site-contact';
import {
  approvedContracts,
  Contract,
  ContractLine,
  contractLines,
  contracts,
  Device,
  devices,
} from './tables';

/*
 * A contract counts as it was last approved, until a change of it is approved. So that version is
 * kept at the first change, printed and serviced meanwhile, and put back if the change is rejected.
 */

const { TRANSFADDR_T_RENTAL_CONTRACT_CONTACT, TRANSFADDR_T_RENTAL_CONTRACT_INSTALL_CONTACT } =
  TypeParam;

function memoKey(owner: number): ExtraKey {
  return { type: TypeParam.RMK_T_RENTAL_CONTRACT, owner };
}

export function keepApproved(store: Store, { rentalContractId, statAudit }: Contract): void {
  if (statAudit !== StatusParam.COMMON_ACTIVE) return;
  const ofContract = { rentalContractId };
  const installed = store.find(devices, ofContract);
  const ids = installed.map((device) => device.rentalContractInstallItmId);
  const rows: ApprovedRows = [
    store.find(contracts, ofContract),
    store.find(contractLines, ofContract),
    installed,
    store.find(rmks, memoKey(rentalContractId)),
    store.find(transfAddrs, {
      transfType: TRANSFADDR_T_RENTAL_CONTRACT_CONTACT,
      transfId: rentalContractId,
    }),
    store.find(transfAddrs, {
      transfType: TRANSFADDR_T_RENTAL_CONTRACT_INSTALL_CONTACT,
      transfId: ids,
    }),
  ];
  store.upsert(approvedContracts, ofContract, { content: JSON.stringify(rows) });
}

/** Puts back what was approved, if anything was. The contract still shows the rejection. */
export function restoreApproved(store: Store, contract: Contract): void {
  const { rentalContractId, statAudit } = contract;
  const ofContract = { rentalContractId };
  const kept = store.first(approvedContracts, ofContract);
  if (!kept) return;
  const [heads, lines, installed, [memo]] = JSON.parse(kept.content) as ApprovedRows;
  const approved = new ContractInForce(store, contract);
  const changed = store.find(devices, ofContract);
  replaceRows(store, contracts, ofContract, heads);
  replaceRows(store, contractLines, ofContract, lines);
  replaceRows(store, devices, ofContract, installed);
  saveMemo(store, memoKey(rentalContractId), memo?.rmk1 ?? '');
  saveAddress(store, contractContactKey(rentalContractId), approved.site);
  for (const device of [...changed, ...installed]) {
    const key = deviceContactKey(device.rentalContractInstallItmId);
    saveAddress(store, key, approved.siteOf(device));
  }
  store.update(contracts, rentalContractId, { statAudit });
}

function replaceRows<R extends object>(
  store: Store,
  table: Table<R>,
  criteria: Criteria<R>,
  rows: R[],
): void {
  store.delete(table, criteria);
  for (const row of rows) store.putBack(table, row);
}

/** A contract as it was last approved, or as it is if it never was. */
export class ContractInForce {
  /** Only as long as the contract isn't approved as it stands. */
  private readonly approved?: ApprovedRows;

  constructor(
    private readonly store: ReadonlyStore,
    private readonly present: Contract,
  ) {
    const { rentalContractId, statAudit } = present;
    if (statAudit === StatusParam.COMMON_ACTIVE) return;
    const kept = store.first(approvedContracts, { rentalContractId });
    if (kept) this.approved = JSON.parse(kept.content) as ApprovedRows;
  }

  get head(): Contract {
    return this.approved?.[0][0] ?? this.present;
  }

  get lines(): ContractLine[] {
    const { rentalContractId } = this.present;
    return this.approved?.[1] ?? this.store.find(contractLines, { rentalContractId });
  }

  get devices(): Device[] {
    const { rentalContractId } = this.present;
    return this.approved?.[2] ?? this.store.find(devices, { rentalContractId });
  }

  get site(): TransfAddr | undefined {
    return this.contactOf(contractContactKey(this.present.rentalContractId));
  }

  siteOf({ rentalContractInstallItmId }: Device): TransfAddr | undefined {
    return this.contactOf(deviceContactKey(rentalContractInstallItmId));
  }

  private contactOf(key: ExtraKey): TransfAddr | undefined {
    if (!this.approved) return findAddress(this.store, key);
    const [, , , , ofContract, ofDevices] = this.approved;
    return [...ofContract, ...ofDevices].find(
      ({ transfType, transfId }) => transfType === key.type && transfId === key.owner,
    );
  }
}

/** A contract with its lines and devices, its memo, its site contact and those of its devices. */
type ApprovedRows = [Contract[], ContractLine[], Device[], Rmk[], TransfAddr[], TransfAddr[]];

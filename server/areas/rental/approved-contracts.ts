import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Rmk } from '@app/erp/entity/rmk';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { findAddress } from '@server/documents/addresses';
import { ExtraKey } from '@server/documents/extras';
import { rmks, transfAddrs } from '@server/documents/tables';
import { Criteria, ReadonlyStore, Store } from '@server/store/store';
import { Table } from '@server/store/table';
import { deviceContactKey } from './site-contact';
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

export function keepApproved(store: Store, { rentalContractId, statAudit }: Contract): void {
  if (statAudit !== StatusParam.COMMON_ACTIVE) return;
  const rows = partsOf(store, rentalContractId).map((part) => part.read());
  store.upsert(approvedContracts, { rentalContractId }, { content: JSON.stringify(rows) });
}

/** Puts back what was approved, if anything was. The contract still shows the rejection. */
export function restoreApproved(store: Store, contract: Contract): void {
  const { rentalContractId, statAudit } = contract;
  const approved = store.first(approvedContracts, { rentalContractId });
  if (!approved) return;
  const rows = JSON.parse(approved.content) as object[][];
  partsOf(store, rentalContractId).forEach((part, at) => part.write(rows[at]));
  store.update(contracts, rentalContractId, { statAudit });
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
    const type = TypeParam.TRANSFADDR_T_RENTAL_CONTRACT_CONTACT;
    return this.contactOf({ type, owner: this.present.rentalContractId });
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

/** The rows of the parts below, in their order. */
type ApprovedRows = [Contract[], ContractLine[], Device[], Rmk[], TransfAddr[], TransfAddr[]];

/** The contract with its memo and site contact, its lines, and its devices with theirs. */
function partsOf(store: Store, rentalContractId: number) {
  const ofContract = { rentalContractId };
  const installed = store.find(devices, ofContract);
  return [
    partOf(store, contracts, ofContract),
    partOf(store, contractLines, ofContract),
    partOf(store, devices, ofContract),
    partOf(store, rmks, { type: TypeParam.RMK_T_RENTAL_CONTRACT, owner: rentalContractId }),
    partOf(store, transfAddrs, {
      transfType: TypeParam.TRANSFADDR_T_RENTAL_CONTRACT_CONTACT,
      transfId: rentalContractId,
    }),
    partOf(store, transfAddrs, {
      transfType: TypeParam.TRANSFADDR_T_RENTAL_CONTRACT_INSTALL_CONTACT,
      transfId: installed.map((device) => device.rentalContractInstallItmId),
    }),
  ];
}

function partOf<R extends object>(store: Store, table: Table<R>, criteria: Criteria<R>) {
  return {
    read: (): object[] => store.find(table, criteria),
    write(rows: object[]): void {
      store.delete(table, criteria);
      for (const row of rows) store.putBack(table, row as R);
    },
  };
}

import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { rmks, transfAddrs } from '@server/documents/tables';
import { Criteria, Store } from '@server/store/store';
import { Table } from '@server/store/table';
import { approvedContracts, Contract, contractLines, contracts, devices } from './tables';

/*
 * A contract counts as it was last approved, until a change of it is approved. So that version is
 * kept at the first change, printed meanwhile, and put back if the change is rejected.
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

/** Reads a contract as it was last approved, or as it is if it never was. */
export function asApproved<T>(store: Store, contract: Contract, read: () => T): T {
  if (contract.statAudit === StatusParam.COMMON_ACTIVE) return read();
  return store.tryOut(() => {
    restoreApproved(store, contract);
    return read();
  });
}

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

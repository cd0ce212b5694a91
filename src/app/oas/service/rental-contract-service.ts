/*
 * Takes a rental contract through its server actions, from creation and editing to completion,
 * bulk status changes and queries. Creation answers with a record, whose id the later calls need.
 * The header calls send just the id and the customer reference, while the `AllData` calls pass on
 * whatever the caller has put together. The bulk calls take a list of ids and answer with a
 * message.
 */
import { Injectable } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { RentalContract } from '../entity/rental-contract';

@Injectable({ providedIn: 'root' })
export class RentalContractService extends ActionService {
  /**
   * Only `toId` is picked from the given contract. The status is written as a full key after the
   * spread, so every new contract is sent as `COMMON_CREATING`, even if the caller set another
   * `stat`.
   */
  createRentalContract = (contract: Partial<RentalContract>) =>
    this.ask('rental/createRentalContract.action', asRecord(RentalContract), {
      ...fields('rentalContract', contract, ['toId']),
      'rentalContract.stat': StatusParam.COMMON_CREATING,
    });

  /**
   * Changes to values other than `custRef` don't leave the client through this call; the id only
   * says which contract is meant.
   */
  updateRentalContract = (contract: Partial<RentalContract>) =>
    this.ask(
      'rental/updateRentalContract.action',
      asMessage,
      fields('rentalContract', contract, ['rentalContractId', 'custRef']),
    );

  /** Succeeds if it may be edited. */
  gotoEditRentalContract = ({ rentalContractId }: Partial<RentalContract>) =>
    this.ask('rental/gotoEditRentalContract.action', asOutcome, { rentalContractId });

  saveRentalContract = (contract: Partial<RentalContract>) =>
    this.ask(
      'rental/saveRentalContract.action',
      asMessage,
      fields('rentalContract', contract, ['rentalContractId', 'custRef']),
    );

  /**
   * The payload equals that of `updateRentalContract` and `saveRentalContract`, so the action
   * alone decides what happens to the contract.
   */
  doneRentalContract = (contract: Partial<RentalContract>) =>
    this.ask(
      'rental/doneRentalContract.action',
      asMessage,
      fields('rentalContract', contract, ['rentalContractId', 'custRef']),
    );

  /**
   * The parameters go out as given, without a field list to drop strays or a prefix to complete
   * the keys.
   */
  saveRentalContractAllData = (params: Params) =>
    this.ask('rental/saveRentalContractAllData.action', asMessage, params);
  doneRentalContractAllData = (params: Params) =>
    this.ask('rental/doneRentalContractAllData.action', asMessage, params);
  enableRentalContractList = (rentalContractIdList: Ids) =>
    this.ask('rental/enableRentalContractList.action', asMessage, { rentalContractIdList });
  disableRentalContractList = (rentalContractIdList: Ids) =>
    this.ask('rental/disableRentalContractList.action', asMessage, { rentalContractIdList });
  /**
   * Sends the same key as `deleteRentalContractList` but to an action of its own, so swapping the
   * two changes the server call and not the payload.
   */
  deleteRentalContractListByStat = (rentalContractIdList: Ids) =>
    this.ask('rental/deleteRentalContractListByStat.action', asMessage, { rentalContractIdList });
  deleteRentalContractList = (rentalContractIdList: Ids) =>
    this.ask('rental/deleteRentalContractList.action', asMessage, { rentalContractIdList });
  getRentalContractById = (rentalContractId: Id) =>
    this.ask('rental/getRentalContractById.action', asRecord(RentalContract), { rentalContractId });

  /**
   * Unlike `getRentalContractById`, this sends its keys under the `rentalContract` prefix and can
   * also match on `frId`, `toId` and `owner`.
   */
  getRentalContractByAttr = (contract: Partial<RentalContract>) =>
    this.ask(
      'rental/getRentalContractByAttr.action',
      asRecord(RentalContract),
      fields('rentalContract', contract, ['rentalContractId', 'frId', 'toId', 'owner']),
    );

  getRentalContractList = (contract: Partial<RentalContract>) =>
    this.ask(
      'rental/getRentalContractList.action',
      asList(RentalContract),
      fields('rentalContract', contract, ['frId', 'toId', 'stat', ...PERIOD_AND_PAGING]),
    );
}

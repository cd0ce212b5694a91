/*
 * Takes a rental quotation from creation through editing and completion to its transfer into a
 * contract. Creation answers with a record, whose id the later calls need. Header edits send
 * little more than the id, and the `AllData` calls forward the caller's parameters untouched. Bulk
 * calls take a list of ids and are answered with a message.
 */
import { Injectable } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { RentalContract } from '../entity/rental-contract';
import { RentalQuota } from '../entity/rental-quota';

@Injectable({ providedIn: 'root' })
export class RentalQuotaService extends ActionService {
  /**
   * The status key isn't taken from the given quotation but set after the spread, so a new one is
   * sent as `COMMON_CREATING` whatever its `stat` holds.
   */
  createRentalQuota = (quota: Partial<RentalQuota>) =>
    this.ask('rental/createRentalQuota.action', asRecord(RentalQuota), {
      ...fields('rentalQuota', quota, ['toId']),
      'rentalQuota.stat': StatusParam.COMMON_CREATING,
    });

  /**
   * Sends the same two fields as `saveRentalQuota`; only the action differs.
   */
  updateRentalQuota = (quota: Partial<RentalQuota>) =>
    this.ask(
      'rental/updateRentalQuota.action',
      asMessage,
      fields('rentalQuota', quota, ['rentalQuotaId', 'custRef']),
    );

  /** Succeeds if it may be edited. */
  gotoEditRentalQuota = ({ rentalQuotaId }: Partial<RentalQuota>) =>
    this.ask('rental/gotoEditRentalQuota.action', asOutcome, { rentalQuotaId });

  saveRentalQuota = (quota: Partial<RentalQuota>) =>
    this.ask(
      'rental/saveRentalQuota.action',
      asMessage,
      fields('rentalQuota', quota, ['rentalQuotaId', 'custRef']),
    );

  /**
   * Lines and other details must already be in `params` under their full keys, as nothing is added
   * or filtered here.
   */
  saveRentalQuotaAllData = (params: Params) =>
    this.ask('rental/saveRentalQuotaAllData.action', asMessage, params);
  doneRentalQuotaAllData = (params: Params) =>
    this.ask('rental/doneRentalQuotaAllData.action', asMessage, params);
  enableRentalQuotaList = (rentalQuotaIdList: Ids) =>
    this.ask('rental/enableRentalQuotaList.action', asMessage, { rentalQuotaIdList });
  disableRentalQuotaList = (rentalQuotaIdList: Ids) =>
    this.ask('rental/disableRentalQuotaList.action', asMessage, { rentalQuotaIdList });
  deleteRentalQuotaListByStat = (rentalQuotaIdList: Ids) =>
    this.ask('rental/deleteRentalQuotaListByStat.action', asMessage, { rentalQuotaIdList });
  deleteRentalQuotaList = (rentalQuotaIdList: Ids) =>
    this.ask('rental/deleteRentalQuotaList.action', asMessage, { rentalQuotaIdList });
  /**
   * Sends a bare `rentalQuotaId`, where `getRentalQuotaByAttr` puts it under the `rentalQuota`
   * prefix.
   */
  getRentalQuotaById = (rentalQuotaId: Id) =>
    this.ask('rental/getRentalQuotaById.action', asRecord(RentalQuota), { rentalQuotaId });

  getRentalQuotaByAttr = (quota: Partial<RentalQuota>) =>
    this.ask(
      'rental/getRentalQuotaByAttr.action',
      asRecord(RentalQuota),
      fields('rentalQuota', quota, ['rentalQuotaId', 'frId', 'toId', 'owner']),
    );

  /**
   * The list can't be narrowed by id or `owner`: those are named only in the lookup for a single
   * quotation.
   */
  getRentalQuotaList = (quota: Partial<RentalQuota>) =>
    this.ask(
      'rental/getRentalQuotaList.action',
      asList(RentalQuota),
      fields('rentalQuota', quota, ['frId', 'toId', 'stat', ...PERIOD_AND_PAGING]),
    );

  /**
   * Sends only the quotation's id, and the reply is read as a `RentalContract`, so the caller goes
   * on with a contract and its id, not with the quotation.
   */
  transferRentalQuotaAsContract = (quota: Partial<RentalQuota>) =>
    this.ask(
      'rental/transferRentalQuotaAsContract.action',
      asRecord(RentalContract),
      fields('rentalQuota', quota, ['rentalQuotaId']),
    );
}

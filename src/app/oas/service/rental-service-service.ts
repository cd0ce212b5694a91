/*
 * Takes a service order from creation through assignment and submission to closing. There are
 * several ways to create one, from an enquiry, from an installed device, or with or without a
 * contract, and each answers with the order, whose id the later calls need. The workflow steps
 * forward the caller's parameters and return a message, so a caller that needs the order's new
 * state has to read it again. Bulk calls work on lists of ids.
 */
import { Injectable } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { RentalService } from '../entity/rental-service';

@Injectable({ providedIn: 'root' })
export class RentalServiceService extends ActionService {
  /**
   * The key is written out with its `rentalServiceEnquiry` prefix because the id belongs to the
   * enquiry and not to the order being made.
   */
  createRentalServiceByRentalServiceEnquiry = (enquiryId: Id) =>
    this.ask('rental/createRentalServiceByRentalServiceEnquiry.action', asRecord(RentalService), {
      'rentalServiceEnquiry.enquiryId': enquiryId,
    });

  /**
   * Only `toId` is taken from the argument, and the status is set here. `stat` has to stand in the
   * name list as well as in the object, since `fields` is told by name what to send.
   */
  createRentalService = ({ toId }: Partial<RentalService>) =>
    this.ask(
      'rental/createRentalService.action',
      asRecord(RentalService),
      fields('rentalService', { toId, stat: StatusParam.COMMON_CREATING }, ['toId', 'stat']),
    );

  createRentalServiceWithoutContract = (params: Params) =>
    this.ask('rental/createRentalServiceWithoutContract.action', asRecord(RentalService), params);

  /**
   * The caller's parameters must say which installed device is meant, as this method adds nothing
   * to them.
   */
  createRentalServiceByContractInstallItm = (params: Params) =>
    this.ask(
      'rental/createRentalServiceByContractInstallItm.action',
      asRecord(RentalService),
      params,
    );

  /**
   * Sends the customer reference and the id only; the order's other data goes through the
   * `AllData` calls.
   */
  updateRentalService = (order: Partial<RentalService>) =>
    this.ask(
      'rental/updateRentalService.action',
      asMessage,
      fields('rentalService', order, ['rentalServiceId', 'custRef']),
    );

  /** Succeeds if the order may be edited now. */
  gotoEditRentalService = ({ rentalServiceId }: Partial<RentalService>) =>
    this.ask('rental/gotoEditRentalService.action', asMessage, { rentalServiceId });
  /**
   * Like the workflow steps below, it applies no field list, so keys must be complete and unwanted
   * ones removed before the call.
   */
  saveRentalServiceAllData = (params: Params) =>
    this.ask('rental/saveRentalServiceAllData.action', asMessage, params);

  /** Asks the engineer to take the order. */
  assigningRentalServiceAllData = (params: Params) =>
    this.ask('rental/assigningRentalServiceAllData.action', asMessage, params);

  /** The engineer accepts the order. */
  assignedRentalServiceAllData = (params: Params) =>
    this.ask('rental/assignedRentalServiceAllData.action', asMessage, params);
  /**
   * Takes the same kind of parameters as accepting the order, and the action alone makes it a
   * refusal.
   */
  rejectRentalServiceAllData = (params: Params) =>
    this.ask('rental/rejectRentalServiceAllData.action', asMessage, params);
  submitRentalServiceAllData = (params: Params) =>
    this.ask('rental/submitRentalServiceAllData.action', asMessage, params);

  /** Closes the order. */
  doneRentalServiceAllData = (params: Params) =>
    this.ask('rental/doneRentalServiceAllData.action', asMessage, params);
  enableRentalServiceList = (rentalServiceIdList: Ids) =>
    this.ask('rental/enableRentalServiceList.action', asMessage, { rentalServiceIdList });
  disableRentalServiceList = (rentalServiceIdList: Ids) =>
    this.ask('rental/disableRentalServiceList.action', asMessage, { rentalServiceIdList });
  /**
   * The request key is the same as in `deleteRentalServiceList`, but the action is a different
   * one.
   */
  deleteRentalServiceListByStat = (rentalServiceIdList: Ids) =>
    this.ask('rental/deleteRentalServiceListByStat.action', asMessage, { rentalServiceIdList });
  deleteRentalServiceList = (rentalServiceIdList: Ids) =>
    this.ask('rental/deleteRentalServiceList.action', asMessage, { rentalServiceIdList });
  getRentalServiceById = (rentalServiceId: Id) =>
    this.ask('rental/getRentalServiceById.action', asRecord(RentalService), { rentalServiceId });

  /**
   * Can match on `frId`, `toId` and `owner` besides the id, all under the `rentalService` prefix,
   * while the lookup by id sends a bare key.
   */
  getRentalServiceByAttr = (order: Partial<RentalService>) =>
    this.ask(
      'rental/getRentalServiceByAttr.action',
      asRecord(RentalService),
      fields('rentalService', order, ['rentalServiceId', 'frId', 'toId', 'owner']),
    );

  /**
   * Filters by parties, status and period, one page at a time; `owner` and the order's id aren't
   * among the criteria.
   */
  getRentalServiceList = (order: Partial<RentalService>) =>
    this.ask(
      'rental/getRentalServiceList.action',
      asList(RentalService),
      fields('rentalService', order, ['frId', 'toId', 'stat', ...PERIOD_AND_PAGING]),
    );
}

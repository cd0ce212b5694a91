/*
 * Maintains the locations that a company assigns to transactions. Records are sent under the
 * prefix "transLocation" with only the listed fields, and changes of status and deletions go by
 * lists of ids. There is no paging: the list is asked for by type, status and owner alone.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { TransLocation } from '../entity/trans-location';

/**
 * Shared by create and update, so a new editable field needs to be added only here.
 */
const TRANS_LOCATION_FIELDS = ['name', 'descri', 'owner'] satisfies (keyof TransLocation)[];

@Injectable({ providedIn: 'root' })
export class TransLocationService extends ActionService {
  createTransLocation = (location: TransLocation) =>
    this.ask(
      'mny/createTransLocation.action',
      asOutcome,
      fields('transLocation', location, TRANS_LOCATION_FIELDS),
    );

  /**
   * Without `transLocationId` the request would not say which location to change; it is the one
   * difference from the fields of a create.
   */
  updateTransLocation = (location: TransLocation) =>
    this.ask(
      'mny/updateTransLocation.action',
      asOutcome,
      fields('transLocation', location, ['transLocationId', ...TRANS_LOCATION_FIELDS]),
    );

  getTransLocationById = (transLocationId: Id) =>
    this.ask('mny/getTransLocationById.action', asRecord(TransLocation), { transLocationId });

  /**
   * `owner` is what limits the list to one company, so the caller has to set it.
   */
  getCompanyTransLocationList = (location: TransLocation) =>
    this.ask(
      'mny/getTransLocationList.action',
      asList(TransLocation),
      fields('transLocation', location, ['type', 'stat', 'owner']),
    );

  /**
   * The key is the parameter's own name, so renaming the parameter would change the request.
   */
  enableTransLocationList = (transLocationIdList: Ids) =>
    this.ask('mny/enableTransLocationList.action', asMessage, { transLocationIdList });
  disableTransLocationList = (transLocationIdList: Ids) =>
    this.ask('mny/disableTransLocationList.action', asMessage, { transLocationIdList });
  deleteTransLocationList = (transLocationIdList: Ids) =>
    this.ask('mny/deleteTransLocationListByStat.action', asMessage, { transLocationIdList });
}

/*
 * Sends the requests that maintain the storage spaces of an area. Create and update share one list
 * of properties, while each lookup names its own, because the server is asked by different
 * filters. `ask` takes the action, the reader for the reply and the parameters, and nothing is
 * remembered between calls.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { StorageSpace } from '../entity/storage-space';

/**
 * A property added here is sent by both create and update, checked by the compiler against
 * `StorageSpace`.
 */
const SPACE_FIELDS = [
  'storageAreaId',
  'owner',
  'custRef',
  'name',
  'rmk',
] satisfies (keyof StorageSpace)[];

@Injectable({ providedIn: 'root' })
export class StorageSpaceService extends ActionService {
  /**
   * The remark goes out under two names, as `storageSpace.rmk` from the shared list and again as
   * `storageSpace.descri`.
   */
  createStorageSpace = (space: StorageSpace) =>
    this.ask('warehouse/createStorageSpace.action', asOutcome, {
      ...fields('storageSpace', space, SPACE_FIELDS),
      'storageSpace.descri': space.rmk,
    });

  updateStorageSpace = (space: StorageSpace) =>
    this.ask(
      'warehouse/updateStorageSpace.action',
      asOutcome,
      fields('storageSpace', space, ['storageSpaceId', ...SPACE_FIELDS]),
    );

  enableStorageSpaceList = (storageSpaceIdList: Ids) =>
    this.ask('warehouse/enableStorageSpaceList.action', asMessage, { storageSpaceIdList });
  disableStorageSpaceList = (storageSpaceIdList: Ids) =>
    this.ask('warehouse/disableStorageSpaceList.action', asMessage, { storageSpaceIdList });
  deleteStorageSpaceList = (storageSpaceIdList: Ids) =>
    this.ask('warehouse/deleteStorageSpaceListByStat.action', asMessage, { storageSpaceIdList });
  getStorageSpaceById = (storageSpaceId: Id) =>
    this.ask('warehouse/getStorageSpaceById.action', asRecord(StorageSpace), { storageSpaceId });

  getStorageSpaceByAttr = (space: StorageSpace) =>
    this.ask(
      'warehouse/getStorageSpaceByAttr.action',
      asRecord(StorageSpace),
      fields('storageSpace', space, ['storageSpaceId', 'storageAreaId', 'owner', 'type', 'stat']),
    );

  /**
   * Sends `name` and `ordering`, which the lookup of a single space above leaves out.
   */
  getStorageSpaceList = (space: StorageSpace) =>
    this.ask(
      'warehouse/getStorageSpaceList.action',
      asList(StorageSpace),
      fields('storageSpace', space, [
        'storageSpaceId',
        'storageAreaId',
        'owner',
        'name',
        'stat',
        'ordering',
      ]),
    );
}

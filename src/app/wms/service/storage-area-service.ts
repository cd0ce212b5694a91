/*
 * Sends the requests that create, change, look up and remove storage areas. Each method hands
 * `ask` a server action, a reader that gives the reply its shape, and the parameters. `fields`
 * takes the listed properties of an area under the `storageArea` prefix, so a property that is not
 * listed does not reach the server, even when the caller has set it.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { StorageArea } from '../entity/storage-area';

@Injectable({ providedIn: 'root' })
export class StorageAreaService extends ActionService {
  createStorageArea = (area: StorageArea) =>
    this.ask(
      'warehouse/createStorageArea.action',
      asOutcome,
      fields('storageArea', area, ['owner', 'custRef', 'name', 'descri']),
    );

  /**
   * Sends what a create sends plus `storageAreaId`, which tells the server which area to change.
   */
  updateStorageArea = (area: StorageArea) =>
    this.ask(
      'warehouse/updateStorageArea.action',
      asOutcome,
      fields('storageArea', area, ['storageAreaId', 'owner', 'custRef', 'name', 'descri']),
    );

  enableStorageAreaList = (storageAreaIdList: Ids) =>
    this.ask('warehouse/enableStorageAreaList.action', asMessage, { storageAreaIdList });
  disableStorageAreaList = (storageAreaIdList: Ids) =>
    this.ask('warehouse/disableStorageAreaList.action', asMessage, { storageAreaIdList });
  deleteStorageAreaList = (storageAreaIdList: Ids) =>
    this.ask('warehouse/deleteStorageAreaListByStat.action', asMessage, { storageAreaIdList });
  getStorageAreaById = (storageAreaId: Id) =>
    this.ask('warehouse/getStorageAreaById.action', asRecord(StorageArea), { storageAreaId });

  /**
   * Unlike the list request below, this one does not send `name`, so setting a name does not
   * narrow the search.
   */
  getStorageAreaByAttr = (area: Partial<StorageArea>) =>
    this.ask(
      'warehouse/getStorageAreaByAttr.action',
      asRecord(StorageArea),
      fields('storageArea', area, ['storageAreaId', 'owner', 'type', 'stat']),
    );

  getStorageAreaList = (area: Partial<StorageArea>) =>
    this.ask(
      'warehouse/getStorageAreaList.action',
      asList(StorageArea),
      fields('storageArea', area, ['storageAreaId', 'owner', 'name', 'stat', 'ordering']),
    );
}

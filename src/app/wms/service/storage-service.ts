/*
 * Looks up storage areas, the spaces in them and the items lying in those spaces, for callers that
 * only need to read. Areas come through `StorageAreaService`, while spaces and items are asked for
 * here. A typical path goes down by id: an area's `storageAreaId` filters the spaces, and a
 * space's `storageSpaceId` filters the items.
 */
import { inject, Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { StorageArea } from '../entity/storage-area';
import { StorageSpace } from '../entity/storage-space';
import { StorageSpaceItm } from '../entity/storage-space-itm';
import { StorageAreaService } from './storage-area-service';

/** The places where goods can be put, and the goods that lie there. */
@Injectable({ providedIn: 'root' })
export class StorageService extends ActionService {
  private readonly _storageAreaService = inject(StorageAreaService);

  getStorageAreaList = (area: Partial<StorageArea>) =>
    this._storageAreaService.getStorageAreaList(area);

  getStorageSpaceList = (space: StorageSpace) =>
    this.ask(
      'warehouse/getStorageSpaceList.action',
      asList(StorageSpace),
      fields('storageSpace', space, ['storageAreaId', 'stat', 'ordering']),
    );

  getStorageSpaceItmList = (itm: StorageSpaceItm) =>
    this.ask(
      'warehouse/getStorageSpaceItmList.action',
      asList(StorageSpaceItm),
      fields('storageSpaceItm', itm, ['storageSpaceId', 'prodId', 'owner']),
    );

  /**
   * Takes the same three filters as the list above; only the action differs, so the server decides
   * which items count as available.
   */
  getStorageSpaceItmAvailableList = (itm: StorageSpaceItm) =>
    this.ask(
      'warehouse/getStorageSpaceItmAvailableList.action',
      asList(StorageSpaceItm),
      fields('storageSpaceItm', itm, ['storageSpaceId', 'prodId', 'owner']),
    );
}

import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { StorageArea } from '../entity/storage-area';
import { StorageSpace } from '../entity/storage-space';
import { StorageSpaceItm } from '../entity/storage-space-itm';
import { StorageAreaService } from './storage-area-service';

/** The places where goods can be put, and the goods that lie there. */
@Injectable({ providedIn: 'root' })
export class StorageService {
  private readonly _requestService = inject(RequestService);
  private readonly _storageAreaService = inject(StorageAreaService);

  getStorageAreaList(area: Partial<StorageArea>): Reply<StorageArea[]> {
    return this._storageAreaService.getStorageAreaList(area);
  }

  getStorageSpaceList(space: StorageSpace): Reply<StorageSpace[]> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageSpaceList.action',
      params: fields('storageSpace', space, ['storageAreaId', 'stat', 'ordering']),
      read: asList(StorageSpace),
    });
  }

  getStorageSpaceItmList(itm: StorageSpaceItm): Reply<StorageSpaceItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageSpaceItmList.action',
      params: fields('storageSpaceItm', itm, ['storageSpaceId', 'prodId', 'owner']),
      read: asList(StorageSpaceItm),
    });
  }

  getStorageSpaceItmAvailableList(itm: StorageSpaceItm): Reply<StorageSpaceItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageSpaceItmAvailableList.action',
      params: fields('storageSpaceItm', itm, ['storageSpaceId', 'prodId', 'owner']),
      read: asList(StorageSpaceItm),
    });
  }
}

import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { StorageSpace } from '../entity/storage-space';

const SPACE_FIELDS = [
  'storageAreaId',
  'owner',
  'custRef',
  'name',
  'rmk',
] satisfies (keyof StorageSpace)[];

@Injectable({ providedIn: 'root' })
export class StorageSpaceService {
  private readonly _requestService = inject(RequestService);

  createStorageSpace(space: StorageSpace): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/createStorageSpace.action',
      params: { ...fields('storageSpace', space, SPACE_FIELDS), 'storageSpace.descri': space.rmk },
      read: asOutcome,
    });
  }

  updateStorageSpace(space: StorageSpace): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/updateStorageSpace.action',
      params: fields('storageSpace', space, ['storageSpaceId', ...SPACE_FIELDS]),
      read: asOutcome,
    });
  }

  enableStorageSpaceList(storageSpaceIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/enableStorageSpaceList.action',
      params: { storageSpaceIdList },
      read: asMessage,
    });
  }

  disableStorageSpaceList(storageSpaceIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/disableStorageSpaceList.action',
      params: { storageSpaceIdList },
      read: asMessage,
    });
  }

  deleteStorageSpaceList(storageSpaceIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/deleteStorageSpaceListByStat.action',
      params: { storageSpaceIdList },
      read: asMessage,
    });
  }

  getStorageSpaceById(storageSpaceId: Id): Reply<StorageSpace> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageSpaceById.action',
      params: { storageSpaceId },
      read: asRecord(StorageSpace),
    });
  }

  getStorageSpaceByAttr(space: StorageSpace): Reply<StorageSpace> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageSpaceByAttr.action',
      params: fields('storageSpace', space, [
        'storageSpaceId',
        'storageAreaId',
        'owner',
        'type',
        'stat',
      ]),
      read: asRecord(StorageSpace),
    });
  }

  getStorageSpaceList(space: StorageSpace): Reply<StorageSpace[]> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageSpaceList.action',
      params: fields('storageSpace', space, [
        'storageSpaceId',
        'storageAreaId',
        'owner',
        'name',
        'stat',
        'ordering',
      ]),
      read: asList(StorageSpace),
    });
  }
}

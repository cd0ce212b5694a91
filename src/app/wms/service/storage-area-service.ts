import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { StorageArea } from '../entity/storage-area';

@Injectable({ providedIn: 'root' })
export class StorageAreaService {
  private readonly _requestService = inject(RequestService);

  createStorageArea(area: StorageArea): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/createStorageArea.action',
      params: fields('storageArea', area, ['owner', 'custRef', 'name', 'descri']),
      read: asOutcome,
    });
  }

  updateStorageArea(area: StorageArea): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/updateStorageArea.action',
      params: fields('storageArea', area, ['storageAreaId', 'owner', 'custRef', 'name', 'descri']),
      read: asOutcome,
    });
  }

  enableStorageAreaList(storageAreaIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/enableStorageAreaList.action',
      params: { storageAreaIdList },
      read: asMessage,
    });
  }

  disableStorageAreaList(storageAreaIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/disableStorageAreaList.action',
      params: { storageAreaIdList },
      read: asMessage,
    });
  }

  deleteStorageAreaList(storageAreaIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/deleteStorageAreaListByStat.action',
      params: { storageAreaIdList },
      read: asMessage,
    });
  }

  getStorageAreaById(storageAreaId: Id): Reply<StorageArea> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageAreaById.action',
      params: { storageAreaId },
      read: asRecord(StorageArea),
    });
  }

  getStorageAreaByAttr(area: Partial<StorageArea>): Reply<StorageArea> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageAreaByAttr.action',
      params: fields('storageArea', area, ['storageAreaId', 'owner', 'type', 'stat']),
      read: asRecord(StorageArea),
    });
  }

  getStorageAreaList(area: Partial<StorageArea>): Reply<StorageArea[]> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageAreaList.action',
      params: fields('storageArea', area, ['storageAreaId', 'owner', 'name', 'stat', 'ordering']),
      read: asList(StorageArea),
    });
  }
}

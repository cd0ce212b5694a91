import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { StorageArea } from '../entity/storage-area';

@Injectable({ providedIn: 'root' })
export class StorageAreaService {
  private readonly _requestService = inject(RequestService);

  getStorageAreaList(area: Partial<StorageArea>): Reply<StorageArea[]> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageAreaList.action',
      params: fields('storageArea', area, ['storageAreaId', 'owner', 'name', 'stat', 'ordering']),
      read: asList(StorageArea),
    });
  }
}

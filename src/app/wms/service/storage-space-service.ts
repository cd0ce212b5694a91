import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { StorageSpace } from '../entity/storage-space';

@Injectable({ providedIn: 'root' })
export class StorageSpaceService {
  private readonly _requestService = inject(RequestService);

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

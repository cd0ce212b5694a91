import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asNumber } from '@app/core/util/readers';
import { StorageSpaceItm } from '../entity/storage-space-itm';

/** Stores received goods into the spaces of a warehouse. */
@Injectable({ providedIn: 'root' })
export class StoringService {
  private readonly _requestService = inject(RequestService);

  getStorageSpaceItmListByAttr(itm: StorageSpaceItm): Reply<StorageSpaceItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageSpaceItmList.action',
      params: fields('storageSpaceItm', itm, [
        'storageSpaceItmId',
        'storageSpaceId',
        'frId',
        'prodId',
        'stat',
      ]),
      read: asList(StorageSpaceItm),
    });
  }

  getStorageSpaceItmListByReceivingTransfItmId(frId: Id): Reply<StorageSpaceItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageSpaceItmList.action',
      params: { 'storageSpaceItm.frId': frId },
      read: asList(StorageSpaceItm),
    });
  }

  getStorageSpaceItmTotalQtyByAttr(itm: StorageSpaceItm): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getStorageSpaceItmTotalQtyByAttr.action',
      params: fields('storageSpaceItm', itm, ['frId']),
      read: asNumber,
    });
  }

  addStorageSpaceItm(itm: StorageSpaceItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/addStorageSpaceItm.action',
      params: fields('storageSpaceItm', itm, ['storageSpaceId', 'frId', 'qty']),
      read: asMessage,
    });
  }

  deleteStorageSpaceItmList(storageSpaceItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/deleteStorageSpaceItmList.action',
      params: { storageSpaceItmIdList },
      read: asMessage,
    });
  }
}

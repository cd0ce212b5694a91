/*
 * Puts quantities of a received line into storage spaces, lists what has been put away and takes
 * it back out. The id of the receiving line travels as `frId`, which ties a stored item to the
 * line it came from. That id is used to add items, to list them and to total them.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asNumber } from '@app/core/util/readers';
import { StorageSpaceItm } from '../entity/storage-space-itm';

/** Stores received goods into the spaces of a warehouse. */
@Injectable({ providedIn: 'root' })
export class StoringService extends ActionService {
  getStorageSpaceItmListByAttr = (itm: StorageSpaceItm) =>
    this.ask(
      'warehouse/getStorageSpaceItmList.action',
      asList(StorageSpaceItm),
      fields('storageSpaceItm', itm, [
        'storageSpaceItmId',
        'storageSpaceId',
        'frId',
        'prodId',
        'stat',
      ]),
    );

  /**
   * Asks the same action as the method above, but with the receiving line as its one filter.
   */
  getStorageSpaceItmListByReceivingTransfItmId = (frId: Id) =>
    this.ask('warehouse/getStorageSpaceItmList.action', asList(StorageSpaceItm), {
      'storageSpaceItm.frId': frId,
    });

  /**
   * Only `frId` is sent, so the total covers the line whatever space or product the given item
   * names.
   */
  getStorageSpaceItmTotalQtyByAttr = (itm: StorageSpaceItm) =>
    this.ask(
      'warehouse/getStorageSpaceItmTotalQtyByAttr.action',
      asNumber,
      fields('storageSpaceItm', itm, ['frId']),
    );

  addStorageSpaceItm = (itm: StorageSpaceItm) =>
    this.ask(
      'warehouse/addStorageSpaceItm.action',
      asMessage,
      fields('storageSpaceItm', itm, ['storageSpaceId', 'frId', 'qty']),
    );

  deleteStorageSpaceItmList = (storageSpaceItmIdList: Ids) =>
    this.ask('warehouse/deleteStorageSpaceItmList.action', asMessage, { storageSpaceItmIdList });
}

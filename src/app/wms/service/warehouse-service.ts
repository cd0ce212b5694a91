import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Warehouse } from '../entity/warehouse';

@Injectable({ providedIn: 'root' })
export class WarehouseService {
  private readonly _requestService = inject(RequestService);

  createWarehouse(warehouse: Warehouse): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/createWarehouse.action',
      params: fields('warehouse', warehouse, ['name', 'type', 'descri']),
      read: asOutcome,
    });
  }

  updateWarehouse(warehouse: Warehouse): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/updateWarehouse.action',
      params: fields('warehouse', warehouse, ['warehouseId', 'name', 'type', 'descri']),
      read: asOutcome,
    });
  }

  enableWarehouseList(warehouseIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/enableWarehouseList.action',
      params: { warehouseIdList },
      read: asMessage,
    });
  }

  disableWarehouseList(warehouseIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/disableWarehouseList.action',
      params: { warehouseIdList },
      read: asMessage,
    });
  }

  deleteWarehouseList(warehouseIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/deleteWarehouseListByStat.action',
      params: { warehouseIdList },
      read: asMessage,
    });
  }

  getWarehouseById(warehouseId: Id): Reply<Warehouse> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getWarehouseById.action',
      params: { warehouseId },
      read: asRecord(Warehouse),
    });
  }

  getWarehouseByAttr(warehouse: Warehouse): Reply<Warehouse> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getWarehouseByAttr.action',
      params: fields('warehouse', warehouse, ['warehouseId', 'owner', 'type', 'stat']),
      read: asRecord(Warehouse),
    });
  }

  getWarehouseListByAttr(warehouse: Warehouse): Reply<Warehouse[]> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getWarehouseList.action',
      params: fields('warehouse', warehouse, ['warehouseId', 'owner', 'type', 'stat']),
      read: asList(Warehouse),
    });
  }
}

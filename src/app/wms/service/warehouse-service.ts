import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { Warehouse } from '../entity/warehouse';

@Injectable({ providedIn: 'root' })
export class WarehouseService {
  private readonly _requestService = inject(RequestService);

  getWarehouseListByAttr(warehouse: Warehouse): Reply<Warehouse[]> {
    return this._requestService.requestByPostWithToken({
      url: 'warehouse/getWarehouseList.action',
      params: fields('warehouse', warehouse, ['warehouseId', 'owner', 'type', 'stat']),
      read: asList(Warehouse),
    });
  }
}

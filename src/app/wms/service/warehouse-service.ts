/*
 * Sends the requests that create, change, look up and remove warehouses. Changes to a single
 * warehouse are read with `asOutcome`, changes to a list of ids with `asMessage`, and lookups with
 * `asRecord` or `asList`. Only the properties named in a method's list are sent, under the
 * `warehouse` prefix.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Warehouse } from '../entity/warehouse';

@Injectable({ providedIn: 'root' })
export class WarehouseService extends ActionService {
  createWarehouse = (warehouse: Warehouse) =>
    this.ask(
      'warehouse/createWarehouse.action',
      asOutcome,
      fields('warehouse', warehouse, ['name', 'type', 'descri']),
    );

  /**
   * The id goes along with the properties of a create, so that the server knows which warehouse to
   * change.
   */
  updateWarehouse = (warehouse: Warehouse) =>
    this.ask(
      'warehouse/updateWarehouse.action',
      asOutcome,
      fields('warehouse', warehouse, ['warehouseId', 'name', 'type', 'descri']),
    );

  enableWarehouseList = (warehouseIdList: Ids) =>
    this.ask('warehouse/enableWarehouseList.action', asMessage, { warehouseIdList });
  disableWarehouseList = (warehouseIdList: Ids) =>
    this.ask('warehouse/disableWarehouseList.action', asMessage, { warehouseIdList });
  deleteWarehouseList = (warehouseIdList: Ids) =>
    this.ask('warehouse/deleteWarehouseListByStat.action', asMessage, { warehouseIdList });
  getWarehouseById = (warehouseId: Id) =>
    this.ask('warehouse/getWarehouseById.action', asRecord(Warehouse), { warehouseId });

  getWarehouseByAttr = (warehouse: Warehouse) =>
    this.ask(
      'warehouse/getWarehouseByAttr.action',
      asRecord(Warehouse),
      fields('warehouse', warehouse, ['warehouseId', 'owner', 'type', 'stat']),
    );

  /**
   * Filters by the same four properties as the lookup above, but reads a list. Neither sends a
   * name or an ordering.
   */
  getWarehouseListByAttr = (warehouse: Warehouse) =>
    this.ask(
      'warehouse/getWarehouseList.action',
      asList(Warehouse),
      fields('warehouse', warehouse, ['warehouseId', 'owner', 'type', 'stat']),
    );
}

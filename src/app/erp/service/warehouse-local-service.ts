/*
 * Answers queries for warehouses, their areas and their spaces from the device's copy, and asks
 * the server only if `find` gives undefined. The copy is matched on a few picked fields with the
 * ordering passed apart, while the server gets the caller's whole object. A query for areas can
 * also start a refill, which renews all three tables.
 */
import { inject, Injectable } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { StorageArea } from '@app/wms/entity/storage-area';
import { StorageSpace } from '@app/wms/entity/storage-space';
import { Warehouse } from '@app/wms/entity/warehouse';
import { StorageAreaService } from '@app/wms/service/storage-area-service';
import { StorageSpaceService } from '@app/wms/service/storage-space-service';
import { WarehouseService } from '@app/wms/service/warehouse-service';
import { LocalDataService } from './local-data-service';

/**
 * Warehouses, areas and spaces from the device's copy, or from the server if the copy has no match.
 */
@Injectable({ providedIn: 'root' })
export class WarehouseLocalService {
  private readonly _localDataService = inject(LocalDataService);
  private readonly _storageAreaService = inject(StorageAreaService);
  private readonly _storageSpaceService = inject(StorageSpaceService);
  private readonly _warehouseService = inject(WarehouseService);

  getWarehouseListByAttr(warehouse: Warehouse): Reply<Warehouse[]> {
    const { owner, type, stat, ordering } = warehouse;
    // An empty array is truthy, so only an undefined result leads to the server.
    const found = this._localDataService.find('warehouse', { owner, type, stat }, { ordering });
    return found ? answer(found) : this._warehouseService.getWarehouseListByAttr(warehouse);
  }

  /** A copy that lacks the server's areas is out of date, so it is filled anew. */
  async getStorageAreaListByAttr(area: Partial<StorageArea>): Reply<StorageArea[]> {
    const { owner, type, stat, ordering } = area;
    const found = this._localDataService.find('storageArea', { owner, type, stat }, { ordering });
    if (found) return answer(found);
    const result = await this._storageAreaService.getStorageAreaList(area);
    // Reached only when the copy had no match. If the server sends 3 areas, an existing copy must
    // be stale; if it sends none, or no data at all, the copy is left alone.
    const isOutdated = this._localDataService.has('storageArea') && result.data?.length;
    // Not awaited, so the caller gets the server's rows without waiting for three tables to load.
    if (isOutdated) void this.updateWarehouseData();
    return result;
  }

  getStorageSpaceListByAttr(space: StorageSpace): Reply<StorageSpace[]> {
    const { storageAreaId, owner, type, stat, ordering } = space;
    const criteria = { storageAreaId, owner, type, stat };
    const found = this._localDataService.find('storageSpace', criteria, { ordering });
    return found ? answer(found) : this._storageSpaceService.getStorageSpaceList(space);
  }

  /**
   * The tables are filled one after another, so a refill that rejects keeps the later ones from
   * starting.
   */
  async updateWarehouseData(): Promise<void> {
    await this._localDataService.refill('warehouse');
    await this._localDataService.refill('storageArea');
    await this._localDataService.refill('storageSpace');
  }
}

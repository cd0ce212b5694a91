/*
 * Shows a warehouse and its storage areas, with a card for each area that reads the area's spaces.
 * Loading goes in stages: first the warehouse, then the areas from onLoaded, then the spaces in
 * their cards.
 */
import { Component, inject } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { Warehouse } from '@app/wms/entity/warehouse';
import { StorageAreaService } from '@app/wms/service/storage-area-service';
import { WarehouseService } from '@app/wms/service/warehouse-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { StorageAreaCard } from './storage-area-card';

/** A warehouse with its areas and their spaces. */
@Component({
  selector: 'wh-detail',
  templateUrl: './wh-detail.html',
  imports: [kit, DetailLine, StorageAreaCard],
})
export class WHDetail extends DetailPage<Warehouse> {
  private readonly warehouseService = inject(WarehouseService);
  private readonly storageAreaService = inject(StorageAreaService);

  warehouseId: Needed<Id>;
  /**
   * The request sits in a function so that warehouseId is read when load is called; the param
   * isn't set yet while the instance is being built.
   */
  protected readonly storageAreaList = new Loader(() =>
    this.storageAreaService.getStorageAreaList({
      owner: this.warehouseId,
      ordering: ' storageArea.name ASC ',
    }),
  );

  protected read() {
    return this.warehouseService.getWarehouseByAttr({ warehouseId: this.warehouseId });
  }

  protected override onLoaded(): Promise<void> {
    return this.storageAreaList.load();
  }

  async gotoAddStorageArea(): Promise<void> {
    const { warehouseId } = this;
    // Loading the page again also renews the areas through onLoaded, so a new one appears. A
    // dismissed form causes no reload.
    if (await this.navigation.modal('StorageAreaCreate', { warehouseId })) await this.load();
  }
}

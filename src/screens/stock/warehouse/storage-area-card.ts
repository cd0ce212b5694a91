/*
 * Shows one storage area with its spaces and lets the user change both. The area is handed in by
 * the parent, and its id is the key by which the spaces are read. Status changes, deletions and
 * edits end in reloadScreen once they succeed, because reading the spaces again would not renew
 * the area itself.
 */
import { Component, inject, Input } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { isDisable, isEnable } from '@app/core/entity/status-rules';
import { Id } from '@app/core/util/fields';
import { StorageArea } from '@app/wms/entity/storage-area';
import { StorageSpace } from '@app/wms/entity/storage-space';
import { StorageAreaService } from '@app/wms/service/storage-area-service';
import { StorageSpaceService } from '@app/wms/service/storage-space-service';
import { RowOption } from '@screens/base/list/row-option';
import { statusOptions } from '@screens/base/list/status-options';
import { Piece } from '@screens/base/loading/piece';
import { RowOptions } from '@screens/shared/list/row-options';
import { kit } from '@screens/shared/page/kit';

/** One area in a warehouse's detail, with its spaces. */
@Component({
  selector: 'storage-area-card',
  templateUrl: './storage-area-card.html',
  styleUrl: './storage-area-card.css',
  imports: [kit, RowOptions],
})
export class StorageAreaCard extends Piece<StorageSpace[]> {
  private readonly storageAreaService = inject(StorageAreaService);
  private readonly storageSpaceService = inject(StorageSpaceService);

  @Input({ required: true }) area!: StorageArea;
  protected readonly isEnable = isEnable;
  protected readonly isDisable = isDisable;

  /**
   * The callbacks given to statusOptions ignore the row, since the card loads again instead of
   * altering the row in place.
   */
  protected readonly options: RowOption<StorageSpace>[] = [
    { text: 'Edit', run: ({ storageSpaceId }) => this.gotoEditStorageSpace(storageSpaceId) },
    ...statusOptions<StorageSpace>(
      { change: (_, reply) => this.change(reply), remove: (reply) => this.change(reply) },
      {
        enable: (space) => this.storageSpaceService.enableStorageSpaceList(space.storageSpaceId),
        disable: (space) => this.storageSpaceService.disableStorageSpaceList(space.storageSpaceId),
        delete: (space) => this.storageSpaceService.deleteStorageSpaceList(space.storageSpaceId),
      },
    ),
  ];

  /**
   * This is the area's own id, whereas area.owner is the id of the warehouse. It is a getter
   * because the input isn't set yet while the instance is being built.
   */
  get owner(): Id {
    return this.area.storageAreaId;
  }

  protected read(storageAreaId: number) {
    const ordering = ' storageSpace.name ASC ';
    return this.storageSpaceService.getStorageSpaceList({ storageAreaId, ordering });
  }

  protected enableStorageArea(): Promise<void> {
    return this.change(this.storageAreaService.enableStorageAreaList(this.owner));
  }

  protected disableStorageArea(): Promise<void> {
    return this.change(this.storageAreaService.disableStorageAreaList(this.owner));
  }

  protected gotoAddStorageSpace(): Promise<void> {
    // Without an id the form begins a new space instead of fetching one.
    return this.gotoEditStorageSpace(undefined);
  }

  private async change(reply: Reply): Promise<void> {
    // Reloads only if run reports success, so a failed request leaves the screen as it is.
    if (await this.run(reply)) await this.reloadScreen();
  }

  private async gotoEditStorageSpace(storageSpaceId: Id): Promise<void> {
    // The form needs both parents of a space: for area 5 in warehouse 2 it gets warehouseId 2 and
    // storageAreaId 5.
    const { owner: warehouseId, storageAreaId } = this.area;
    const params = { warehouseId, storageAreaId, storageSpaceId };
    // A dismissed form gives nothing truthy, which spares the reload.
    if (await this.navigation.modal('StorageSpaceCreate', params)) await this.reloadScreen();
  }
}

import { Component, Input } from '@angular/core';
import { answer } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { Id } from '@app/core/util/fields';
import { StorageSpace } from '@app/wms/entity/storage-space';
import { StorageSpaceItm } from '@app/wms/entity/storage-space-itm';
import { StorageService } from '@app/wms/service/storage-service';
import { preload } from '@screens/base/loading/loader';
import { FormChoice } from '../form/form-choice';

const { COMMON_ACTIVE: stat } = StatusParam;

/** Two lines of a form: an active area of a warehouse, and an active space of that area. */
@Component({
  selector: 'space-choice',
  imports: [FormChoice],
  template: `
    <form-choice
      label="Storage Area"
      key="storageAreaId"
      text="name"
      [options]="storageAreaList"
      [value]="place.storageAreaId"
      (valueChange)="changeStorageArea($event)"
    />
    <form-choice
      label="Storage Space"
      key="storageSpaceId"
      text="name"
      [options]="storageSpaceList"
      [value]="place.storageSpaceId"
      (valueChange)="place.storageSpaceId = $event ?? 0"
    />
  `,
})
export class SpaceChoice {
  @Input({ required: true }) warehouseId: Id;
  /** Takes the two choices. Those that it holds at first are shown. */
  @Input({ required: true }) place!: Pick<StorageSpaceItm, 'storageAreaId' | 'storageSpaceId'>;
  /** Who is asked for the lists: the server, or the device's copy. */
  @Input({ required: true }) source!: Pick<
    StorageService,
    'getStorageAreaList' | 'getStorageSpaceList'
  >;

  protected readonly storageAreaList = preload(() => {
    const query = { owner: this.warehouseId, stat, ordering: ' storageArea.name ASC ' };
    return query.owner ? this.source.getStorageAreaList(query) : answer([]);
  });
  protected readonly storageSpaceList = preload<StorageSpace[]>(() => {
    const { storageAreaId } = this.place;
    const query = { storageAreaId, stat, ordering: ' storageSpace.name ASC ' };
    return storageAreaId ? this.source.getStorageSpaceList(query) : answer([]);
  });

  protected changeStorageArea(storageAreaId = 0): Promise<void> {
    Object.assign(this.place, { storageAreaId, storageSpaceId: 0 });
    this.storageSpaceList.clear();
    return this.storageSpaceList.load();
  }
}

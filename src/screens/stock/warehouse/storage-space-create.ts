/*
 * Creates a storage space in an area or edits an existing one, using the same template as the form
 * for areas. A space has two parents: the warehouse becomes its owner, and the area is kept in
 * storageAreaId.
 */
import { Component, inject } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { StorageSpace } from '@app/wms/entity/storage-space';
import { StorageSpaceService } from '@app/wms/service/storage-space-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'storage-space-create',
  templateUrl: './storage-form.html',
  imports: [kit, formKit],
})
export class StorageSpaceCreate extends FormPage<StorageSpace> {
  private readonly storageSpaceService = inject(StorageSpaceService);
  protected readonly title = 'Storage Space';
  protected readonly descriptionField = 'rmk';

  warehouseId: Needed<Id>;
  storageAreaId: Needed<Id>;
  storageSpaceId: Id;

  protected read() {
    const { warehouseId: owner, storageAreaId, storageSpaceId } = this;
    // With warehouse 2, area 5 and no storageSpaceId, the blank record starts with owner 2 and
    // storageAreaId 5, so creating it sends both.
    const space: StorageSpace = { ...new StorageSpace(), owner, storageAreaId, storageSpaceId };
    return storageSpaceId
      ? this.storageSpaceService.getStorageSpaceByAttr(space)
      : this.begin(space);
  }

  protected write(space: StorageSpace) {
    // The id in the record decides here, not the param, so the choice follows what was loaded or
    // begun.
    return space.storageSpaceId
      ? this.storageSpaceService.updateStorageSpace(space)
      : this.storageSpaceService.createStorageSpace(space);
  }
}

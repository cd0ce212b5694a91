/*
 * Creates a storage area in a warehouse or edits an existing one. With a storageAreaId the record
 * is fetched, without one a blank record begins, and on saving the id in the record decides
 * between update and create.
 */
import { Component, inject } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { StorageArea } from '@app/wms/entity/storage-area';
import { StorageAreaService } from '@app/wms/service/storage-area-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'storage-area-create',
  templateUrl: './storage-form.html',
  imports: [kit, formKit],
})
export class StorageAreaCreate extends FormPage<StorageArea> {
  private readonly storageAreaService = inject(StorageAreaService);
  protected readonly title = 'Storage Area';
  /**
   * The template is shared with the form for storage spaces, where the description is held in
   * 'rmk', so each form names its own field.
   */
  protected readonly descriptionField = 'descri';

  warehouseId: Needed<Id>;
  storageAreaId: Id;

  protected read() {
    const { warehouseId: owner, storageAreaId } = this;
    // One object serves both cases: as the query for an existing area, or as the start of a new
    // one that already has its warehouse as owner.
    const area: StorageArea = { ...new StorageArea(), owner, storageAreaId };
    return storageAreaId ? this.storageAreaService.getStorageAreaByAttr(area) : this.begin(area);
  }

  protected write(area: StorageArea) {
    return area.storageAreaId
      ? this.storageAreaService.updateStorageArea(area)
      : this.storageAreaService.createStorageArea(area);
  }
}

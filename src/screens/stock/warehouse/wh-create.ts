/*
 * Creates a warehouse or edits an existing one, and the list of warehouses opens it for both. An
 * id given as param makes it fetch the record, while without one it begins an empty record. Saving
 * looks at the id in the record itself to choose between update and create.
 */
import { Component, inject } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Warehouse } from '@app/wms/entity/warehouse';
import { WarehouseService } from '@app/wms/service/warehouse-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({ selector: 'wh-create', templateUrl: './wh-create.html', imports: [kit, formKit] })
export class WHCreate extends FormPage<Warehouse> {
  private readonly warehouseService = inject(WarehouseService);

  warehouseId: Id;
  protected readonly types: { code?: number; text: string }[] = [
    { code: TypeParam.WAREHOUSE_T_STORAGE, text: 'Storage' },
    { code: TypeParam.WAREHOUSE_T_COMMON, text: 'Common' },
  ];

  protected read() {
    const { warehouseId } = this;
    // Only the id is needed to fetch. A new warehouse gets no owner from this form, unlike a new
    // area or space.
    return warehouseId
      ? this.warehouseService.getWarehouseByAttr({ warehouseId })
      : this.begin(new Warehouse());
  }

  protected write(warehouse: Warehouse) {
    return warehouse.warehouseId
      ? this.warehouseService.updateWarehouse(warehouse)
      : this.warehouseService.createWarehouse(warehouse);
  }
}

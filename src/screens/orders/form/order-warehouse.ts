/*
 * Offers the active warehouses of the session's owner and writes the chosen id straight into the
 * address that the parent passed in. There is no output event, so the parent finds the choice in
 * that same object.
 */
import { Component, inject, Input } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Warehouse } from '@app/wms/entity/warehouse';
import { WarehouseService } from '@app/wms/service/warehouse-service';
import { preload } from '@screens/base/loading/loader';
import { FormChoice } from '@screens/shared/form/form-choice';

/** Which of the company's warehouses receives the goods. */
@Component({
  selector: 'order-warehouse',
  imports: [FormChoice],
  template: `
    <div class="card">
      <form-choice
        label="Warehouse"
        key="warehouseId"
        text="name"
        [options]="currWarehouseList"
        [(value)]="addr.warehouseId"
      />
    </div>
  `,
})
export class OrderWarehouse {
  private readonly warehouseService = inject(WarehouseService);
  private readonly owner = inject(ShareDataService).userSession.owner;
  @Input({ required: true }) addr!: TransfAddr;
  /**
   * Inputs aren't set yet while fields are initialised, so addr is touched only in the callback
   * that gets the list.
   */
  protected readonly currWarehouseList = preload(
    () =>
      this.warehouseService.getWarehouseListByAttr({
        owner: this.owner,
        stat: StatusParam.COMMON_ACTIVE,
      }),
    (warehouses) => this.chooseDefault(warehouses),
  );

  /** The first storage warehouse is the default. */
  private chooseDefault(warehouses: Warehouse[]): void {
    const storage = warehouses.find(({ type }) => type === TypeParam.WAREHOUSE_T_STORAGE);
    // Keeps an id that is already there. Without one, a list of warehouse 5 of another type and
    // storage warehouse 8 gives 8, and a list without storage gives 0.
    this.addr.warehouseId ||= storage?.warehouseId ?? 0;
  }
}

import { inject, Injectable } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { Warehouse } from '@app/wms/entity/warehouse';
import { PickingService } from '@app/wms/service/picking-service';
import { WarehouseService } from '@app/wms/service/warehouse-service';
import { Requester } from '@screens/base/page/requester';

/** Asks in which warehouse a delivery order is picked, and opens its picking. A screen provides it. */
@Injectable()
export class PickingChoice extends Requester {
  private readonly pickingService = inject(PickingService);
  private readonly warehouseService = inject(WarehouseService);
  private readonly shareDataService = inject(ShareDataService);

  async showWarehouseListUI(prodTransf: ProdTransf): Promise<void> {
    const { owner } = this.shareDataService.userSession;
    const query = { owner, stat: StatusParam.COMMON_ACTIVE };
    const warehouses = await this.run(this.warehouseService.getWarehouseListByAttr(query));
    if (!warehouses) return;
    await this.dialogs.choose(
      warehouses.map((warehouse) => ({
        text: warehouse.name ?? '',
        isName: true,
        run: () => this.gotoPicking(prodTransf, warehouse),
      })),
    );
  }

  private async gotoPicking(
    { prodTransfId }: ProdTransf,
    { warehouseId }: Warehouse,
  ): Promise<void> {
    if (!(await this.run(this.pickingService.gotoPickingByAuto(prodTransfId, warehouseId)))) return;
    await this.navigation.push('DOPicking', { prodTransfId, warehouseId });
  }
}

/*
 * Prepares a storage entry for a received line and saves it. Reading the form fetches the line,
 * looks for a place that already holds the same product, and begins the record with the pending
 * quantity and that place. The user can then change the entry before it is written. The same area
 * and space requests serve both the search for a place and the form's choice of one.
 */
import { Component, inject } from '@angular/core';
import { dataOf, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { Id } from '@app/core/util/fields';
import { WarehouseLocalService } from '@app/erp/service/warehouse-local-service';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfItm } from '@app/wms/entity/prod-transf-itm';
import { StorageSpaceItm } from '@app/wms/entity/storage-space-itm';
import { ProdTransfItmService } from '@app/wms/service/prod-transf-itm-service';
import { StoringService } from '@app/wms/service/storing-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { SpaceChoice } from '@screens/shared/stock/space-choice';

/** Puts so much of a received line into a storage space of the receiving warehouse. */
@Component({
  selector: 'do-receiving-itm-edit',
  templateUrl: './do-receiving-itm-edit.html',
  imports: [SpaceChoice, formKit, kit],
})
export class DOReceivingItmEdit extends FormPage<StorageSpaceItm> {
  private readonly prodTransfItmService = inject(ProdTransfItmService);
  private readonly storingService = inject(StoringService);
  private readonly warehouseLocalService = inject(WarehouseLocalService);

  /** The goods receipt, its receiving order, and the line of that. */
  prodTransf!: Needed<ProdTransf>;
  recevingTrans?: ProdTransf;
  prodTransfItmId: Needed<Id>;
  /**
   * Worked out by the screen that opens this one: with 10 received and 4 stored already, it is 6,
   * and the form starts with that quantity.
   */
  pendingStorageQty!: Needed<number>;

  protected readonly places: SpaceChoice['source'] = {
    getStorageAreaList: (area) => this.warehouseLocalService.getStorageAreaListByAttr(area),
    getStorageSpaceList: (space) => this.warehouseLocalService.getStorageSpaceListByAttr(space),
  };

  protected async read(): Reply<StorageSpaceItm> {
    const line = await dataOf(this.prodTransfItmService.getProdTransfItmById(this.prodTransfItmId));
    // Without a suggestion both ids become 0, so the form opens with no place chosen.
    const { storageAreaId = 0, storageSpaceId = 0 } =
      (await this.autoSelectStorageSpace(line)) ?? {};
    // The entry is tied to the received line through frId; the product name is copied along with
    // it.
    return this.begin({
      ...new StorageSpaceItm(),
      frId: line.prodTransfItmId,
      prodName: line.prodName,
      qty: this.pendingStorageQty,
      storageAreaId,
      storageSpaceId,
    });
  }

  /** An active place of the receiving warehouse where the product lies already. */
  private async autoSelectStorageSpace({
    prodId,
  }: ProdTransfItm): Promise<StorageSpaceItm | undefined> {
    const owner = this.prodTransf.toWarehouseId;
    // Without a receiving warehouse there is nothing to narrow the places by, so none is suggested
    // and no request is sent.
    if (!owner) return undefined;
    const active = { owner, stat: StatusParam.COMMON_ACTIVE };
    // The suggestion is only a convenience, so a reply without data counts as an empty list here
    // and leads to no suggestion. The three requests don't need each other's results and run side
    // by side.
    const [{ data: areas = [] }, { data: spaces = [] }, { data: stored = [] }] = await Promise.all([
      this.places.getStorageAreaList(active),
      this.places.getStorageSpaceList(active),
      this.storingService.getStorageSpaceItmListByAttr({ ...new StorageSpaceItm(), prodId }),
    ]);
    // Both the area and the space must be active, and the first match in the server's order wins.
    // With active area 4 and active spaces 8 and 9, a product stored in area 3, space 8 and in
    // area 4, space 9 gets the second place.
    return stored.find(
      (place) =>
        areas.some(({ storageAreaId }) => storageAreaId === place.storageAreaId) &&
        spaces.some(({ storageSpaceId }) => storageSpaceId === place.storageSpaceId),
    );
  }

  protected write(storageSpaceItm: StorageSpaceItm): Reply {
    return this.storingService.addStorageSpaceItm(storageSpaceItm);
  }
}

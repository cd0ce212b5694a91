import { Directive, inject } from '@angular/core';
import { fields, Id, Params } from '@app/core/util/fields';
import { Invt } from '@app/wms/entity/invt';
import { StorageLog } from '@app/wms/entity/storage-log';
import { StorageSpaceItm } from '@app/wms/entity/storage-space-itm';
import { InvtService } from '@app/wms/service/invt-service';
import { StorageService } from '@app/wms/service/storage-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { SpaceChoice } from '@screens/shared/stock/space-choice';

/** The imports of the components that share `stock-change.html`. */
export const stockChangeKit = [kit, formKit, SpaceChoice] as const;

/** Adds to a stock record by hand, or takes from it. */
@Directive()
export abstract class StockChange extends FormPage<Invt> {
  protected readonly invtService = inject(InvtService);
  protected readonly storageService = inject(StorageService);

  invtId: Needed<Id>;
  readonly log = new StorageLog();

  /** The quantity, and the batch that it makes or comes from. */
  abstract readonly goods: { qty?: number; batchRef: string; date1: string };
  protected abstract readonly wording: { heading: string; text: string };
  protected readonly asksForBatch: boolean = true;
  /** Takes the storage space, on the forms that ask for one. */
  protected readonly place?: StorageSpaceItm;

  /** What is posted is a movement, and the stock record is only read. */
  protected override isStored = false;

  protected read() {
    return this.invtService.getInvtById(this.invtId);
  }
}

export const ADD = { heading: 'Add Inventory', text: 'Add' };
export const DECREASE = { heading: 'Decrease Inventory', text: 'Decrease' };

/** The same for a warehouse's record, whose goods lie in a storage space. */
@Directive()
export abstract class WarehouseStockChange extends StockChange {
  readonly goods = new StorageSpaceItm();
  protected override readonly place = this.goods;

  protected override read() {
    return this.invtService.getInvtWarehouseById(this.invtId);
  }

  protected paramsFor(invt: Invt): Params {
    return {
      ...fields('invt', invt, ['invtId']),
      ...fields('storageLog', this.log, ['text1', 'rmk']),
      ...fields('storageSpaceItm', this.goods, ['qty', 'storageSpaceId', 'batchRef', 'date1']),
    };
  }
}

/*
 * Fills the shared stock list with the warehouses' records.
 */
import { Component } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { isWarehouseRefundInvt } from '@app/erp/entity/type-labels';
import { Invt } from '@app/wms/entity/invt';
import { SearchBox } from '@screens/shared/list/search-box';
import { kit } from '@screens/shared/page/kit';
import { StockList } from './stock-list';

/** The stock of each warehouse. */
@Component({
  selector: 'invt-mgt-for-wh',
  templateUrl: './stock-list.html',
  imports: [kit, SearchBox],
})
export class InvtMgtForWH extends StockList {
  protected readonly title = 'Warehouse Inventory';
  protected readonly isRefund = isWarehouseRefundInvt;

  protected fetch(query: Invt) {
    return this.invtService.getInvtWarehouseListByAttr(query);
  }

  /**
   * `whInvt` makes the detail read the id as that of a warehouse's record. Without it the
   * company's record would be asked for.
   */
  gotoInvtDetail(invtId: Id): Promise<void> {
    return this.navigation.flip('InvtDetailForWH', { invtId, whInvt: true });
  }

  /**
   * The same product can lie in several warehouses, and the owner's name tells its rows apart.
   */
  protected override details(invt: Invt) {
    return [...super.details(invt), invt.ownerName];
  }
}

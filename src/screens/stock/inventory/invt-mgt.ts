/*
 * Fills the shared stock list with the company's own records. Search, scan and paging come from
 * the base class.
 */
import { Component } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { isRefundInvt } from '@app/erp/entity/type-labels';
import { Invt } from '@app/wms/entity/invt';
import { SearchBox } from '@screens/shared/list/search-box';
import { kit } from '@screens/shared/page/kit';
import { StockList } from './stock-list';

/** The company's stock. */
@Component({ selector: 'invt-mgt', templateUrl: './stock-list.html', imports: [kit, SearchBox] })
export class InvtMgt extends StockList {
  protected readonly title = 'Inventory';
  protected readonly isRefund = isRefundInvt;

  protected fetch(query: Invt) {
    return this.invtService.getInvtListByAttr(query);
  }

  /**
   * `whInvt: false` makes the detail read the company's record, with its batches instead of
   * storage spaces.
   */
  gotoInvtDetail(invtId: Id): Promise<void> {
    return this.navigation.flip('InvtDetail', { invtId, whInvt: false });
  }
}

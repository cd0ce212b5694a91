/*
 * Lists pick orders and lets the user open, cancel or delete one. The inherited list page works
 * from the query and options given here and calls the fetch method for its rows. Cancelling and
 * deleting both send their request through one inherited helper, while opening moves on to the
 * detail screen.
 */
import { Component, inject } from '@angular/core';
import { isPickTransCancelable, isPickTransDeleteable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { PickTrans } from '@app/wms/entity/pick-trans';
import { PickingService } from '@app/wms/service/picking-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The company's pick orders, the newest first. */
@Component({
  selector: 'picking-mgt',
  templateUrl: './picking-mgt.html',
  imports: [FilterButton, kit],
})
export class PickingMgt extends ListPage<PickTrans, void, PickTrans> {
  private readonly pickingService = inject(PickingService);

  /**
   * Starts from a real PickTrans, so the entity's own initial values stay in the query, and then
   * sets the order and the size over them.
   */
  readonly query = Object.assign(new PickTrans(), {
    ordering: ' pickTrans.transDate DESC ',
    size: 10,
  });

  override readonly options: RowOption<PickTrans>[] = [
    {
      text: 'Cancel',
      color: 'danger',
      show: isPickTransCancelable,
      // An arrow function keeps "this" bound to the screen when the option is run from elsewhere.
      run: (row) => this.cancelPickTrans(row),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: isPickTransDeleteable,
      run: (row) => this.deletePickTrans(row),
    },
  ];
  protected readonly day = ({ transDate }: PickTrans) => getDisplayDayFromDB(transDate);

  protected fetch(query: PickTrans) {
    return this.pickingService.getPickTransListByAttr(query);
  }

  /**
   * Hands over the id alone; the detail screen reads the order again by it, so it doesn't depend
   * on a row that may be out of date.
   */
  protected gotoPickingDetail({ pickTransId }: PickTrans): Promise<void> {
    return this.navigation.push('PickingDetail', { pickTransId });
  }

  /**
   * Expects a row that passed the cancel rule above, as nothing is checked again here before the
   * request goes out.
   */
  private cancelPickTrans({ pickTransId }: PickTrans): Promise<void> {
    return this.changeAndLoad(this.pickingService.disablePickTransList(pickTransId));
  }

  private deletePickTrans({ pickTransId }: PickTrans): Promise<void> {
    return this.changeAndLoad(this.pickingService.deletePickTransList(pickTransId));
  }
}

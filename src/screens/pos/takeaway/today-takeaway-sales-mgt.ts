/*
 * Lists today's paid takeaway orders in three segments, one for each stage of the work. The chosen
 * segment is kept in `dataType`, which decides both the query that `fetch` sends and the options a
 * row offers. Cooking and delivering go through `changeAndRefresh`, since they can move an order
 * out of the segment on view. A scanned code leads straight to an order's detail.
 */
import { Component, inject } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isTakeawayProdTransCookable,
  isTakeawayProdTransDeliveriable,
} from '@app/core/entity/status-rules';
import { PrinterService } from '@app/erp/service/printer-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { TakeawayTransService } from '@app/oms/service/takeaway-trans-service';
import { RowOption } from '@screens/base/list/row-option';
import { OrderTitle } from '@screens/shared/document/order-title';
import { kit } from '@screens/shared/page/kit';
import { Segment, SegmentBar } from '@screens/shared/page/segment-bar';
import { GuestOrderList } from '../guest-order/guest-order-list';
import { wholeToday } from '../queries';

type Stage = 'cook' | 'pendingDlvy' | 'dlvy';

const { TRANS_WAITING_DLV, TRANS_DLV, MNY_FINISH } = StatusParam;

/** Today's paid takeaway orders, from the kitchen to their delivery. */
@Component({
  selector: 'today-takeaway-sales-mgt',
  templateUrl: './today-takeaway-sales-mgt.html',
  imports: [kit, SegmentBar, OrderTitle],
})
export class TodayTakeawaySalesMgt extends GuestOrderList {
  private readonly takeawayService = inject(TakeawayTransService);
  private readonly printerService = inject(PrinterService);

  protected dataType: Stage = 'cook';
  protected readonly segments: Segment<Stage>[] = [
    { value: 'cook', text: 'Pending Cook' },
    { value: 'pendingDlvy', text: 'Pending Delivered' },
    { value: 'dlvy', text: 'Delivered' },
  ];
  override readonly options: RowOption<ProdTrans>[] = [
    {
      text: 'Cooking',
      // `dataType` is read when the option is checked, not when the list is built, so the same
      // options serve all three segments.
      show: (order) => this.dataType === 'cook' && isTakeawayProdTransCookable(order),
      run: (order) => this.cookingTakewawySalesProdTrans(order),
    },
    {
      text: 'As Delivered',
      show: (order) => this.dataType === 'pendingDlvy' && isTakeawayProdTransDeliveriable(order),
      run: (order) => this.deliveredTakeawaySalesProdTrans(order),
    },
    { text: 'Print', color: 'medium', run: (order) => this.gotoPrintOrder(order) },
  ];

  protected fetch(page: BaseEntity) {
    const { takeawayService, dataType } = this;
    // The order of the spreads matters: the range of today and the payment state replace the same
    // fields of `page`, while its other fields stay as they are.
    const paid = { ...page, ...wholeToday(), statMny: MNY_FINISH };
    // This stage has a query of its own and passes no `stat`, so it must return before the status
    // is chosen below.
    if (dataType === 'pendingDlvy')
      return takeawayService.getTakeawaySaleProdTransListForDelivered(paid);
    // Just two stages get here: 'cook' asks for TRANS_WAITING_DLV and 'dlvy' for TRANS_DLV.
    const stat = dataType === 'cook' ? TRANS_WAITING_DLV : TRANS_DLV;
    return takeawayService.getTakeawaySaleProdTransList({ ...paid, stat });
  }

  protected choose(stage: Stage): Promise<void> {
    // Must come before the load, because `fetch` reads the stage from this field.
    this.dataType = stage;
    return this.load();
  }

  protected async openScanAction(): Promise<void> {
    const custRef = await this.scanner.scan();
    // A scan without a result ends here, before any request is made.
    if (!custRef) return;
    const order = await this.run(this.prodTransService.getProdTransByAttr({ ref: '', custRef }));
    // Without an order from the lookup the list stays on view.
    if (order) await this.gotoTakeawaySalesDetail(order);
  }

  protected gotoTakeawaySalesDetail(order: ProdTrans): Promise<void> {
    return this.openDetail('TakeawaySalesDetail', order);
  }

  private cookingTakewawySalesProdTrans(order: ProdTrans): Promise<void> {
    return this.changeAndRefresh(this.takeawayService.openTakeawaySalesKitchenJob(order));
  }

  private deliveredTakeawaySalesProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndRefresh(
      this.takeawayService.deliveredTakeawaySalesProdTransList(prodTransId),
    );
  }

  private async gotoPrintOrder(order: ProdTrans): Promise<void> {
    // Uses plain `run`, as printing needs no refresh of the list.
    await this.run(this.printerService.printProdTrans(order));
  }
}

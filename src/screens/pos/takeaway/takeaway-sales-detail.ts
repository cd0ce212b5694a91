/*
 * Adds the takeaway steps, cooking and delivery, to the detail page that guest orders share. The
 * template and the loading come with the base class; this class supplies the row options and the
 * service calls behind them. Both actions go through `changeAndLoad`, which takes the reply of the
 * change.
 */
import { Component, inject } from '@angular/core';
import {
  isTakeawayProdTransCookable,
  isTakeawayProdTransDeliveriable,
} from '@app/core/entity/status-rules';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { TakeawayTransService } from '@app/oms/service/takeaway-trans-service';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';
import { GuestOrderDetail, guestOrderKit } from '../guest-order/guest-order-detail';

@Component({
  selector: 'takeaway-sales-detail',
  templateUrl: '../guest-order/guest-order-detail.html',
  imports: [kit, guestOrderKit],
})
export class TakeawaySalesDetail extends GuestOrderDetail {
  private readonly takeawayService = inject(TakeawayTransService);
  protected readonly kind = 'takeaway';

  override readonly options: RowOption<ProdTrans>[] = [
    {
      text: 'Cooking',
      show: isTakeawayProdTransCookable,
      run: (order) => this.cookingTakewawySalesProdTrans(order),
    },
    {
      text: 'Delivered',
      // Both conditions must hold, so an order of another day doesn't offer this step even if its
      // status would allow it.
      show: (order) => isTakeawayProdTransDeliveriable(order) && this.isOfToday(order),
      run: (order) => this.deliveredTakeawaySalesProdTrans(order),
    },
  ];

  private cookingTakewawySalesProdTrans(order: ProdTrans): Promise<void> {
    // The kitchen job takes the whole order, while the delivery below needs just its id.
    return this.changeAndLoad(this.takeawayService.openTakeawaySalesKitchenJob(order));
  }

  private deliveredTakeawaySalesProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndLoad(
      this.takeawayService.deliveredTakeawaySalesProdTransList(prodTransId),
    );
  }
}

/*
 * Shows one booking with the template of guest orders and offers the steps that its state allows.
 * Confirming and cancelling go through `changeAndClose`, as the page is then done with. Turning
 * the booking into a sale instead leads on to the order screen, with the id of the sale that the
 * service returns.
 */
import { Component, inject } from '@angular/core';
import {
  isBookingProdTransCancelable,
  isBookingProdTransConfirmable,
  isBookingProdTransTransferable,
} from '@app/core/entity/status-rules';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { BookingTransService } from '@app/oms/service/booking-trans-service';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';
import { GuestOrderDetail, guestOrderKit } from '../guest-order/guest-order-detail';

@Component({
  selector: 'booking-sales-detail',
  templateUrl: '../guest-order/guest-order-detail.html',
  imports: [kit, guestOrderKit],
})
export class BookingSalesDetail extends GuestOrderDetail {
  private readonly bookingService = inject(BookingTransService);
  protected readonly kind = 'booking';

  override readonly options: RowOption<ProdTrans>[] = [
    {
      text: 'Confirm',
      show: isBookingProdTransConfirmable,
      run: (booking) => this.confirmProdTrans(booking),
    },
    {
      text: 'As Sales',
      // The state alone isn't enough here: a transferable booking for another day doesn't get this
      // option. Today's list needs no such check, since its query is already limited to the day.
      show: (booking) => isBookingProdTransTransferable(booking) && this.isOfToday(booking),
      run: (booking) => this.transferBookingAsSalesProdTrans(booking),
    },
    {
      text: 'Cancel',
      color: 'danger',
      show: isBookingProdTransCancelable,
      run: (booking) => this.cancelProdTrans(booking),
    },
  ];

  private confirmProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndClose(this.bookingService.confirmBookingSalesProdTransList(prodTransId));
  }

  private cancelProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndClose(this.bookingService.cancelBookingSalesProdTransList(prodTransId));
  }

  private async transferBookingAsSalesProdTrans(booking: ProdTrans): Promise<void> {
    const sale = await this.run(this.bookingService.transferBookingAsSalesProdTrans(booking));
    // The order screen opens with the id from the reply, not the booking's own. If `run` yields no
    // sale, the user stays on this page.
    if (sale) await this.navigation.push('POSOrder', { prodTransId: sale.prodTransId });
  }
}

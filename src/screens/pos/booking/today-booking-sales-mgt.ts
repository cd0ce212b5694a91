/*
 * Lists today's confirmed bookings and turns them into sales when the guests arrive. `fetch` sets
 * the day and the state on top of the shared query, so the scan search of the base class still
 * works within them. A transfer leads to the order screen, while a cancelled booking has the list
 * refreshed.
 */
import { Component } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { StatusParam } from '@app/core/entity/status-param';
import { isBookingProdTransTransferable } from '@app/core/entity/status-rules';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { RowOption } from '@screens/base/list/row-option';
import { OrderTitle } from '@screens/shared/document/order-title';
import { kit } from '@screens/shared/page/kit';
import { wholeToday } from '../queries';
import { BookingList } from './booking-list';
import { BookingParty } from './booking-party';

/** The confirmed bookings of today, whose guests are yet to be seated. */
@Component({
  selector: 'today-booking-sales-mgt',
  templateUrl: './booking-list.html',
  imports: [kit, BookingParty, OrderTitle],
})
export class TodayBookingSalesMgt extends BookingList {
  override readonly options: RowOption<ProdTrans>[] = [
    {
      text: 'As Sales',
      show: isBookingProdTransTransferable,
      run: (booking) => this.transferBookingAsSalesProdTrans(booking),
    },
    ...this.endingOptions,
  ];

  protected fetch(query: BaseEntity) {
    // The later spreads win, so neither the day nor the state can be replaced from `query`, which
    // itself stays unchanged. `wholeToday` is called for each fetch, not once for the page.
    const confirmed = { ...query, ...wholeToday(), stat: StatusParam.TRANS_CONFRIM };
    return this.bookingService.getBookingSaleProdTransList(confirmed);
  }

  private async transferBookingAsSalesProdTrans(booking: ProdTrans): Promise<void> {
    const sale = await this.run(this.bookingService.transferBookingAsSalesProdTrans(booking));
    // Without a sale there is no order to open, so the list stays.
    if (sale) await this.navigation.push('POSOrder', { prodTransId: sale.prodTransId });
  }

  protected cancelProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndRefresh(this.prodTransService.cancelProdTransList(prodTransId));
  }
}

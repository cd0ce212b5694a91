/*
 * Lists bookings under their day and lets them be confirmed, cancelled or deleted as their state
 * allows. The base class brings the scan search and the last two options; this class puts Confirm
 * ahead of them and supplies the cancel call they rely on.
 */
import { Component } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { isBookingProdTransConfirmable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { RowOption } from '@screens/base/list/row-option';
import { OrderTitle } from '@screens/shared/document/order-title';
import { kit } from '@screens/shared/page/kit';
import { BookingList } from './booking-list';
import { BookingParty } from './booking-party';

/** All bookings, by day. */
@Component({
  selector: 'booking-sales-mgt',
  templateUrl: './booking-list.html',
  imports: [kit, BookingParty, OrderTitle],
})
export class BookingSalesMgt extends BookingList {
  /**
   * Fills the heading that the base class leaves undefined, from the same booking that the row
   * shows.
   */
  protected override readonly day = ({ transDate }: ProdTrans) => getDisplayDayFromDB(transDate);
  override readonly options: RowOption<ProdTrans>[] = [
    {
      text: 'Confirm',
      show: isBookingProdTransConfirmable,
      run: (booking) => this.confirmProdTrans(booking),
    },
    ...this.endingOptions,
  ];

  protected fetch(query: BaseEntity) {
    // The query is passed on as it is, so a scanned reference narrows the list but no day or state
    // does.
    return this.bookingService.getBookingSaleProdTransList(query);
  }

  private confirmProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndRefresh(this.bookingService.confirmBookingSalesProdTransList(prodTransId));
  }

  protected cancelProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndRefresh(this.bookingService.cancelBookingSalesProdTransList(prodTransId));
  }
}

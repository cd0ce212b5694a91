/*
 * Holds what the booking lists share: the search by scanned reference and the options that end a
 * booking. Scanning and pulling down both go through `search`, which keeps the reference in
 * `query`. Subclasses say how a booking is cancelled and place `endingOptions` among their own
 * options.
 */
import { Directive, inject } from '@angular/core';
import {
  isBookingProdTransCancelable,
  isBookingProdTransDeleteable,
} from '@app/core/entity/status-rules';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { BookingTransService } from '@app/oms/service/booking-trans-service';
import { RowOption } from '@screens/base/list/row-option';
import { GuestOrderList } from '../guest-order/guest-order-list';

/** The two lists of bookings, which share `booking-list.html`. A scan narrows them to one. */
@Directive()
export abstract class BookingList extends GuestOrderList {
  protected readonly bookingService = inject(BookingTransService);
  /** The heading above a row. */
  protected readonly day?: (booking: ProdTrans) => string;
  /** Pulling the list down drops the scanned reference. */
  protected readonly refresher = { load: () => this.search('') };

  /**
   * The arrow functions look up the method when an option is chosen, so Cancel reaches the
   * subclass's `cancelProdTrans`.
   */
  protected readonly endingOptions: RowOption<ProdTrans>[] = [
    {
      text: 'Cancel',
      color: 'danger',
      show: isBookingProdTransCancelable,
      run: (booking) => this.cancelProdTrans(booking),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: isBookingProdTransDeleteable,
      run: (booking) => this.deleteProdTrans(booking),
    },
  ];

  protected abstract cancelProdTrans(booking: ProdTrans): Promise<void>;

  protected async openScanAction(): Promise<void> {
    const custRef = await this.scanner.scan();
    // A scan that yields nothing leaves the list and its current reference as they are.
    if (custRef) await this.search(custRef);
  }

  private search(custRef: string): Promise<void> {
    // Scanning 'B12' while 'B12' is already searched for just refreshes. Another reference is
    // stored first, so that the load asks for it.
    if (custRef === this.query.custRef) return this.refresh();
    this.query.custRef = custRef;
    return this.load();
  }

  private deleteProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndRefresh(this.prodTransService.deleteProdTransListByStat(prodTransId));
  }
}

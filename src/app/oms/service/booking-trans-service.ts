/*
 * Sends the requests for table bookings: listing them, confirming or cancelling several at once,
 * and turning one into a counter order.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { ProdTrans } from '../entity/prod-trans';
import { orderQuery } from './prod-trans-service';

/** The table bookings of a restaurant. */
@Injectable({ providedIn: 'root' })
export class BookingTransService extends ActionService {
  /**
   * The filter goes through orderQuery, which doesn't pass on frId or toId; setting them here has
   * no effect.
   */
  getBookingSaleProdTransList = (prodTrans: Partial<ProdTrans>) =>
    this.ask('trans/getBookingSaleProdTransList.action', asList(ProdTrans), orderQuery(prodTrans));
  /**
   * The reply is read as a message and not as bookings, so a list on display has to be fetched
   * again to show the change.
   */
  confirmBookingSalesProdTransList = (prodTransIdList: Ids) =>
    this.ask('trans/confirmBookingSalesProdTransList.action', asMessage, { prodTransIdList });
  cancelBookingSalesProdTransList = (prodTransIdList: Ids) =>
    this.ask('trans/cancelBookingSalesProdTransList.action', asMessage, { prodTransIdList });

  /** Makes a counter order of a booking, and answers that order. */
  transferBookingAsSalesProdTrans = (prodTrans: Partial<ProdTrans>) =>
    this.ask(
      'trans/transferBookingAsSalesProdTrans.action',
      asRecord(ProdTrans),
      fields('prodTrans', prodTrans, ['prodTransId']),
    );
}

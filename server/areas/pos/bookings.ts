/*
 * Lists, confirms and cancels table bookings, and turns one into a counter order on the day it is
 * for. The first three go through the shared order lists and state changes, limited to the booking
 * type and the status rules. The transfer leaves the booking's own record as it is and writes a
 * new draft that points back to it.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isBookingProdTransCancelable,
  isBookingProdTransConfirmable,
  isBookingProdTransTransferable,
} from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { copyContent, createDraft } from '@server/areas/orders/drafts';
import { updateTotals } from '@server/areas/orders/lines';
import { listOrders } from '@server/areas/orders/lists';
import { setListedOrders } from '@server/areas/orders/state';
import { Order, orders } from '@server/areas/orders/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { getDocument } from '@server/documents/access';
import { orderAttrs } from './tables';

const { PRODTRANS_T_S_BOOKING, PRODTRANS_T_S_POS } = TypeParam;
const { TRANS_CONFRIM, TRANS_CANCEL, MNY_CANCEL } = StatusParam;

/** Table bookings. They move no stock and book nothing; the sale that is made of one does. */
export const bookingActions: Area = requireRight([FuncParam.POS], {
  getBookingSaleProdTransList: (call) => listOrders(call, [PRODTRANS_T_S_BOOKING]),
  confirmBookingSalesProdTransList: setListedOrders(
    PRODTRANS_T_S_BOOKING,
    isBookingProdTransConfirmable,
    { stat: TRANS_CONFRIM },
  ),
  cancelBookingSalesProdTransList: setListedOrders(
    PRODTRANS_T_S_BOOKING,
    isBookingProdTransCancelable,
    { stat: TRANS_CANCEL, statMny: MNY_CANCEL },
  ),
  transferBookingAsSalesProdTrans,
});

/**
 * Makes a counter order for the booking's guests, with what they have ordered in advance. Possible
 * again only if that order is cancelled.
 */
function transferBookingAsSalesProdTrans(call: Call): Order {
  const { store } = call;
  const { id: parId, record: booking } = getDocument(store, orders, call.id(orders));
  // Bookings share their table with other orders, so an id of another type is answered as if it
  // didn't exist.
  if (booking.transType !== PRODTRANS_T_S_BOOKING) notFound(orders);
  if (!isBookingProdTransTransferable(booking)) refuse('This can no longer be changed');
  // The date is text that begins with the day, so comparing the start ignores the time.
  if (!booking.transDate.startsWith(today())) refuse('The booking is for another day');
  const { toId, curr, amtType, rmk } = booking;
  // `parId` ties the sale to its booking.
  const sale = { transType: PRODTRANS_T_S_POS, parId, toId, curr, amtType, rmk };
  const { prodTransId } = createDraft(call, sale);
  // The lines must be copied before the totals are worked out from them.
  copyContent(store, parId, prodTransId);
  updateTotals(call, prodTransId);
  // Only `num2` is carried over; `num1`, in which counter orders keep their table, isn't. A
  // booking without attributes gives an undefined `num2`.
  const { num2 } = store.first(orderAttrs, { prodTransId: parId }) ?? {};
  store.insert(orderAttrs, { prodTransId, num2 });
  // Read again, because lines and totals were written after the draft was created.
  return getDocument(store, orders, prodTransId).record;
}

/*
 * Fills today with guests who queue, book and order takeaway. The switches are opened first, then
 * the queue and the time slots are set up, and after that the bookings and takeaway orders are
 * entered. Each order starts in placeGuestOrder with a head that sets its type, date and state;
 * what a booking or a takeaway needs besides is added afterwards. An `outcome` or `stage` then
 * moves some of them on through the regular actions.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { TransSeq } from '@app/oms/entity/trans-seq';
import { GuestOrder, placeGuestOrder } from '@server/areas/orders/demo-guests';
import { setOrderState } from '@server/areas/orders/state';
import { orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { saveAddress } from '@server/documents/addresses';
import { dayAfter, now } from '@server/store/days';
import { bookPaidSale } from './book-sale';
import { orderAttrs, timeslots } from './tables';

interface Booking extends GuestOrder {
  /** How many days from today. */
  inDays: number;
  /**
   * Written like '19:00', since it is appended to the day as it stands.
   */
  time: string;
  persons: number;
}

const { TRANS_BOOKING, TRANS_WAITING_DLV, MNY_FINISH } = StatusParam;
const [AISHA, BERNARD, INDRA, OFFICE] = [
  'Aisha Rahim',
  'Bernard Chew',
  'Indra Wijaya',
  'Blue Door Architects',
];

/**
 * The number becomes the numCount of the slot at that time. addSlots makes slots for today only,
 * so the bookings for other days get none here.
 */
const SLOTS = { '12:00': 6, '12:30': 6, '18:30': 8, '19:00': 8 };

const BOOKINGS: (Booking & { outcome?: 'confirm' | 'cancel' })[] = [
  {
    guest: INDRA,
    inDays: -1,
    time: '19:00',
    persons: 2,
    dishes: [['Mee Siam', 2]],
    outcome: 'cancel',
  },
  {
    guest: OFFICE,
    inDays: 0,
    time: '12:30',
    persons: 6,
    dishes: [
      ['Chicken Rice', 6],
      ['Lime Juice', 6],
    ],
    outcome: 'confirm',
  },
  {
    guest: BERNARD,
    inDays: 0,
    time: '19:00',
    persons: 4,
    dishes: [['Laksa', 4]],
    rmk: 'A table by the window, please.',
    outcome: 'confirm',
  },
  { guest: AISHA, inDays: 0, time: '19:00', persons: 3, dishes: [['Chendol', 3]] },
  { guest: INDRA, inDays: 2, time: '18:30', persons: 2, dishes: [['Wonton Noodles', 2]] },
];

/**
 * Without a stage an order stays as placeTakeaway leaves it: paid, and not yet sent to be cooked.
 */
const TAKEAWAYS: (GuestOrder & { stage?: 'cooking' | 'delivered' })[] = [
  { guest: OFFICE, dishes: [['Kaya Toast Set', 5]], stage: 'delivered' },
  {
    guest: BERNARD,
    dishes: [
      ['Laksa', 2, 'No chilli'],
      ['Barley Water', 2],
    ],
    stage: 'cooking',
  },
  {
    guest: AISHA,
    dishes: [
      ['Mee Siam', 1],
      ['Lime Juice', 1, 'No ice'],
    ],
    rmk: 'Please ring the bell.',
  },
];

/** Today at the restaurant: its queue, its bookings and its takeaway orders. */
export function addGuests(user: DemoUsers): void {
  const siti = user('siti');
  for (const name of [
    'TransSeqSalesFlag',
    'BookingSalesFlagForMobile',
    'TakeawayOrderSalesFlagForMobile',
  ]) {
    // The names complete the action, as in `flag/openTransSeqSalesFlag`.
    siti.do(`flag/open${name}`, {});
  }
  addQueue(siti);
  addSlots(siti);
  for (const booking of BOOKINGS) {
    const prodTransIdList = placeBooking(siti, booking);
    if (booking.outcome) {
      // The outcome is part of the action's name: 'confirm' calls
      // `trans/confirmBookingSalesProdTransList`. A new outcome therefore needs an action of that
      // form.
      siti.do(`trans/${booking.outcome}BookingSalesProdTransList`, { prodTransIdList });
    }
  }
  for (const order of TAKEAWAYS) {
    const prodTransId = placeTakeaway(siti, order);
    // A delivered order passes through the kitchen step too, so both stages open the job and only
    // 'delivered' goes on to the next action.
    if (order.stage) siti.do('trans/openTakeawaySalesKitchenJob', { prodTrans: { prodTransId } });
    if (order.stage === 'delivered') {
      siti.do('trans/deliveredTakeawaySalesProdTransList', { prodTransIdList: prodTransId });
    }
  }
}

function addQueue(user: DemoUser): void {
  const { TRANSSEQ_T_SALES: type, TRANSSEQ_CT_SALES: custType } = TypeParam;
  const take = () =>
    user.do('trans/getNextTransSeq', { transSeq: { type, custType, frDate: today() } }) as TransSeq;
  // Takes three numbers one after another and finishes the first, which leaves two that aren't
  // done.
  const [first] = Array.from({ length: 3 }, take);
  user.do('trans/doneTransSeqList', { transSeqIdList: first.transSeqId });
}

function addSlots(user: DemoUser): void {
  for (const [time, numCount] of Object.entries(SLOTS)) {
    const bizDate = `${today()} ${time}`;
    const timeslot = { bizDate, startDate: bizDate, endDate: bizDate, numCount };
    user.do('job/createBookingSalesTimeslot', { timeslot });
  }
  // Reads back every slot in the store, not just the four made above, and enables them in one
  // call.
  const ids = user.store.find(timeslots).map(({ timeslotId }) => timeslotId);
  user.do('job/enableBookingSalesTimeslotList', { timeslotIdList: ids.join() });
}

/** Enters a booking that waits to be confirmed, and gives its id. */
export function placeBooking(user: DemoUser, booking: Booking): number {
  // An inDays of -1 with '19:00' gives yesterday at 19:00, and 0 keeps today's date.
  const transDate = `${dayAfter(today(), booking.inDays)} ${booking.time}`;
  const head = { transType: TypeParam.PRODTRANS_T_S_BOOKING, transDate, stat: TRANS_BOOKING };
  const prodTransId = placeGuestOrder(user, head, booking);
  // The order and its attributes hold the same date and time, so a change to one has to be made to
  // the other. The number of persons is kept only here.
  user.store.insert(orderAttrs, { prodTransId, date1: transDate, num2: booking.persons });
  return prodTransId;
}

/** Enters a takeaway order that is paid online, and gives its id. */
export function placeTakeaway(user: DemoUser, order: GuestOrder): number {
  const head = {
    transType: TypeParam.PRODTRANS_T_S_TAKEAWAY,
    transDate: now(),
    payType: TypeParam.PRODTRANS_PT_WEIXIN,
    stat: TRANS_WAITING_DLV,
  };
  const prodTransId = placeGuestOrder(user, head, order);
  const key = { type: TypeParam.TRANSFADDR_T_TRANS_SHIPPING, owner: prodTransId };
  const { tel } = user.store.first(members, { fullName: order.guest })!;
  saveAddress(user.store, key, { contact: order.guest, tel });
  // The payment is recorded before the sale is booked, and the order is read again in between, so
  // that bookPaidSale gets it with MNY_FINISH instead of the state it was entered in.
  setOrderState(user.call(), prodTransId, { statMny: MNY_FINISH });
  bookPaidSale(user.store, user.store.get(orders, prodTransId)!, today());
  return prodTransId;
}

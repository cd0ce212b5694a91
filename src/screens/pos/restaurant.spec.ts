/*
 * Runs the booking, takeaway, kitchen, queue, switch and timeslot screens against a demo server
 * and its store. Helpers place guest orders, fire events on elements and pick row options, each
 * waiting for the replies, and the tests then compare the screen, the posted requests and the
 * store. Some tests break chosen server calls to see what the screen shows after a failure.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { FileOpener } from '@app/core/device/file-opener';
import { answer } from '@app/core/entity/result';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { RowOption } from '@screens/base/list/row-option';
import { choicesFor } from '@screens/shared/list/row-options';
import { orders } from '@server/areas/orders/tables';
import { placeBooking, placeTakeaway } from '@server/areas/pos/demo-guests';
import { flags, tickets } from '@server/areas/pos/tables';
import { breakServer, REFUSAL, tryAgain } from '@testing/faults';
import { demoUsers, open, OpenedScreen } from '@testing/open';
import { BookingSalesDetail } from './booking/booking-sales-detail';
import { BookingSalesMgt } from './booking/booking-sales-mgt';
import { TodayBookingSalesMgt } from './booking/today-booking-sales-mgt';
import { KichenJobs } from './kitchen/kichen-jobs';
import { TransSeqSales } from './queue/trans-seq-sales';
import { TransSeqSalesMgt } from './queue/trans-seq-sales-mgt';
import { POSSetting } from './switches/pos-setting';
import { TakeawaySalesDetail } from './takeaway/takeaway-sales-detail';
import { TodayTakeawaySalesMgt } from './takeaway/today-takeaway-sales-mgt';
import { BookingSalesTimeslotMgt } from './timeslot/booking-sales-timeslot-mgt';
import { TimeslotCreate } from './timeslot/timeslot-create';

/**
 * Orders are placed through the same user that the screens are opened as, so both work on the same
 * data.
 */
const [siti] = demoUsers('siti');
const { store } = siti;
const as = 'siti';

/**
 * `inDays` counts from today and may be negative for a past day. The order is read from the store
 * at the end, so a confirmed booking is returned with its confirmation.
 */
function book(inDays: number, isConfirmed: boolean) {
  const id = placeBooking(siti, {
    guest: 'Aisha Rahim',
    inDays,
    time: '21:30',
    persons: 7,
    dishes: [['Laksa', 2]],
  });
  if (isConfirmed) siti.do('trans/confirmBookingSalesProdTransList', { prodTransIdList: id });
  return store.get(orders, id)!;
}

const takeaway = () =>
  store.get(
    orders,
    placeTakeaway(siti, { guest: 'Aisha Rahim', dishes: [['Mango Sago', 3, 'No ice']] }),
  )!;

/**
 * Calls the handler of the match at index `at`, counted in document order, without a real DOM
 * event. If there is no such element the call throws, which fails the test.
 */
async function trigger(
  opened: OpenedScreen<unknown>,
  selector: string,
  event: string,
  value?: unknown,
  at = 0,
) {
  opened.fixture.debugElement.queryAll(By.css(selector))[at].triggerEventHandler(event, value);
  await opened.waitForReplies();
}

/**
 * Fits lists and details alike, since both offer their actions as `options`.
 */
type WithOptions<T> = OpenedScreen<{ options: RowOption<T>[] }>;

function offered<T>({ screen }: WithOptions<T>, row: T): string[] {
  return choicesFor(row, screen.options).map(({ text }) => text);
}

/**
 * Also checks that the option is offered: if `find` gives undefined, calling `run` on it throws.
 */
async function choose<T>({ screen, waitForReplies }: WithOptions<T>, row: T, text: string) {
  await choicesFor(row, screen.options)
    .find((choice) => choice.text === text)!
    .run();
  await waitForReplies();
}

it('takes a ticket and prints it, and accepts its code once', async () => {
  const counter = await open(TransSeqSales, { as });
  const { dialogs } = counter;
  // Replaced so that no file is really opened, while the screen still gets a successful answer.
  const print = vi.spyOn(TestBed.inject(FileOpener), 'open').mockReturnValue(answer(true));
  await trigger(counter, 'menu-row', 'click');
  const { transSeqId, code } = store.first(tickets, {}, 'transSeqId DESC')!;
  // The `&` closes the id, so that an expected id of 1 isn't satisfied by an address with 12.
  expect(print).toHaveBeenCalledWith(
    expect.stringContaining(`transSeq.transSeqId=${transSeqId}&`),
    'trans_seq_qr.pdf',
  );

  // The scanner's code comes from the mocked prompt. Index 1 is the "Verify Queue NO." row; the
  // taking above used index 0.
  dialogs.prompt.mockResolvedValue(code);
  const verify = () => trigger(counter, 'menu-row', 'click', undefined, 1);
  await verify();
  expect(dialogs.alertError).not.toHaveBeenCalled();
  await verify();
  expect(dialogs.alertError).toHaveBeenCalledWith('It had been used');
  expect(counter.posted('trans/doneTransSeqList')).toHaveLength(1);
});

it("lists today's tickets by their number, and finishes and deletes them", async () => {
  const list = await open(TransSeqSalesMgt, { as });
  const [first, second] = list.screen.rows!;
  expect([first.ord, second.ord]).toEqual([1, 2]);
  // The deletion comes last because it reads the list again. Ticket 2 then moves up to index 0,
  // and its finished status is the one that the server has stored.
  await choose(list, second, 'Done');
  await choose(list, first, 'Delete');
  expect(list.screen.rows![0]).toMatchObject({ ord: 2, stat: Stat.COMMON_FINISH });
  expect(list.posted('trans/getTransSeqList')[0]).toMatchObject({
    'transSeq.frDate': today(),
    'transSeq.custId': '0',
    'transSeq.size': '10',
  });
});

it('stores each switch under its own flag, and shows what is stored where it fails', async () => {
  // Starts with all switches off. Each round turns on one, reopens the screen to see the stored
  // state, and turns it off again for the next. For index 2 the expected positions are off, off,
  // on, off, off.
  store.delete(flags, {});
  const positions = ({ fixture }: OpenedScreen<unknown>) =>
    fixture.debugElement.queryAll(By.css('form-switch')).map((one) => one.componentInstance.value);
  for (const at of [0, 1, 2, 3, 4]) {
    await trigger(await open(POSSetting, { as }), 'form-switch', 'valueChange', true, at);
    const reopened = await open(POSSetting, { as });
    expect(positions(reopened)).toEqual([0, 1, 2, 3, 4].map((one) => one === at));
    await trigger(reopened, 'form-switch', 'valueChange', false, at);
  }

  const counter = await open(TransSeqSales, { as });
  // A refused change is not stored, so the switch goes back to off.
  const repair = await breakServer('refusing', /flag\/open/);
  await trigger(counter, 'form-switch', 'valueChange', true);
  expect(counter.dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
  expect(positions(counter)).toEqual([false, false]);
  repair();
  // Here the change is stored though the screen gets no answer, so the switch has to show on.
  // Together with the refusal this shows that the position comes from the store and not from a
  // guess about the failure.
  await breakServer('unheard', /flag\/open/);
  await trigger(counter, 'form-switch', 'valueChange', true);
  expect(positions(counter)).toEqual([true, false]);
});

it('disables a switch that can not be read, until it is tried again', async () => {
  const repair = await breakServer('dead', /getBookingSalesFlag/);
  const setting = await open(POSSetting, { as });
  // Looked up anew at each call, so that the check after the retry sees the current element. Index
  // 2 is the booking switch, the only one whose read is broken.
  const booking = () => setting.fixture.debugElement.queryAll(By.css('form-switch'))[2];
  expect(setting.text()).toContain('Request timeout Try Again');
  expect(booking().componentInstance.disabled).toBe(true);
  repair();
  await tryAgain(setting);
  expect(booking().componentInstance.disabled).toBe(false);
});

it('keeps a scanned booking through its changes, until the list is pulled down', async () => {
  const { custRef } = book(3, false);
  const list = await open(BookingSalesMgt, { as });
  const row = () => list.screen.rows![0];
  list.dialogs.prompt.mockResolvedValue(custRef);
  await trigger(list, 'icon-button[end]', 'click');
  expect(list.text()).toContain(`${custRef} SGD 19.40 Aisha Rahim Persons: 7 Booking Time: 21:30`);

  // The booking is three days ahead, so confirming leaves only Cancel; a sale can be made of it on
  // its own day. Once cancelled it can be deleted, which empties the list, as the scan had
  // narrowed it to this one row.
  await choose(list, row(), 'Confirm');
  expect(offered(list, row())).toEqual(['Cancel']);
  await choose(list, row(), 'Cancel');
  await choose(list, row(), 'Delete');
  expect(list.screen.rows).toEqual([]);
  // The refresh event needs a target with `complete`, by which an Ionic refresher is told to stop.
  // Pulling down also ends the scanned search, so other bookings appear again.
  await trigger(list, 'ion-refresher', 'ionRefresh', { target: { complete: vi.fn() } });
  expect(list.screen.rows).not.toEqual([]);
});

it("lists only today's confirmed bookings, and makes a sale of one", async () => {
  // Only the first booking meets both conditions. The others each miss one: not confirmed, a day
  // too late, a day too early.
  const [due, ...others] = [book(0, true), book(0, false), book(1, true), book(-1, true)];
  const list = await open(TodayBookingSalesMgt, { as });
  expect(list.text()).toContain(due.custRef);
  for (const { custRef } of others) expect(list.text()).not.toContain(custRef);
  await choose(list, due, 'As Sales');
  // The sale is a new order that refers to its booking through `parId`, and it is the sale's id
  // that the order screen must receive.
  const [{ prodTransId }] = store.find(orders, { parId: due.prodTransId });
  expect(list.navigation.push).toHaveBeenCalledWith('POSOrder', { prodTransId });
});

// "As Sales" needs a booking that is both confirmed and due today, and "Confirm" one that isn't
// confirmed yet. Cancel is in every row, so the test can end with it each time.
it.each([
  [0, false, ['Confirm', 'Cancel']],
  [0, true, ['As Sales', 'Cancel']],
  [1, true, ['Cancel']],
])(
  'shows a booking in %i days, confirmed: %s, with the actions %j',
  async (inDays, isConfirmed, actions) => {
    const { prodTransId, transDate } = book(inDays, isConfirmed);
    const detail = await open(BookingSalesDetail, {
      as,
      params: { currProdTrans: { prodTransId } },
    });
    // Two portions of Laksa make the subtotal of 17.80; with 1.60 tax that is the 19.40 which the
    // list shows for the same kind of booking.
    expect(detail.text()).toMatch(
      new RegExp(`${transDate} .* Laksa .* Subtotal 17.80 Tax Total 1.60`),
    );
    expect(offered(detail, detail.screen.record!)).toEqual(actions);
    await choose(detail, detail.screen.record!, 'Cancel');
    expect(detail.navigation.close).toHaveBeenCalled();
  },
);

it('saves a slot only with a time, and stamps it with the day of the change', async () => {
  const form = await open(TimeslotCreate, { as });
  await trigger(form, 'form-number', 'valueChange', 10);
  await form.screen.saveAndClose();
  expect(form.dialogs.alertError).toHaveBeenCalledWith('Please select the time');
  await trigger(form, 'form-choice', 'valueChange', '23:30');
  await form.screen.saveAndClose();
  const bizDate = `${today()} 23:30`;
  // The expected array has one element and `toMatchObject` compares array lengths, so this also
  // proves that the first save, without a time, posted nothing.
  expect(form.posted('job/createBookingSalesTimeslot')).toMatchObject([
    { 'timeslot.bizDate': bizDate, 'timeslot.endDate': bizDate },
  ]);

  const list = await open(BookingSalesTimeslotMgt, { as });
  const [slot] = list.screen.rows!;
  expect(list.text()).toContain('23:30 0 / 10 Pending');
  expect(offered(list, slot)).toEqual(['Edit', 'Enable', 'Disable', 'Delete']);

  // The editor gets only the id and must load the slot itself. Saving it unchanged has to hand
  // back the time as 23:30, taken from the stored slot.
  const editor = await open(TimeslotCreate, { as, params: { timeslotId: slot.timeslotId } });
  await editor.screen.saveAndClose();
  expect(editor.navigation.close).toHaveBeenCalledWith(
    expect.objectContaining({ timeVal: '23:30' }),
  );
});

it('takes a takeaway order through its three stages', async () => {
  const { custRef, prodTransId } = takeaway();
  const list = await open(TodayTakeawaySalesMgt, { as });
  const row = () => list.screen.rows!.find((order) => order.prodTransId === prodTransId)!;
  // Each pair holds the option to choose and the segment where the order should then be found.
  // After "Cooking" it leaves the current segment and is looked for under `pendingDlvy`, and after
  // "As Delivered" under `dlvy`, where only Print remains.
  for (const [option, next] of [
    ['Cooking', 'pendingDlvy'],
    ['As Delivered', 'dlvy'],
  ]) {
    expect(offered(list, row())).toEqual([option, 'Print']);
    await choose(list, row(), option);
    expect(list.text()).not.toContain(custRef);
    await trigger(list, 'segment-bar', 'valueChange', next);
  }
  expect(offered(list, row())).toEqual(['Print']);

  list.dialogs.prompt.mockResolvedValue(custRef);
  await trigger(list, 'icon-button[end]', 'click');
  expect(list.navigation.modal).toHaveBeenCalledWith('TakeawaySalesDetail', {
    currProdTrans: expect.objectContaining({ prodTransId }),
  });
});

it('sends a takeaway order from its detail to the kitchen, which marks its job done', async () => {
  const { custRef, prodTransId } = takeaway();
  const detail = await open(TakeawaySalesDetail, {
    as,
    params: { currProdTrans: { prodTransId } },
  });
  expect(detail.text()).toContain('Shipping Information Aisha Rahim');
  await choose(detail, detail.screen.record!, 'Cooking');
  expect(offered(detail, detail.screen.record!)).toEqual(['Delivered']);
  // The same order with a past date offers no action, so the stage alone isn't enough: the order
  // must be of today.
  expect(offered(detail, { ...detail.screen.record!, transDate: '2020-01-01 12:00' })).toEqual([]);

  const kitchen = await open(KichenJobs, { as });
  expect(kitchen.text()).toMatch(new RegExp(`${custRef} [\\d:]+ Mango Sago 3 \\w+ No ice`));
  // Jobs are listed oldest first, so the one just sent from the detail is the last row.
  await choose(kitchen, kitchen.screen.rows!.at(-1)!, 'Done');
  expect(kitchen.text()).not.toContain(custRef);
});

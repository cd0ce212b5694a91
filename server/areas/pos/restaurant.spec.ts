/*
 * Runs the restaurant's actions on a demo company and checks their answers, the stored rows and
 * the books. All tests but the one about midnight share one store, so rows pile up and the tests
 * keep apart by using their own days, times or orders. Where no action can bring about a state,
 * such as a job from many hours ago, the test writes to the store itself.
 */
import { extractText } from 'unpdf';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Timeslot } from '@app/crm/entity/timeslot';
import { Job } from '@app/oms/entity/job';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { TransSeq } from '@app/oms/entity/trans-seq';
import { Account } from '@server/areas/ledger/account';
import { ledgerLines, stmts } from '@server/areas/ledger/tables';
import { orderLines, orders } from '@server/areas/orders/tables';
import { prods } from '@server/areas/products/tables';
import { FileAnswer } from '@server/channel/action';
import { hoursAgo } from '@server/store/days';
import { checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { placeCounterOrder } from './demo-counter';
import { placeBooking, placeTakeaway } from './demo-guests';
import { kitchenJobs, orderAttrs } from './tables';

const [siti] = openDemo().users('siti');
const { store } = siti;
const CHANGED = 'This can no longer be changed';

/**
 * Books for today unless inDays says otherwise. The five persons and two Laksa are what later
 * checks look for.
 */
const book = (time: string, inDays = 0) =>
  placeBooking(siti, { guest: 'Aisha Rahim', inDays, time, persons: 5, dishes: [['Laksa', 2]] });
/**
 * For actions that take a list of orders; here the list is a single id.
 */
const change = (action: string, prodTransIdList: number) =>
  siti.do(`trans/${action}`, { prodTransIdList });
/**
 * For actions on one order, which read the id from prodTrans.
 */
const onOrder = (action: string, prodTransId: number) =>
  siti.do(`trans/${action}`, { prodTrans: { prodTransId } });

/**
 * The kitchen's list spans all orders in the shared store, so it is cut down to one order here.
 * The order of the jobs is kept, since tests compare it. Another user can be given for a test with
 * a demo of its own.
 */
function jobsOf(prodTransId: number, user = siti): Job[] {
  const { Job: jobs } = user.do('trans/getProdTransItmKitchenJobListForCurrent', {
    job: { frDate: today() },
  }) as { Job: Job[] };
  return jobs.filter((job) => job.prodTransId === prodTransId);
}

describe('queue tickets', () => {
  // Takes the same type each time, so only the day decides which tickets count together.
  const take = (frDate: string) =>
    siti.do('trans/getNextTransSeq', {
      transSeq: { type: Type.TRANSSEQ_T_SALES, frDate },
    }) as TransSeq;

  it('count from 1 on each day, and never repeat the number of a deleted one', () => {
    const [first, second] = [take('2030-01-01'), take('2030-01-01')];
    siti.do('trans/deleteTransSeqListByStat', { transSeqIdList: second.transSeqId });
    // The deleted ticket had number 2, so the same day goes on with 3, while the next day starts
    // at 1.
    const later = [take('2030-01-01'), take('2030-01-02')];
    expect([first, second, ...later].map(({ ord }) => ord)).toEqual([1, 2, 3, 1]);
    // A deleted ticket can't be marked as done.
    expect(() => siti.do('trans/doneTransSeqList', { transSeqIdList: second.transSeqId })).toThrow(
      CHANGED,
    );
  });

  it('are found only by their whole code, which their PDF shows', async () => {
    // A day that no other test uses, so that the PDF shows number 1.
    const { transSeqId, code = '' } = take('2030-02-01');
    const find = (code: string) => siti.do('trans/getTransSeqByAttr', { transSeq: { code } });
    expect(find(code)).toMatchObject({ transSeqId, stat: Stat.COMMON_CREATE });
    // Neither an empty code nor one that lacks its last digit may find a ticket.
    for (const wrong of ['', code.slice(0, -1)]) {
      expect(() => find(wrong)).toThrow('not one of our');
    }

    const pdf = siti.do('qrcode/downloadTransSeq', { transSeq: { transSeqId } }) as FileAnswer;
    const { text } = await extractText(new Uint8Array(await pdf.bytes), { mergePages: true });
    // The day comes first in print: 2030-02-01 becomes 01-02-2030.
    expect(text).toContain(`Kopi Corner\nQueue NO.\n1\n${code}\n01-02-2030`);
  });
});

describe('a booking', () => {
  it('becomes a counter order with its lines and guests, once, when confirmed and due', () => {
    const [id, tomorrow] = [book('15:00'), book('15:00', 1)];
    const sell = (id: number) => onOrder('transferBookingAsSalesProdTrans', id) as ProdTrans;
    // Not confirmed yet, so it can't be sold.
    expect(() => sell(id)).toThrow(CHANGED);
    // Both are confirmed, so that only the day can be the reason for the next refusal.
    for (const one of [id, tomorrow]) change('confirmBookingSalesProdTransList', one);
    expect(() => sell(tomorrow)).toThrow('another day');

    // The id is taken out for the lookups below. Two Laksa come to 19.40, as in the takeaway test,
    // and 5% less is 18.43.
    const { prodTransId, ...sale } = sell(id);
    expect(sale).toMatchObject({
      transType: Type.PRODTRANS_T_S_POS,
      stat: Stat.TRANS_PO,
      toName: 'Aisha Rahim',
      // The guest has a discount of 5%.
      mnySale: 18.43,
    });
    expect(store.find(orderLines, { prodTransId })).toMatchObject([{ prodName: 'Laksa', qty: 2 }]);
    // num2 is the number of guests, carried over from the booking's persons.
    expect(store.first(orderAttrs, { prodTransId })?.num2).toBe(5);
    expect(store.get(orders, id)?.stat).toBe(Stat.TRANS_TRANSFERRED);
    // Once transferred, a booking can be neither sold again nor cancelled.
    expect(() => sell(id)).toThrow(CHANGED);
    expect(() => change('cancelBookingSalesProdTransList', id)).toThrow(CHANGED);

    // Deleting the sale frees its booking, which can then be sold again for the same amount.
    change('deleteProdTransListByStat', prodTransId!);
    expect(sell(id)).toMatchObject({ mnySale: 18.43 });
    checkBooks(store);
  });

  it('can be neither written nor changed by the staff, nor can a sale pass for one', () => {
    const id = book('15:30');
    change('confirmBookingSalesProdTransList', id);
    // Even a confirmed booking can't be saved through the general order action.
    expect(() => onOrder('saveProdTransAllData', id)).toThrow(CHANGED);
    const draft = { prodTrans: { transType: Type.PRODTRANS_T_S_BOOKING } };
    expect(() => siti.do('trans/createDefaultProdTrans', draft)).toThrow('Please select a type');
    // Turns the booking into a plain sale behind the actions' back, to show that they check the
    // type of an order and not just its state.
    store.update(orders, id, { transType: Type.PRODTRANS_T_S });
    expect(() => onOrder('transferBookingAsSalesProdTrans', id)).toThrow('was not found');
    expect(() => change('cancelBookingSalesProdTransList', id)).toThrow(CHANGED);
  });
});

describe('a time slot', () => {
  // bizDate holds a day and a time, but the slot goes by the time alone.
  const create = (bizDate: string, numCount?: number) =>
    siti.do('job/createBookingSalesTimeslot', { timeslot: { bizDate, numCount } });

  it("counts today's bookings for its time, whenever it was saved", () => {
    create('2020-01-01 16:30', 4);
    // Of these four only the second counts: the first gets cancelled, the third is for tomorrow
    // and the fourth is at 17:00.
    const [cancelled] = [book('16:30'), book('16:30'), book('16:30', 1), book('17:00')];
    change('cancelBookingSalesProdTransList', cancelled);
    const { Timeslot: slots } = siti.do('job/getBookingSalesTimeslotListWithCheckingUse', {}) as {
      Timeslot: Timeslot[];
    };
    // The slot just created is the last in the list. Its day in 2020 doesn't matter.
    expect(slots.at(-1)).toMatchObject({ numUse: 1, numCount: 4 });
  });

  it('needs a count and a time of its own', () => {
    create('2020-01-01 08:00', 1);
    // A day without a time is refused, although a count is given.
    expect(() => create('2020-01-02', 1)).toThrow('Please select the time');
    expect(() => create('2020-01-02 08:30')).toThrow('Please enter the count');
    // Another day doesn't help: the slot from 2020-01-01 already has 08:00.
    expect(() => create('2020-01-02 08:00', 1)).toThrow('already a slot');
  });
});

it('books a paid takeaway order on the bank account, with its revenue and tax', () => {
  const owner = placeTakeaway(siti, { guest: 'Aisha Rahim', dishes: [['Laksa', 2]] });
  // The ledger lines of a sale have the order's id as their owner.
  const lines = store.find(ledgerLines, { type: Type.STMTLOG_T_COUNTER_SALE, owner });
  // Pairs each amount with its account's code, so that the order of the lines doesn't matter.
  const booked = lines.map(({ stmtId, amount }) => [store.get(stmts, stmtId)?.code, amount]);
  // Money received is positive, revenue and tax are negative, and the three add up to nothing:
  // 19.4 - 17.8 - 1.6 = 0.
  expect(Object.fromEntries(booked)).toEqual({
    [Account.BANK]: 19.4,
    [Account.SALES_OF_GOODS]: -17.8,
    [Account.TAX_PAYABLE]: -1.6,
  });
  checkBooks(store);
});

describe('the kitchen', () => {
  it('gets what a table orders once it leaves the cart, and follows each change', () => {
    const prodTransId = placeCounterOrder(siti, { dishes: { Laksa: 2, Chendol: 1 }, table: '11' });
    const [laksa, chendol] = store.find(orderLines, { prodTransId });
    // Sets the whole quantity of a line; it doesn't add to it.
    const order = ({ prodTransItmId }: typeof laksa, qty: number) =>
      siti.do('trans/updateProdTransItmAllData', { prodTransItm: { prodTransItmId, qty } });
    // Puts each open job as quantity and dish, such as "2 Laksa".
    const asked = () => jobsOf(prodTransId).map(({ title, num1 }) => `${num1} ${title}`);
    // The order is still in the cart.
    expect(asked()).toEqual([]);

    onOrder('keepProdTrans', prodTransId);
    // Kept as it is now, to try it again after the order has changed.
    const [job] = jobsOf(prodTransId);
    expect(job.text1).toMatch(/^Table 11 · /);
    order(laksa, 3);
    const rmk = { type: Type.RMK_T_PT_PRODITM, owner: laksa.prodTransItmId, rmk1: 'No chilli' };
    siti.do('rmk/createRmk', { rmk });
    // The change from 2 to 3 gives one job for 3, not a second job for 1, and it now comes after
    // the Chendol.
    expect(asked()).toEqual(['1 Chendol', '3 Laksa']);

    const finish = ({ jobId: jobIdList }: Job) =>
      siti.do('trans/doneProdTransItmKitchenJobList', { jobIdList });
    // The old job was for 2 without a remark. Finishing it is refused, so a cook can't sign off
    // what the list didn't show.
    expect(() => finish(job)).toThrow('The order has changed');
    const changed = jobsOf(prodTransId)[1];
    // The new job keeps the time of the one that it replaces.
    expect(changed).toMatchObject({ crtDate: job.crtDate, rmk: 'No chilli' });
    finish(changed);
    // Three are cooked, so a quantity of 5 asks for 2 more.
    order(laksa, 5);
    expect(asked()).toEqual(['1 Chendol', '2 Laksa']);
    // One is fewer than the three cooked, so nothing is asked. With the Chendol deleted too, the
    // list is empty.
    order(laksa, 1);
    siti.do('trans/deleteProdTransItmList', { prodTransItmIdList: chendol.prodTransItmId });
    expect(asked()).toEqual([]);

    // The three cooked still count: 4 - 3 leaves 1, which stays on the list while the order goes
    // to payment.
    order(laksa, 4);
    siti.do('transf/gotoPaymentForPOS', { prodTrans: { prodTransId } });
    expect(asked()).toEqual(['1 Laksa']);
    change('deleteProdTransListByStat', prodTransId);
    expect(asked()).toEqual([]);
  });

  it("reads an order's remark before those of its lines, as it stands now", () => {
    const prodTransId = placeCounterOrder(siti, { dishes: { Laksa: 1, Chendol: 1 } });
    const remark = (rmk: string) =>
      siti.do('trans/updateProdTransRmk', { prodTrans: { prodTransId, rmk } });
    // The first line is the Laksa, the only one to get a remark of its own.
    const [{ prodTransItmId: owner }] = store.find(orderLines, { prodTransId });
    siti.do('rmk/createRmk', { rmk: { type: Type.RMK_T_PT_PRODITM, owner, rmk1: 'No chilli' } });
    const asked = () => jobsOf(prodTransId).map(({ title, rmk }) => [title, rmk]);
    remark('Guest is allergic to peanuts');
    onOrder('keepProdTrans', prodTransId);
    expect(asked()).toEqual([
      ['Laksa', 'Guest is allergic to peanuts\nNo chilli'],
      ['Chendol', 'Guest is allergic to peanuts'],
    ]);

    const [laksa, { jobId: jobIdList }] = jobsOf(prodTransId);
    siti.do('trans/doneProdTransItmKitchenJobList', { jobIdList });
    // Only the open job takes on the new remark; the finished Chendol doesn't come back.
    remark('Allergic to all nuts');
    expect(asked()).toEqual([['Laksa', 'Allergic to all nuts\nNo chilli']]);
    // The job's id from before the new remark is out of date.
    expect(() =>
      siti.do('trans/doneProdTransItmKitchenJobList', { jobIdList: laksa.jobId }),
    ).toThrow('The order has changed');
    // An empty remark leaves no blank line before that of the dish.
    remark('');
    expect(asked()).toEqual([['Laksa', 'No chilli']]);

    // Nobody has marked it as done.
    store.update(kitchenJobs, { prodTransId }, { crtDate: hoursAgo(13) });
    // A new remark doesn't bring back a job that is 13 hours old.
    remark('Pays on Friday');
    expect(asked()).toEqual([]);
  });

  it('still sees after midnight what was ordered before', () => {
    // Registered before the clock is changed, so the real one returns even if the test fails.
    onTestFinished(() => void vi.useRealTimers());
    // Only Date is faked, so real timers keep running.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${today()}T23:55`) });
    // A demo opened under the false clock hides the shared one inside this test.
    const [siti] = openDemo().users('siti');
    const prodTransId = placeCounterOrder(siti, { dishes: { Laksa: 1 } });
    siti.do('trans/keepProdTrans', { prodTrans: { prodTransId } });
    // Ten minutes on from 23:55 is 00:05, so jobsOf now asks for the next day.
    vi.setSystemTime(Date.now() + 10 * 60_000);
    expect(jobsOf(prodTransId, siti)).toHaveLength(1);
  });

  it('is not asked for an equal dish again when the line that it has cooked is deleted', () => {
    const prodTransId = placeCounterOrder(siti, { dishes: {} });
    // Adds a line to the order, with a remark if one is given, and returns its id.
    const add = (name: string, qty: number, rmk1 = '') => {
      const { prodId } = store.first(prods, { name })!;
      const line = siti.do('trans/createProdTransItmForSale', {
        prodTrans: { prodTransId },
        prodTransItm: { prodId, qty, price: 5 },
      }) as ProdTransItm;
      const owner = line.prodTransItmId;
      if (rmk1) siti.do('rmk/createRmk', { rmk: { type: Type.RMK_T_PT_PRODITM, owner, rmk1 } });
      return line.prodTransItmId;
    };
    const cooked = add('Laksa', 3);
    onOrder('keepProdTrans', prodTransId);
    // All three Laksa are now cooked.
    for (const { jobId: jobIdList } of jobsOf(prodTransId))
      siti.do('trans/doneProdTransItmKitchenJobList', { jobIdList });
    for (const [name, qty, rmk] of [
      ['Laksa', 1],
      ['Laksa', 4],
      ['Laksa', 1, 'No chilli'],
      ['Chendol', 1],
    ] as const)
      add(name, qty, rmk);
    // The three cooked pass to equal lines in turn: 1 covers the first, and the other 2 leave 2 of
    // the line for 4. The line with a remark and the Chendol get none.
    siti.do('trans/deleteProdTransItmList', { prodTransItmIdList: cooked });
    // Nothing cooked is left over, so this one is asked for in full.
    add('Laksa', 1);
    expect(jobsOf(prodTransId).map(({ title, num1, rmk }) => `${num1} ${title} ${rmk}`)).toEqual([
      '1 Laksa No chilli',
      '1 Chendol ',
      '2 Laksa ',
      '1 Laksa ',
    ]);
  });

  it('sees of an order that was held long ago only what has changed since', () => {
    const prodTransId = placeCounterOrder(siti, { dishes: { Laksa: 1, Chendol: 1 } });
    onOrder('keepProdTrans', prodTransId);
    // Makes the jobs 13 hours old, too old for the list.
    store.update(kitchenJobs, { prodTransId }, { crtDate: hoursAgo(13) });
    expect(jobsOf(prodTransId)).toEqual([]);
    const [{ prodTransItmId }] = store.find(orderLines, { prodTransId });
    // The job is for 2, not 1 more, as the first was never marked as done. The unchanged Chendol
    // stays off the list.
    siti.do('trans/updateProdTransItmAllData', { prodTransItm: { prodTransItmId, qty: 2 } });
    expect(jobsOf(prodTransId)).toMatchObject([{ title: 'Laksa', num1: 2 }]);
  });

  it('gets what a guest pays at once', () => {
    const prodTransId = placeCounterOrder(siti, { dishes: { Laksa: 1 } });
    const { mnySale: mny } = store.get(orders, prodTransId)!;
    const prodTrans = { prodTransId, payType: Type.PRODTRANS_PT_CASH };
    // Paid straight from the cart, without keepProdTrans before it.
    siti.do('trans/paySaleProdTransForPOSByCash', { prodTrans, mnyTrans: { mny } });
    expect(jobsOf(prodTransId)).toHaveLength(1);
    checkBooks(store);
  });

  it('gets a job for each line of a takeaway order, once, until it is delivered', () => {
    const id = placeTakeaway(siti, {
      guest: 'Aisha Rahim',
      dishes: [
        ['Laksa', 2, 'No chilli'],
        ['Chendol', 1],
      ],
    });
    const deliver = () => change('deliveredTakeawaySalesProdTransList', id);
    // A takeaway order must go to the kitchen before it can be delivered, and once paid it can't
    // be cancelled.
    expect(deliver).toThrow(CHANGED);
    expect(() => change('cancelProdTransList', id)).toThrow(CHANGED);
    onOrder('openTakeawaySalesKitchenJob', id);
    expect(() => onOrder('openTakeawaySalesKitchenJob', id)).toThrow(CHANGED);
    const [laksa, ...others] = jobsOf(id);
    expect(laksa).toMatchObject({ title: 'Laksa', num1: 2, rmk: 'No chilli' });

    siti.do('trans/doneProdTransItmKitchenJobList', { jobIdList: laksa.jobId });
    expect(jobsOf(id)).toEqual(others);
    expect(others).toHaveLength(1);
    // Delivery clears the job that is still open, although nobody has finished it.
    deliver();
    expect(jobsOf(id)).toEqual([]);
    expect(store.get(orders, id)?.stat).toBe(Stat.TRANS_DLV);
    checkBooks(store);
  });

  it('gets the jobs that a checked sale lacks, but none of a purchase', () => {
    const id = book('20:00');
    const check = (prodTransId: number) => siti.do('trans/startCheckTransJob', { prodTransId });
    // The same order is checked first as a purchase and then as a sale, so only its type can
    // explain the different answers.
    store.update(orders, id, { transType: Type.PRODTRANS_T_P, stat: Stat.TRANS_CONFRIM });
    expect(check(id)).toBe('No job is missing');
    store.update(orders, id, { transType: Type.PRODTRANS_T_S });
    // The first check adds the missing job and the second finds it there.
    expect([check(id), check(id)]).toEqual(['Sent to the kitchen', 'No job is missing']);
    const [{ jobId: jobIdList }] = jobsOf(id);
    siti.do('trans/deleteProdTransItmKitchenJobList', { jobIdList });
    // A deleted job counts as missing, so the next check sends it again.
    expect([jobsOf(id), check(id)]).toEqual([[], 'Sent to the kitchen']);
    expect(jobsOf(id)).toHaveLength(1);
  });
});

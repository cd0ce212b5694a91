/*
 * Tests the order screen's task list against a demo server, from the tasks shown to the screen or
 * message that a button leads to. Each test sets features and prepared replies first, then opens
 * an order and presses buttons by their text. The prepared replies stand in for single server
 * actions and apply to the next call, so they must be set again before a further opening.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { orders } from '@server/areas/orders/tables';
import { funcs } from '@server/channel/tables';
import { beginSale } from '@server/testing/orders';
import { changeNextReply } from '@testing/awkward-replies';
import { demoUsers, open } from '@testing/open';
import { OrderDetail } from './order-detail';

const { COMMON_ACTIVE, COMMON_UNACTIVE, PRODTRANSF_CONFIRM, PRODTRANSF_PICKED } = StatusParam;
const { PRODTRANS_T_S: SALE, PRODTRANS_T_P: PURCHASE, PRODTRANS_T_P_REL: REL } = TypeParam;
const [mei, siti] = demoUsers('mei', 'siti');

/**
 * Text goes out as it is and objects are turned into JSON, so the amount '25' arrives without
 * extra quotes.
 */
function answer(action: string, data: object | string = ''): void {
  const text = typeof data === 'string' ? data : JSON.stringify(data);
  changeNextReply(action, () => ({ code: '0', data: text }));
}

/**
 * Changes the stored feature row itself, so it has to run before the screen is opened: the task
 * list reads the warehouse feature once, when it is built.
 */
function switchFeature(val: number, isOn: boolean): void {
  mei.store.update(funcs, { roleId: 0, val }, { statFunc: isOn ? COMMON_ACTIVE : COMMON_UNACTIVE });
}

/** Opens a submitted order of 100.00, of which 40.00 are invoiced. */
async function openOrder(state: Partial<ProdTrans> = {}, as = 'mei') {
  // A fresh sale for each call, always from mei's store, even when another user opens it.
  const prodTransId = beginSale(mei);
  const sold = { stat: StatusParam.TRANS_CONFRIM, mnySale: 100, mnyInv: 40 };
  // `state` is spread last, so a test can override any of the defaults, and the row is written
  // before the screen reads it.
  mei.store.update(orders, prodTransId, { ...sold, ...state });
  const opened = await open(OrderDetail, { as, params: { prodTransId } });
  // Queried again on each call, since the buttons change when the tasks are loaded anew.
  const buttons = () => [...opened.fixture.nativeElement.querySelectorAll('order-todo ion-button')];
  // Clicks the first button with exactly this text, then waits for the replies so that the test
  // sees their effect. A missing button makes the click throw, which fails the test.
  const press = async (text: string) => {
    buttons()
      .find(({ textContent }) => textContent.trim() === text)
      .click();
    await opened.waitForReplies();
  };
  return { ...opened, press };
}

/**
 * Prepares one open task of each kind that the server reports. The unpaid amount fits the invoice:
 * 40 less 15 received is 25.
 */
function answerAllPending(): void {
  const deliveries = { ProdTransf: [{ prodTransfId: 7, custRef: 'DO-7' }] };
  const inv = { invId: 5, custRef: 'INV-5', curr: 'SGD', amt: 40, amtRcvd: 15 };
  answer('transf/getProdTransfListForInv', deliveries);
  answer('mny/getInvAmtPendingPaidByAttr', '25');
  answer('mny/getInvListForPay', { Inv: [inv] });
  answer('trans/checkProdTransNeedNewsDO');
  answer('transf/getProdTransfListForPendingDlvy', deliveries);
}

it('invoices the rest of an order as a whole, unless the company invoices by delivery', async () => {
  switchFeature(FuncParam.FINANCE_INV_BY_DO, false);
  const { text, press, navigation, posted } = await openOrder();
  // 100.00 sold less 40.00 invoiced leaves 60.00.
  expect(text()).toContain('Pending Invoice: 60.00 Create Invoice');
  // With invoicing by delivery switched off, the deliveries to invoice must not even be asked for.
  // The unpaid invoices aren't fetched either, because the question for their amount comes first
  // and finds nothing here.
  expect(posted('transf/getProdTransfListForInv')).toEqual([]);
  expect(posted('mny/getInvListForPay')).toEqual([]);
  answer('mny/createInvWithItmsByTrans', { invId: 9 });
  await press('Create Invoice');
  expect(navigation.push).toHaveBeenCalledWith('InvWithDO', { invId: 9, isNew: true });

  // The same order now has no amount to invoice as a whole, since its deliveries are invoiced one
  // by one.
  switchFeature(FuncParam.FINANCE_INV_BY_DO, true);
  expect((await openOrder()).text()).not.toContain('Pending Invoice');
});

it('lists the tasks in their order, with buttons for those who have the rights', async () => {
  answerAllPending();
  // The expected text runs from one task straight to the next with no button label in between,
  // which shows that arun lacks the rights.
  const seller = await openOrder({}, 'arun');
  expect(seller.text()).toContain(
    'Pending Invoice Delivery Order DO-7 Pending Receiving Invoices INV-5 SGD 25.00 ' +
      'Some products had not been created as delivery order. ' +
      'Some delivery order had not been delivered. DO-7',
  );

  // The first opening has used up the prepared replies.
  answerAllPending();
  const { press, navigation } = await openOrder();
  answer('mny/createInvWithItmsByDO', { invId: 9 });
  answer('transf/createDOWithItmsByTrans', { prodTransfId: 8 });
  // Pressed one after another, as the calls below are compared in order.
  for (const button of ['Create Invoice', 'Payment Receiving', 'Create DO']) await press(button);
  expect(navigation.push.mock.calls).toEqual([
    ['InvWithDO', { invId: 9, isNew: true }],
    ['InvPayment', { invId: 5 }],
    ['DOWithInv', { prodTransfId: 8, isNew: true }],
  ]);
});

/**
 * The parties as mei's company sees them: it is the buyer where `toId` is its own id, and
 * otherwise the seller.
 */
const sold = { transType: SALE };
const bought = { transType: PURCHASE, frId: 0, toId: mei.owner };
const boughtFromRel = { transType: REL, frId: siti.owner, toId: mei.owner };
const soldToRel = { transType: REL, toId: siti.owner };

// Each row gives the order, whether the company has warehouses, the delivery's state, the button's
// text and the outcome, which is a screen's name or the success message 'delivered'.
it.each([
  ['a sale', sold, true, PRODTRANSF_CONFIRM, 'Picking', 'DOPicking'],
  ['a picked sale', sold, true, PRODTRANSF_PICKED, 'Delivery', 'delivered'],
  ['a sale without warehouses', sold, false, PRODTRANSF_CONFIRM, 'Delivery', 'delivered'],
  ['a purchase', bought, true, PRODTRANSF_CONFIRM, 'Receiving', 'DOReceiving'],
  ['a purchase without warehouses', bought, false, PRODTRANSF_CONFIRM, 'Receiving', 'delivered'],
  ['a distribute purchase', boughtFromRel, true, PRODTRANSF_CONFIRM, 'Receiving', 'DOReceiving'],
  ["a distributor's purchase", soldToRel, true, PRODTRANSF_CONFIRM, 'Delivery', 'DOPicking'],
])('moves the goods of %s', async (_, order, hasWarehouses, stat, button, outcome) => {
  switchFeature(FuncParam.WAREHOUSE, hasWarehouses);
  answer('transf/getProdTransfListForPendingDlvy', { ProdTransf: [{ prodTransfId: 7, stat }] });
  const { press, navigation, dialogs } = await openOrder(order);
  // Both replies are prepared although a row needs at most one of them; which one depends on the
  // path that the button takes.
  answer('transf/delyProdTransfList', 'delivered');
  answer('transf/gotoPickingByAuto');
  await press(button);
  // Picking asks for a warehouse first, so the first choice is run. Where no dialog was opened,
  // the fallback leaves nothing to run.
  const [firstWarehouse] = dialogs.choose.mock.lastCall?.[0] ?? [];
  await firstWarehouse?.run();
  const outcomes = [...navigation.push.mock.calls, ...dialogs.showSuccess.mock.calls];
  // Comparing the whole list also proves that nothing else was opened or reported.
  expect(outcomes.map(([first]) => first)).toEqual([outcome]);
});

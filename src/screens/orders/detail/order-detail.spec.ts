/*
 * Opens the order screens as different demo users against a test server and checks the texts, tabs
 * and actions that each of them gets. Most tests first write the wanted state of an order straight
 * into the server's store, then open the screen and read what it shows. Tests that need a failing,
 * slow or special reply arrange it before they open the screen. The rights and orders set up
 * through one `startServer` call have to be visible through the next one in the same test.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { AssignAudit } from '@screens/shared/approval/assign-audit';
import { choicesFor } from '@screens/shared/list/row-options';
import { invoices } from '@server/areas/invoices/tables';
import { orders } from '@server/areas/orders/tables';
import { funcs, users } from '@server/channel/tables';
import { audits } from '@server/documents/tables';
import { Store } from '@server/store/store';
import { beginSale } from '@server/testing/orders';
import { changeNextReply } from '@testing/awkward-replies';
import { breakServer } from '@testing/faults';
import { demoUsers, open, openNamed, OpenedScreen, startServer } from '@testing/open';
import { OrderDetail } from './order-detail';
import { OrderDetailForRel } from './order-detail-for-rel';
import { OrderEditPopover } from './order-edit-popover';

const { TRANS_PO, TRANS_CONFRIM, TRANS_CANCEL, TRANS_DLV } = StatusParam;
const { MNY_CREATE, MNY_FINISH } = StatusParam;
/**
 * The general codes are renamed here to what they mean as the `statAudit` of an order.
 */
const { COMMON_CREATE: ASKED, COMMON_ACTIVE: APPROVED, COMMON_UNACTIVE: REJECTED } = StatusParam;
const { PRODTRANS_T_P_REL, PRODTRANS_T_Q, AMOUNT_T_IN_TAX, AMOUNT_T_EX_TAX } = TypeParam;
const TO_RELATION = { transType: TypeParam.PRODTRANS_T_S_REL };
const [TRANSFER, PRINT] = ['Transfer As Distribute Purchase', 'Print or Email'];
const JOB = 'Check Sales Job';

/**
 * The first order with this name and state. One has to be among the server's tables, because the
 * `!` turns a missing one into an error at once.
 */
const byName = (store: Store, toName: string, state: Partial<ProdTrans>) =>
  store.first(orders, { toName, ...state })!.prodTransId!;

/** A submitted and approved sale of 100.00, unless the state says otherwise. */
function makeSale(state: Partial<ProdTrans>, as = 'mei'): number {
  // The given state is spread last and so wins over the defaults: `makeSale({ stat: TRANS_PO })`
  // is a draft that still has an approved `statAudit` and an amount of 100.
  const [user] = demoUsers(as);
  const prodTransId = beginSale(user);
  const sold = { stat: TRANS_CONFRIM, statAudit: APPROVED, mnySale: 100 };
  user.store.update(orders, prodTransId, { ...sold, ...state });
  return prodTransId;
}

/**
 * Reads the value that the segment bar was given, which is the tab that the user sees as selected.
 */
const tabOf = ({ fixture }: OpenedScreen<OrderDetail>): string =>
  fixture.debugElement.query(By.css('segment-bar')).componentInstance.value;

/**
 * Opens the menu and reads the texts from the first recorded call of `choose`. It suits a freshly
 * opened screen only, since a second use on the same one would read the first menu again.
 */
function actionsOf({ fixture, dialogs }: OpenedScreen<OrderDetail>): string[] {
  fixture.debugElement.query(By.css('action-menu icon-button')).triggerEventHandler('click');
  const [[choices]] = dialogs.choose.mock.calls as [{ text: string }[]][];
  return choices.map(({ text }) => text);
}

/** Of orders between related companies, arun may only read. */
beforeEach(async () => {
  // The right hangs on the role, so everybody who shares the role of arun loses it too.
  const store = await startServer();
  const { roleId } = store.first(users, { userName: 'arun' })!;
  store.delete(funcs, { roleId, val: FuncParam.SALE_TO_REL });
});

// Each row gives the user, the state that is laid over an approved and uninvoiced sale, and the
// entries expected in the order of the menu. With `mnyInv: 10`, for example, "Cancel" is gone,
// while the transfer is still offered.
it.each<[string, string, Partial<ProdTrans>, string[]]>([
  ['a draft', 'mei', { stat: TRANS_PO, statAudit: 0 }, ['Edit', 'Delete']],
  ['one to be approved', 'arun', { statAudit: ASKED }, ['Edit', 'Cancel', PRINT]],
  ['a rejected one', 'arun', { statAudit: REJECTED }, ['Edit', 'Cancel', PRINT]],
  ['an approved one', 'mei', {}, [TRANSFER, 'Cancel', PRINT]],
  ['an approved one, to a seller', 'arun', {}, ['Cancel', PRINT]],
  ['one that the user may only read', 'arun', { ...TO_RELATION, statAudit: ASKED }, [PRINT]],
  ['an invoiced one', 'mei', { mnyInv: 10 }, [TRANSFER, PRINT]],
  ['a finished one', 'mei', { stat: TRANS_DLV, statMny: MNY_FINISH }, [PRINT]],
  ['a cancelled one', 'mei', { stat: TRANS_CANCEL }, ['Delete']],
  ['a quotation', 'mei', { transType: PRODTRANS_T_Q }, ['As Sales', 'Cancel', PRINT]],
  ['that of another company', 'chen', {}, [PRINT]],
])('offers for %s what can be done with it', async (_, as, state, offered) => {
  const store = await startServer();
  const prodTransId = byName(store, 'Pinewood School', {});
  const before = store.get(orders, prodTransId)!;
  // The order is addressed to the company of chen, which lets the last row open it from the other
  // side.
  const { owner: toId } = store.first(users, { userName: 'chen' })!;
  const fresh = { stat: TRANS_CONFRIM, statMny: MNY_CREATE, statAudit: APPROVED, mnyInv: 0 };
  // The order of the spreads matters: the fresh values undo what the order had before, and the
  // state of the row then overrides them.
  store.update(orders, prodTransId, { ...fresh, toId, ...state });
  const opened = await open(OrderDetail, { as, params: { prodTransId } });
  expect(actionsOf(opened)).toEqual([...offered, 'Bookmark']);
  // Writes the former values back, because this order comes with the server's tables and was not
  // made for this test.
  store.update(orders, prodTransId, before);
});

it.each<[string, Partial<ProdTrans>, string[]]>([
  ['an open', {}, ['Edit', 'Cancel', JOB, PRINT]],
  ['a paid', { stat: TRANS_DLV, statMny: MNY_FINISH }, [JOB, PRINT]],
])('opens %s counter order on its details, with nothing to invoice', async (_, state, offered) => {
  // Counter orders start without an approval status here. The state comes last, so the second row
  // can turn the same order into a paid one.
  const counter = { transType: TypeParam.PRODTRANS_T_S_POS, statAudit: 0, ...state };
  const params = { prodTransId: makeSale(counter, 'siti') };
  const opened = await open(OrderDetail, { as: 'siti', params });
  expect(tabOf(opened)).toBe('details');
  expect(opened.text()).not.toContain('Todo');
  const { record, options } = opened.screen;
  // Takes the choices from the screen's own options instead of the opened menu, so "Bookmark",
  // which is not one of them, does not appear in the expected lists.
  expect(choicesFor(record!, options).map(({ text }) => text)).toEqual(offered);
});

// This goes through the real menu, since only there would "Bookmark" be added after the screen's
// own options.
it('offers no bookmark for a takeaway order, which has no kind of bookmark', async () => {
  const takeaway = { transType: TypeParam.PRODTRANS_T_S_TAKEAWAY, stat: TRANS_DLV, statAudit: 0 };
  const params = { prodTransId: makeSale(takeaway, 'siti') };
  expect(actionsOf(await open(OrderDetail, { as: 'siti', params }))).toEqual([JOB, PRINT]);
});

it('offers no action on a draft that the user may only read', async () => {
  // Without the right to change the order, "Edit" and "Delete" fall away, and a draft can neither
  // be printed nor checked. No option is left, so the menu itself must be missing.
  const params = { prodTransId: makeSale({ ...TO_RELATION, stat: TRANS_PO }) };
  const { fixture, text } = await open(OrderDetail, { as: 'arun', params });
  expect(text()).toContain('Pre-order');
  expect(fixture.debugElement.query(By.css('action-menu'))).toBeNull();
});

it.each([
  ['mei', 'Edit Delete'],
  ['arun', ''],
])('offers %s for a delivery of the order: "%s"', async (as, offered) => {
  const params = { prodTransId: makeSale({}) };
  // One delivery in the shape of a server reply: the list sits under its entity name, and the
  // whole is JSON text inside `data`.
  const ProdTransf = [{ prodTransfId: 7, custRef: 'DO-7', stat: StatusParam.PRODTRANSF_CREATE }];
  changeNextReply('transf/getProdTransfList', () => ({
    code: '0',
    data: JSON.stringify({ ProdTransf }),
  }));
  const { fixture, text, waitForReplies } = await open(OrderDetail, { as, params });
  // The deliveries are rendered only on their own tab, so the tab has to be changed before the row
  // and its options can be found.
  fixture.debugElement.query(By.css('segment-bar')).triggerEventHandler('valueChange', 'dos');
  await waitForReplies();
  expect(text()).toContain('DO-7');
  const options = fixture.debugElement.queryAll(By.css('ion-item-option'));
  // With no options at all the join gives an empty text, which is what the row of arun expects.
  expect(options.map((one) => one.nativeElement.textContent.trim()).join(' ')).toBe(offered);
});

it('shows the markup of a message, and runs none of it', async () => {
  const rmk = 'Before <b>8 am</b><img src="x" onerror="alert(1)">';
  // Angular warns on the console when it strips something from bound HTML. That is expected here,
  // so the warning is kept out of the output.
  vi.spyOn(console, 'warn').mockReturnValue();
  const params = { prodTransId: makeSale({ stat: TRANS_PO, rmk }) };
  const { fixture, text } = await open(OrderDetail, { as: 'mei', params });
  // The tags must not appear as text, which shows that the markup was rendered, while the next
  // check shows that the handler was dropped.
  expect(text()).toContain('Your message Before 8 am');
  expect(fixture.nativeElement.querySelector('[onerror]')).toBeNull();
});

it.each<[string, Partial<ProdTrans>, string, string]>([
  ['a draft', { stat: TRANS_PO, statAudit: 0 }, 'Pre-order Pending Received Detail', 'details'],
  [
    'a waiting one',
    { statAudit: ASKED },
    'Pending Audit Confirm Pending Received Todo Detail',
    'details',
  ],
  [
    'a rejected one',
    { statAudit: REJECTED },
    'Rejected Confirm Pending Received Detail',
    'details',
  ],
  ['an approved one', {}, 'Approved Confirm Pending Received Todo Income DO Detail', 'todo'],
  [
    'one that needs no approval',
    { statAudit: 0 },
    'Confirm Pending Received Todo Income DO Detail',
    'todo',
  ],
  [
    'a finished one',
    { stat: TRANS_DLV, statMny: MNY_FINISH },
    'Approved Delivered Payment Received Income DO Detail',
    'invoices',
  ],
  ['a quotation', { transType: PRODTRANS_T_Q }, 'Approved Confirm Detail', 'details'],
])('shows %s with its badges and tabs', async (_, state, shown, tab) => {
  const prodTransId = makeSale(state);
  const opened = await open(OrderDetail, { as: 'mei', params: { prodTransId } });
  // The text is pinned at both ends: it follows the last two digits of the date and precedes the
  // first words of the open tab. An extra badge or tab in between would therefore fail the test.
  expect(opened.text()).toMatch(new RegExp(`-\\d\\d ${shown} (Date|No Data)`));
  expect(tabOf(opened)).toBe(tab);
});

it('pays no heed to the approval status in a company without approvals', async () => {
  // The same status makes a sale of mei wait for approval and hides its invoices and deliveries.
  // Here the tabs are all there, and no audit is even requested.
  const prodTransId = makeSale({ statAudit: ASKED }, 'chen');
  const { text, posted } = await open(OrderDetail, { as: 'chen', params: { prodTransId } });
  expect(text()).toMatch(/-\d\d Confirm Pending Received Todo Income DO Detail/);
  expect(posted('audit/getTransAuditByAttr')).toEqual([]);
});

it('offers no tab for a list that the server refuses, and leaves the tab that the user chose', async () => {
  const prodTransId = makeSale({});
  // Refuses the invoices, so "Income" must be missing from the tabs.
  changeNextReply('mny/getInvList', () => ({ code: '1', data: 'No' }));
  changeNextReply('trans/checkProdTransNeedNewsDO', () => ({ code: '0', data: '' }));
  // Holds back one of the replies until `repair` is called, so that the test can choose a tab
  // while the open tasks are still loading.
  const repair = await breakServer('slow', /checkProdTransNeedNewsDO/);
  const opened = await open(OrderDetail, { as: 'mei', params: { prodTransId } });
  // Polls instead of waiting for all replies, since the slow one is still outstanding at this
  // point.
  await vi.waitFor(() => {
    opened.fixture.detectChanges();
    expect(opened.text()).toContain('Todo DO Detail');
  });
  opened.fixture.debugElement
    .query(By.css('segment-bar'))
    .triggerEventHandler('valueChange', 'dos');
  // The late reply arrives only after the user's choice, and may no longer move the tab away from
  // it.
  repair();
  await opened.waitForReplies();
  expect(tabOf(opened)).toBe('dos');
  // A refused list is simply not offered. It must not show up as a failure that asks for another
  // attempt.
  expect(opened.text()).not.toContain('Try Again');
});

it('opens a finished order on its details if the user may not read its invoices', async () => {
  const prodTransId = makeSale({ stat: TRANS_DLV, statMny: MNY_FINISH });
  // A finished order would open on its invoices. Once they are refused, the screen has to fall
  // back to the details.
  await breakServer('refusing', /getInvList/);
  expect(tabOf(await open(OrderDetail, { as: 'mei', params: { prodTransId } }))).toBe('details');
});

// Follows one approval through its whole life: only its approver sees the buttons, hands it on to
// a colleague, and loses them by that. The colleague then decides, and a second attempt to decide
// is turned down.
it('lets nobody but its approver decide on an order, once', async () => {
  const store = await startServer();
  const prodTransId = byName(store, 'Northern Star Hotel', { statAudit: ASKED });
  const { auditId } = store.first(audits, { custId: prodTransId, stat: ASKED })!;
  const params = { prodTransId };
  expect((await open(OrderDetail, { as: 'arun', params })).text()).not.toContain('Approve');
  expect((await open(OrderDetail, { as: 'mei', params })).text()).toContain('Approve');

  const audit = store.get(audits, auditId!)!;
  const wei = store.first(users, { userName: 'wei' })!;
  // With wei as the one who asked, nobody is left to choose from. With the real audit, wei is the
  // only candidate.
  const askedByWei = { audit: { ...audit, asker: wei.userId } };
  expect((await open(AssignAudit, { as: 'mei', params: askedByWei })).screen.rows).toEqual([]);
  const assigning = await open(AssignAudit, { as: 'mei', params: { audit } });
  expect(assigning.screen.rows!.map(({ userId }) => userId)).toEqual([wei.userId]);
  await assigning.screen.selectCurrStaff(assigning.screen.rows![0]);
  expect((await open(OrderDetail, { as: 'mei', params })).text()).not.toContain('Approve');

  // Opens the popup by its registered name, as the app does when it navigates. The decision with
  // `action: 1` must leave the order approved in the store.
  const deciding = await openNamed('OrderAudit', { as: 'wei', params: { action: 1, auditId } });
  deciding.fixture.debugElement.query(By.css('ion-footer ion-button')).triggerEventHandler('click');
  await deciding.waitForReplies();
  expect(deciding.navigation.close).toHaveBeenCalled();
  expect(store.get(orders, prodTransId)!.statAudit).toBe(APPROVED);

  const late = await openNamed('OrderAudit', { as: 'wei', params: { action: 2, auditId } });
  expect(late.dialogs.alertError).toHaveBeenCalledWith('This has been decided already');
  // Closing with `undefined` gives the opener no result, so the late attempt does not look like a
  // decision.
  expect(late.navigation.close).toHaveBeenCalledWith(undefined);
});

it('shows the invoices of an order, and which of them are still to be paid', async () => {
  const store = await startServer();
  // An invoice of which nothing has been received, so it has to appear both among the open tasks
  // and in the list of invoices.
  const { transId, custRef } = store.first(invoices, { frName: 'Lion City Trading', amtRcvd: 0 })!;
  const params = { prodTransId: transId };
  const { fixture, text, waitForReplies } = await open(OrderDetail, { as: 'mei', params });
  // Changes the tab as the segment bar would, and waits, because a tab may send requests of its
  // own.
  const show = async (side: string) => {
    fixture.debugElement.query(By.css('segment-bar')).triggerEventHandler('valueChange', side);
    await waitForReplies();
    return text();
  };
  expect(await show('todo')).toContain(`Pending Receiving Invoices ${custRef}`);
  expect(await show('invoices')).toMatch(
    new RegExp(`${custRef} [\\d,.]+ Approved Pending Received`),
  );
  expect(await show('dos')).toMatch(/DO-\d+ Approved Delivered/);
});

// Both rows open the same order from its two ends. To siti it is a purchase from Lion City
// Trading, to mei a sale to Kopi Corner, and the names of the tabs follow.
it.each([
  ['siti', 'Lion City Trading', 'Expense Goods Receipt'],
  ['mei', 'Kopi Corner', 'Income DO'],
])('calls a distribute purchase what it is to the company of %s', async (as, partner, sides) => {
  const store = await startServer();
  const { prodTransId } = store.first(orders, {
    transType: PRODTRANS_T_P_REL,
    toName: 'Kopi Corner',
  })!;
  const { text, posted } = await open(OrderDetail, { as, params: { prodTransId } });
  expect(text()).toContain(partner);
  expect(text()).toContain(sides);
  // The kind of bookmark follows the type of the order, not the side of the reader, so both users
  // ask for a purchase. The value is compared as text, as it was posted.
  expect(posted('favorite/getOrderFavoriteByAttr').at(-1)).toMatchObject({
    'favorite.type': `${TypeParam.FAVORITE_T_PURCHASE}`,
  });
});

it('shows lines that come to the total, with the tax inside as outside', async () => {
  const store = await startServer();
  const prodTransId = byName(store, 'Lim & Sons Trading', { stat: TRANS_PO });
  const { screen, text, waitForReplies } = await open(OrderDetail, {
    as: 'mei',
    params: { prodTransId },
  });
  // Changes the tax mode through the service, reloads the open screen and cuts out the text
  // between "Items" and "Bill Information". That cut is what lets the patterns below end in `$`
  // right after the total.
  const change = async (amtType: number) => {
    await TestBed.inject(ProdTransService).updateProdTransAmtType({ prodTransId, amtType });
    await screen.load();
    await waitForReplies();
    const [items] = text().split(' Bill Information ');
    return items.split(' Items ')[1];
  };
  // Both modes must come to 82.40. Inclusive, the line is 82.40 and already holds the tax of 6.80.
  // Exclusive, the line is 75.60, and 75.60 + 6.80 gives the same total.
  expect(await change(AMOUNT_T_IN_TAX)).toMatch(
    /X 36 = 82.40 Inclusive .*: 6.80 82.40 .*Subtotal 82.40 Includes Tax 6.80 .* Total 82.40$/,
  );
  expect(await change(AMOUNT_T_EX_TAX)).toMatch(
    /X 36 = 75.60 .*: 6.80 82.40 .*Subtotal 75.60 Tax Total 6.80 .* Total 82.40$/,
  );
});

it("shows a related company's sale with the server's total, and the given row if that fails", async () => {
  // 120.00 after discount less a voucher of 20.00 gives the total of 100.00. The sale has no
  // lines, so a total summed from them would be 0.00.
  const prodTransId = makeSale({ mnyAfDisc: 120, vouch: 20 });
  const params = { prodTrans: { ...new ProdTrans(), prodTransId, custRef: 'As listed' } };
  const { text } = await open(OrderDetailForRel, { as: 'mei', params });
  expect(text()).toMatch(
    /^Sales Detail .* Location Class Items Subtotal 0.00 Tax Total 0.00 After Discount 120.00 Voucher -20.00 Total 100.00 Bill Information .* Your message to supplier Memo$/,
  );
  // The server refuses the order to raj, so the screen keeps the other heading and shows the
  // reference of the given row beside the failure.
  const refused = await open(OrderDetailForRel, { as: 'raj', params });
  expect(refused.text()).toMatch(/^Order Detail .*Try Again.* As listed/);
});

it('has the owner of the popover edit the order', async () => {
  const owner = { gotoEditOrder: vi.fn() };
  const { fixture } = await open(OrderEditPopover, { params: { owner } });
  fixture.debugElement.query(By.css('ion-item')).triggerEventHandler('click');
  // Called with no arguments at all: the click event must not be passed on to the owner.
  expect(owner.gotoEditOrder).toHaveBeenCalledWith();
});

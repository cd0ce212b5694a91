import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { AssignAudit } from '@screens/shared/approval/assign-audit';
import { invoices } from '@server/areas/invoices/tables';
import { orders } from '@server/areas/orders/tables';
import { users } from '@server/channel/tables';
import { audits } from '@server/documents/tables';
import { Store } from '@server/store/store';
import { open, startServer } from '@testing/open';
import { OrderAudit } from './order-audit';
import { OrderDetail } from './order-detail';

const { TRANS_PO, TRANS_CONFRIM, TRANS_CANCEL, TRANS_DLV } = StatusParam;
const { MNY_CREATE, MNY_FINISH } = StatusParam;
const { COMMON_CREATE: ASKED, COMMON_ACTIVE: APPROVED, COMMON_UNACTIVE: REJECTED } = StatusParam;
const { PRODTRANS_T_P_REL, PRODTRANS_T_Q, AMOUNT_T_IN_TAX, AMOUNT_T_EX_TAX } = TypeParam;
const [TRANSFER, PRINT] = ['Transfer As Distribute Purchase', 'Print or Email'];

const byName = (store: Store, toName: string, state: Partial<ProdTrans>) =>
  store.first(orders, { toName, ...state })!.prodTransId!;

it.each<[string, string, Partial<ProdTrans>, string[]]>([
  ['a draft', 'mei', { stat: TRANS_PO, statAudit: 0 }, ['Edit', 'Delete']],
  ['one to be approved', 'arun', { statAudit: ASKED }, ['Edit', 'Cancel', PRINT]],
  ['a rejected one', 'arun', { statAudit: REJECTED }, ['Edit', 'Cancel', PRINT]],
  ['an approved one', 'mei', {}, [TRANSFER, 'Cancel', PRINT]],
  ['an approved one', 'arun', {}, ['Cancel', PRINT]],
  ['an invoiced one', 'mei', { mnyInv: 10 }, [TRANSFER, PRINT]],
  ['a finished one', 'mei', { stat: TRANS_DLV, statMny: MNY_FINISH }, [PRINT]],
  ['a cancelled one', 'mei', { stat: TRANS_CANCEL }, ['Delete']],
  ['a quotation', 'mei', { transType: PRODTRANS_T_Q }, ['As Sales', 'Cancel', PRINT]],
  ['that of another company', 'chen', {}, [PRINT]],
])('offers for %s what can be done with it', async (_, as, state, offered) => {
  const store = await startServer();
  const prodTransId = byName(store, 'Pinewood School', {});
  const before = store.get(orders, prodTransId)!;
  const { owner: toId } = store.first(users, { userName: 'chen' })!;
  const fresh = { stat: TRANS_CONFRIM, statMny: MNY_CREATE, statAudit: APPROVED, mnyInv: 0 };
  store.update(orders, prodTransId, { ...fresh, toId, ...state });
  const { fixture, dialogs } = await open(OrderDetail, { as, params: { prodTransId } });
  fixture.debugElement.query(By.css('action-menu icon-button')).triggerEventHandler('click');
  const [[choices]] = dialogs.choose.mock.calls as [{ text: string }[]][];
  expect(choices.map(({ text }) => text)).toEqual([...offered, 'Bookmark']);
  store.update(orders, prodTransId, before);
});

it('lets nobody but its approver decide on an order, once', async () => {
  const store = await startServer();
  const prodTransId = byName(store, 'Northern Star Hotel', { statAudit: ASKED });
  const { auditId } = store.first(audits, { custId: prodTransId, stat: ASKED })!;
  const params = { prodTransId };
  expect((await open(OrderDetail, { as: 'arun', params })).text()).not.toContain('Approve');
  expect((await open(OrderDetail, { as: 'mei', params })).text()).toContain('Approve');

  const audit = store.get(audits, auditId!)!;
  const wei = store.first(users, { userName: 'wei' })!;
  const askedByWei = { audit: { ...audit, asker: wei.userId } };
  expect((await open(AssignAudit, { as: 'mei', params: askedByWei })).screen.rows).toEqual([]);
  const assigning = await open(AssignAudit, { as: 'mei', params: { audit } });
  expect(assigning.screen.rows!.map(({ userId }) => userId)).toEqual([wei.userId]);
  await assigning.screen.selectCurrStaff(assigning.screen.rows![0]);
  expect((await open(OrderDetail, { as: 'mei', params })).text()).not.toContain('Approve');

  const deciding = await open(OrderAudit, { as: 'wei', params: { action: 1, auditId } });
  deciding.fixture.debugElement.query(By.css('ion-footer ion-button')).triggerEventHandler('click');
  await deciding.waitForReplies();
  expect(deciding.navigation.close).toHaveBeenCalled();
  expect(store.get(orders, prodTransId)!.statAudit).toBe(APPROVED);

  const late = await open(OrderAudit, { as: 'wei', params: { action: 2, auditId } });
  expect(late.dialogs.alertError).toHaveBeenCalledWith('This has been decided already');
  expect(late.navigation.close).toHaveBeenCalledWith(undefined);
});

it('shows the invoices of an order, and which of them are still to be paid', async () => {
  const store = await startServer();
  const { transId, custRef } = store.first(invoices, { frName: 'Lion City Trading', amtRcvd: 0 })!;
  const params = { prodTransId: transId };
  const { fixture, text, waitForReplies } = await open(OrderDetail, { as: 'mei', params });
  const show = async (side: string) => {
    fixture.debugElement.query(By.css('segment-bar')).triggerEventHandler('valueChange', side);
    await waitForReplies();
    return text();
  };
  expect(await show('todo')).toContain(`Pending Receiving Invoices ${custRef}`);
  expect(await show('invoices')).toMatch(new RegExp(`${custRef} .* Pending Received`));
  expect(await show('dos')).toMatch(/DO-\d+.* Delivered/);
});

it.each([
  ['siti', 'Lion City Trading', 'Expense Goods Receipt'],
  ['mei', 'Kopi Corner', 'Income DO'],
])('calls a distribute purchase what it is to the company of %s', async (as, partner, sides) => {
  const store = await startServer();
  const { prodTransId } = store.first(orders, {
    transType: PRODTRANS_T_P_REL,
    toName: 'Kopi Corner',
  })!;
  const { text } = await open(OrderDetail, { as, params: { prodTransId } });
  expect(text()).toContain(partner);
  expect(text()).toContain(sides);
});

it('shows lines that come to the total, with the tax inside as outside', async () => {
  const store = await startServer();
  const prodTransId = byName(store, 'Lim & Sons Trading', { stat: TRANS_PO });
  const { screen, text, waitForReplies } = await open(OrderDetail, {
    as: 'mei',
    params: { prodTransId },
  });
  const change = async (amtType: number) => {
    await TestBed.inject(ProdTransService).updateProdTransAmtType({ prodTransId, amtType });
    await screen.load();
    await waitForReplies();
    const [items] = text().split(' Order ');
    return items.split(' Items ')[1];
  };
  expect(await change(AMOUNT_T_IN_TAX)).toMatch(
    /X 36 = 82.44 Inclusive .*: 6.81 82.44 .*Subtotal 82.44 Includes Tax 6.81 .* Total 82.44$/,
  );
  expect(await change(AMOUNT_T_EX_TAX)).toMatch(
    /X 36 = 75.60 .*: 6.80 82.40 .*Subtotal 75.60 Tax Total 6.80 .* Total 82.40$/,
  );
});

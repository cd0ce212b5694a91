/*
 * Runs the invoice screens against a demo server whose tables the tests read and change directly.
 * Typically a test places an order, drafts or submits an invoice for it, opens a screen as a demo
 * user and checks the text, the navigation and the stored row. Where a reply has to be late, lost
 * or refused, breakServer arranges it for the requests that match a pattern, until the function it
 * returns is called. Amounts in the expectations follow from the default price of 10.90 unless a
 * test sets another.
 */
import { By } from '@angular/platform-browser';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Choice } from '@screens/base/dialogs/dialogs';
import { Invoice, invoiceLines, invoices } from '@server/areas/invoices/tables';
import { orderLines } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { taxes, terms } from '@server/areas/settings/tables';
import { DemoUser } from '@server/demo/demo-user';
import { routeApprovals } from '@server/documents/steps';
import { audits } from '@server/documents/tables';
import { draftInvoice, submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { addProduct } from '@server/testing/products';
import { breakServer, REFUSAL } from '@testing/faults';
import { demoUsers, open, openNamed, OpenedScreen } from '@testing/open';
import { InvDetail } from './invoice/inv-detail';
import { InvWithDO } from './invoice/inv-with-do';
import { InvChinaDetail } from './tax-invoice/inv-china-detail';
import { InvChinaRefUpdate } from './tax-invoice/inv-china-ref-update';

const { COMMON_CREATING, COMMON_CREATE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;
const { PRODTRANS_T_S, PRODTRANS_T_P, AMOUNT_T_IN_TAX } = TypeParam;
const [mei, wei, siti, chen] = demoUsers('mei', 'wei', 'siti', 'chen');

/** An order with a line for each quantity. The price includes the tax: 0.90 of 10.90 in Singapore. */
function order(
  user: DemoUser,
  quantities = [10],
  transType: number = PRODTRANS_T_S,
  price = 10.9,
): number {
  const { prodId } = addProduct(user, { name: 'Grinder' });
  const { entId } = user.store.first(members, {})!;
  const taxId = user.store.first(taxes, { rate: [9, 13] })!.taxId;
  const lines = quantities.map((qty) => ({ prodId, taxId, qty, price }));
  // The partner fills both frId and toId, so one literal serves sales and purchases, and transType
  // tells them apart.
  return submitOrder(
    user,
    { transType, frId: entId, toId: entId, amtType: AMOUNT_T_IN_TAX },
    lines,
  );
}

const stored = ({ store }: DemoUser, { invId }: Invoice) => store.get(invoices, invId)!;

/**
 * Opens the action menu and reads the choices from the last call of the mocked dialog. Nothing is
 * chosen by this, so a test runs a choice itself.
 */
function actions({ fixture, dialogs }: OpenedScreen<unknown>): Choice[] {
  fixture.debugElement.query(By.css('action-menu icon-button')).triggerEventHandler('click');
  return dialogs.choose.mock.lastCall![0] as Choice[];
}

const textsOf = (choices: Choice[]) => choices.map(({ text }) => text);

describe('the form of an invoice', () => {
  // Passing params replaces the default as a whole, so an empty object opens the form without
  // isNew. The type helper changes the first line only.
  async function openForm({ invId }: Invoice, params: Partial<InvWithDO> = { isNew: true }) {
    const opened = await open(InvWithDO, { as: 'siti', params: { invId, ...params } });
    const draft = opened.screen.record!;
    const type = (qty: number) => opened.screen.changeQty(draft.items[0], qty);
    return { ...opened, draft, type };
  }

  it('adds up only what the invoice bills, and submits it as typed', async () => {
    const invoice = draftInvoice(siti, order(siti, [10, 3]));
    const [, unbilled] = siti.store.find(invoiceLines, { transId: invoice.invId });
    // Leaves the order with a line that the invoice doesn't bill. Its 3 pieces must not enter the
    // totals.
    siti.store.delete(invoiceLines, unbilled.transItmId);
    const { screen, draft, type, text, waitForReplies, navigation } = await openForm(invoice);
    type(4);
    await waitForReplies();
    // Four at 10.90 come to 43.60. Of this, 43.60 × 9 / 109 = 3.60 is tax, which leaves 40.00.
    expect(text()).toContain('X 4 = 40.00');
    expect(text()).toContain('Subtotal 40.00 Tax Total 3.60 Total 43.60');

    const num1 = siti.store.first(terms, { days: 14 })!.termsId;
    Object.assign(draft.currInv, { custRef: 'A-1', num1, crtDate: '2026-01-31' });
    draft.invRmk.rmk1 = 'Agreed by phone';
    screen.changeCurrTerms(draft.currInv);
    type(5);
    // The due date and the quantity of 5 were not awaited, so the stored row also proves that
    // submitting waits for them: 31 January and 14 days give 14 February, and 5 × 10.90 gives
    // 54.50.
    await screen.submitAndClose();
    const head = { custRef: 'A-1', num1, dueDate: '2026-02-14', amt: 54.5, stat: COMMON_CREATE };
    expect(stored(siti, invoice)).toMatchObject(head);
    expect(navigation.close).toHaveBeenCalled();
  });

  it('shows the cent that the last invoice of an order takes', async () => {
    const transId = order(siti, [3], PRODTRANS_T_S, 3.335);
    // Three at 3.335 make 10.005, rounded to 10.01. The first two invoices take 3.34 each, which
    // leaves 3.33 for the last, where its own line would round to 3.34.
    for (const qty of [1, 1]) submitInvoice(siti, transId, [qty]);
    const { text } = await openForm(draftInvoice(siti, transId));
    expect(text()).toContain('Subtotal 3.05 Tax Total 0.28 Total 3.33');
  });

  it('shows a price that a colleague has changed meanwhile before it bills it', async () => {
    const prodTransId = order(siti);
    const invoice = draftInvoice(siti, prodTransId);
    const { screen, text, dialogs, navigation, waitForReplies } = await openForm(invoice);
    const { prodTransItmId } = siti.store.first(orderLines, { prodTransId })!;
    // Halves the price behind the open form, so that 10 pieces cost 54.50 and no longer 109.00.
    // The first attempt has to stop and show the new total, and only the second may bill it, which
    // is why close is expected once.
    siti.do('trans/updateProdTransItmAllData', { prodTransItm: { prodTransItmId, price: 5.45 } });
    siti.do('trans/doneProdTransAllData', { prodTrans: { prodTransId } });
    await screen.submitAndClose();
    await waitForReplies();
    expect(dialogs.alertError).toHaveBeenLastCalledWith('This has been changed in the meantime');
    expect(text()).toContain('Total 54.50');
    await screen.submitAndClose();
    expect([stored(siti, invoice).amt, navigation.close.mock.calls.length]).toEqual([54.5, 1]);
  });

  it('keeps a due date that is typed while the server works one out', async () => {
    const { screen, draft, waitForReplies } = await openForm(draftInvoice(siti, order(siti)));
    const release = await breakServer('slow', /getDueDateByTermsId/);
    draft.currInv.num1 = siti.store.first(terms, { days: 14 })!.termsId;
    screen.changeCurrTerms(draft.currInv);
    // Gives the request time to start before the due date is typed. Otherwise the check ahead of
    // the request could end it, and the one after the reply would go untested.
    await new Promise((resolve) => setTimeout(resolve, 10));
    draft.currInv.dueDate = '2030-01-01';
    release();
    await waitForReplies();
    expect(draft.currInv.dueDate).toBe('2030-01-01');
  });

  it('cancels a new draft, and leaves one that was stored before', async () => {
    const invoice = draftInvoice(siti, order(siti));
    // The same draft is opened twice. Without isNew it survives Cancel, and with isNew Cancel
    // makes it COMMON_UNACTIVE.
    await (await openForm(invoice, {})).screen.cancel();
    expect(stored(siti, invoice).stat).toBe(COMMON_CREATING);
    await (await openForm(invoice)).screen.cancel();
    expect(stored(siti, invoice).stat).toBe(COMMON_UNACTIVE);
  });

  // A row holds the test name, what happens to the invoice in the store before the form opens, and
  // how it must differ from its former state after Cancel. An empty last entry demands the former
  // state itself.
  it.each<[string, Partial<Invoice>, Partial<Invoice>]>([
    ['leaves an invoice in force', {}, {}],
    [
      'submits one again of which a server has made a draft for "Edit"',
      { stat: COMMON_CREATING },
      {},
    ],
    [
      'leaves one rejected that was rejected meanwhile',
      { statAudit: COMMON_UNACTIVE },
      { statAudit: COMMON_UNACTIVE },
    ],
  ])('%s on Cancel', async (_, meanwhile, left) => {
    const former = submitInvoice(siti, order(siti, [10, 3]), [6, 0]);
    siti.do('mny/gotoEditInvWithDO', { inv: former });
    siti.store.update(invoices, former.invId, meanwhile);
    const opened = await openForm(former, { wasInForce: true });
    const { screen, draft, type, navigation, waitForReplies } = opened;
    draft.currInv.custRef = 'Mistyped';
    type(2);
    await waitForReplies();
    await screen.cancel();
    // Compares the whole invoice, so neither the mistyped reference nor the quantity of 2 may
    // leave a trace. The amount has to be that of 6 pieces again, 65.40.
    expect(stored(siti, former)).toEqual({ ...former, ...left });
    expect(navigation.close).toHaveBeenCalledOnce();
  });

  // The function in a row is what the user does between the two attempts, and the number is the
  // quantity that has to be billed in the end.
  it.each([
    ['as it was', (): void => undefined, 4],
    ['with another quantity', (type: (qty: number) => void) => type(7), 7],
  ])('is done after a lost reply, tried again %s', async (_, change, qty) => {
    const invoice = submitInvoice(siti, order(siti));
    const { screen, type, navigation } = await openForm(invoice, {});
    type(4);
    const repair = await breakServer('unheard', /doneInvWithDO/);
    await screen.submitAndClose();
    // Without a reply the form can't know whether the invoice is done, so it has to stay open for
    // another attempt.
    expect(navigation.close).not.toHaveBeenCalled();
    repair();
    change(type);
    await screen.submitAndClose();
    // The second row types 7 after the failed attempt with 4, so 76.30 must be stored and not
    // 43.60.
    expect(stored(siti, invoice)).toMatchObject({ stat: COMMON_CREATE, amt: qty * 10.9 });
    expect(navigation.close).toHaveBeenCalledOnce();
  });
});

describe('the detail of an invoice', () => {
  const openDetail = (as: string, { invId }: Invoice) => open(InvDetail, { as, params: { invId } });

  it('shows a sale with its balance and net prices, and opens its form', async () => {
    const invoice = submitInvoice(siti, order(siti));
    const opened = await openDetail('siti', invoice);
    // The balance includes the tax, 10 × 10.90 = 109.00, while the item shows the net price of
    // 10.00.
    expect(opened.text()).toMatch(/^Invoice .* Balance SGD 109.00 .* Items Grinder 10.00 /);
    expect(opened.text()).toContain('Subtotal 100.00 Tax Total 9.00 Total 109.00');
    const offered = actions(opened);
    expect(textsOf(offered)).toEqual([
      'Payment Receiving',
      'Edit',
      'Delete',
      'Print or Email',
      'Bookmark',
    ]);

    await offered[1].run();
    const { invId } = invoice;
    expect(opened.navigation.push).toHaveBeenCalledWith('InvWithDO', { invId, wasInForce: true });
    // A draft offers neither payment nor printing, unlike the submitted invoice above.
    const draft = await openDetail('siti', draftInvoice(siti, order(siti)));
    expect(textsOf(actions(draft))).toEqual(['Edit', 'Delete', 'Bookmark']);
  });

  it('offers no change and no payment without the right, nor of a tax invoice', async () => {
    const parId = submitInvoice(chen, order(chen)).invId;
    // Submitting chen's invoice has also made a tax invoice, which is found by the parId that
    // points back to it.
    const taxInvoice = await openDetail('chen', chen.store.first(invoices, { parId })!);
    expect(textsOf(actions(taxInvoice))).toEqual(['Print or Email', 'Bookmark']);
    const ofSeller = await openDetail('arun', submitInvoice(mei, order(mei)));
    expect(textsOf(actions(ofSeller))).toEqual(['Print or Email', 'Bookmark']);
  });

  it('offers the payment of a purchase only after its approval', async () => {
    const type = TypeParam.AUDITREL_T_PURCHASE_INV;
    // The route from mei to wei is set up before the invoice is submitted, so that its approval is
    // waiting for wei when he opens it.
    routeApprovals(mei.store, { type, frId: mei.user, toId: wei.user, owner: mei.owner });
    const invoice = submitInvoice(mei, order(mei, [1], PRODTRANS_T_P));
    const waiting = await openDetail('wei', invoice);
    expect(waiting.text()).toMatch(/^Payment Voucher .* Approve Reject Assign$/);
    expect(textsOf(actions(waiting))).not.toContain('Payment');

    const { auditId } = mei.store.first(audits, { type, custId: invoice.invId })!;
    const params = { auditId, action: SystemParam.RS_YES };
    await (await openNamed('InvAudit', { as: 'wei', params })).screen.saveAndClose();
    // The footer ended with the approval buttons before. Now that the audit is answered with yes,
    // it ends with the payment.
    expect((await openDetail('wei', invoice)).text()).toMatch(/ Payment$/);
  });
});

it.each([
  ['InvForIncome', 'getInvList', 'frId', 'Income List'],
  ['InvForExpense', 'getInvList', 'toId', 'Expense List'],
  ['InvChinaForSales', 'getChinaInvList', 'frId', 'Sales Invoice List'],
  ['InvChinaForPurchase', 'getChinaInvList', 'toId', 'Purchase Invoice List'],
] as const)('lists one side of the invoices: %#', async (list, action, companyKey, title) => {
  const { screen, text, posted } = await openNamed(list, { as: 'chen' });
  expect(posted(`mny/${action}`)).toMatchObject([
    { [`inv.${companyKey}`]: String(chen.owner), 'inv.index': '0', 'inv.size': '10' },
  ]);
  const [first] = screen.rows!;
  expect(text()).toContain(title);
  // The company stands in the field that companyKey names, so the partner is in the opposite one:
  // a list by frId shows toName.
  expect(text()).toContain(companyKey === 'frId' ? first.toName : first.frName);
  expect(screen.rows!.filter((inv) => inv[companyKey] !== chen.owner)).toEqual([]);
});

it('deletes from the list, and stays there when an invoice is not reopened', async () => {
  const invoice = submitInvoice(siti, order(siti));
  const { screen, dialogs, navigation } = await openNamed('InvForIncome', { as: 'siti' });
  const findRow = () => screen.rows!.find(({ invId }) => invId === invoice.invId);
  // Relies on the order of the options, with editing first and deleting second.
  const [edit, remove] = screen.options;
  // Editing first asks the server to reopen the invoice, and a refusal must keep the user on the
  // list. The pattern doesn't match deletion, which therefore works below without a repair.
  await breakServer('refusing', /gotoEditInvWithDO/);
  await edit.run(findRow()!);
  expect(dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
  expect(navigation.push).not.toHaveBeenCalled();
  await remove.run(findRow()!);
  // The row is looked up anew, so undefined shows that the list has dropped the deleted invoice.
  expect([stored(siti, invoice).stat, findRow()]).toEqual([COMMON_DELETE, undefined]);
});

it('takes a tax invoice through its approval to its number', async () => {
  const parId = submitInvoice(chen, order(chen)).invId;
  const { invId, custRef } = chen.store.first(invoices, { parId })!;
  // Opens the screen afresh at each call, so its text reflects what is stored at that moment.
  const detail = async () => (await open(InvChinaDetail, { as: 'chen', params: { invId } })).text();
  expect(await detail()).toMatch(/^Sales Invoice .* CNY 109.00 .* Saved .* Approve Reject Assign$/);

  const type = TypeParam.AUDITREL_T_CHINA_SALES_INV;
  const { auditId } = chen.store.first(audits, { type, custId: invId })!;
  const params = { auditId, action: SystemParam.RS_YES };
  await (await openNamed('InvChinaAudit', { as: 'chen', params })).screen.saveAndClose();
  expect(await detail()).toMatch(/Update Invoice Ref$/);

  const form = await open(InvChinaRefUpdate, { as: 'chen', params: { invId } });
  const repair = await breakServer('refusing', /updateChinaInvCustRef/);
  form.screen.record!.newRef = '90000001';
  await form.screen.saveAndClose();
  await form.waitForReplies();
  expect(form.dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
  // After the refusal the form shows the former number again. Once the server is repaired, the
  // same form is saved a second time without newRef being set anew.
  expect(form.text()).toContain(`${custRef} ·`);
  repair();
  await form.screen.saveAndClose();
  expect(await detail()).toMatch(/90000001 · .* Done /);
});

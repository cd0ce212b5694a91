/*
 * Runs the invoice actions as users of a demo and checks the invoices, the progress of their
 * orders and the ledger. Most steps go through user.do, so rights and refusals are tested along
 * with the figures; the store is read directly where no action shows the value. An order is
 * submitted first, then drafted or submitted as invoices, and approved or paid where the test
 * needs it. The same goods at the same price keep recurring, so amounts can be compared between
 * tests. Many tests end with checkBooks, which looks at the books as a whole after the single
 * balances have been checked.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { areas } from '@server/areas';
import { Delivery } from '@server/areas/deliveries/tables';
import { Account } from '@server/areas/ledger/account';
import { orderLines, orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { taxes, terms } from '@server/areas/settings/tables';
import { FileAnswer, signedIn } from '@server/channel/action';
import { funcs, users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { audits } from '@server/documents/tables';
import { balancesOf, checkBooks, watchBalances } from '@server/testing/books';
import { submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { draftInvoice, submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { textOf } from '@server/testing/papers';
import { addPartner } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { setPaid } from './paid';
import { Invoice, invoiceLines, invoices } from './tables';

const { COMMON_CREATING, COMMON_CREATE, COMMON_SELECTION, COMMON_ACTIVE } = StatusParam;
const { COMMON_UNACTIVE, COMMON_FINISH, COMMON_DELETE } = StatusParam;
const { MNY_CREATE, MNY_ACTIVE, MNY_FINISH } = StatusParam;
const { PRODTRANS_T_P, PRODTRANS_T_P_REL, PRODTRANS_T_S, PRODTRANS_T_Q } = TypeParam;
const { AMOUNT_T_IN_TAX, PROD_T_SERVICE, STMTLOG_T_INV, AUDITREL_T_SALES_INV } = TypeParam;
const NOTHING_LEFT = 'Nothing is left to invoice';
const UNCHANGEABLE = 'This can no longer be changed';

// Adds an area for these tests alone, which lets them set the paid and pending sums of an invoice
// without writing payments. It is registered while the module loads, before any demo is opened.
areas['paid'] = signedIn({
  set: (call) => {
    const sums = { paid: call.field('paid', 'real'), pending: call.field('pending', 'real') };
    setPaid(call, call.number('invId'), sums);
    return 'Done';
  },
});

// mei's company approves its documents; siti's has no warehouses; chen's is in China.
let mei: DemoUser, wei: DemoUser, arun: DemoUser, siti: DemoUser, chen: DemoUser;
// The demo is opened anew before each test, since tests change rights, approvers, terms and
// products and would otherwise disturb each other.
beforeEach(() => {
  [mei, wei, arun, siti, chen] = openDemo().users('mei', 'wei', 'arun', 'siti', 'chen');
});

/** A submitted order of a new product, taxed at 9% (in China at 13%). */
function order(user: DemoUser, head: Partial<ProdTrans>, lines: Partial<ProdTransItm>[]): number {
  const { prodId } = addProduct(user, { name: 'Grinder', invt: SystemParam.RS_YES });
  // One partner serves as both sides by default; a test that cares who buys or sells passes its
  // own frId or toId.
  const { entId } = user.store.first(members, {})!;
  // Sorting by rate in descending order picks 13 where a company has it and 9 otherwise.
  const taxId = user.store.first(taxes, { rate: [9, 13] }, 'rate DESC')!.taxId;
  // What the test passes is spread last and wins over the defaults, so a line can bring another
  // product, or a taxId of 0 to go untaxed.
  return submitOrder(
    user,
    { transType: PRODTRANS_T_S, frId: entId, toId: entId, ...head },
    lines.map((line) => ({ prodId, taxId, ...line })),
  );
}

/**
 * Ten pieces at 10 make 100, so the invoice for all of it is 109, or 113 in China.
 */
const sale = (user: DemoUser) => order(user, {}, [{ qty: 10, price: 10 }]);

/** An order's invoiced amount, its payment status and its lines' invoiced quantities. */
function progress(user: DemoUser, prodTransId: number): number[] {
  // Reads through the actions and not the store, so it also fails when the user may not see the
  // order.
  const head = user.do('trans/getProdTransByAttr', { prodTrans: { prodTransId } }) as ProdTrans;
  const lines = user.do('trans/getProdTransItmList', { prodTransItm: { prodTransId } });
  const quantities = (lines as { ProdTransItm: ProdTransItm[] }).ProdTransItm;
  return [head.mnyInv!, head.statMny!, ...quantities.map(({ invQty }) => invQty)];
}

/**
 * Gives the balances in the order of the accounts asked for, counting only what this invoice has
 * booked. Debits are positive and credits negative.
 */
function booked({ store }: DemoUser, { invId: owner }: Invoice, ...accounts: Account[]): number[] {
  return balancesOf(store, accounts, { type: STMTLOG_T_INV, owner });
}

/**
 * Sends the id in both forms, as the deletion takes a list of ids and the other actions take the
 * record. The last argument adds fields of the form.
 */
function post(user: DemoUser, action: string, { invId }: Invoice, inv = {}) {
  return user.do(`mny/${action}`, { inv: { invId, ...inv }, invIdList: invId });
}

function decide(user: DemoUser, action: string, { invId: custId }: Invoice, type: number): void {
  // Takes the newest approval request, because an invoice that was rejected and submitted again
  // can have more than one.
  const { auditId } = user.store.first(audits, { type, custId }, 'auditId DESC')!;
  user.do(`audit/${action}`, { audit: { auditId } });
}

const stateOf = ({ store }: DemoUser, { invId }: Invoice) => store.get(invoices, invId)!.stat;

it('bills a sale in parts, books each, and stops when nothing is left', () => {
  const service = addProduct(siti, { name: 'Fitting', prodType: PROD_T_SERVICE }).prodId;
  const transId = order(siti, {}, [
    { qty: 10, price: 10 },
    { prodId: service, qty: 1, price: 50 },
  ]);
  // Four pieces at 10 are 40, and 9% tax makes it 43.60. The 0 keeps the service off this invoice.
  const draft = draftInvoice(siti, transId, [4, 0]);
  expect(draft).toMatchObject({ stat: COMMON_CREATING, amt: 43.6 });
  // A draft does not count as invoiced, so the order shows no progress before "Done".
  expect(progress(siti, transId)).toEqual([0, MNY_CREATE, 0, 0]);

  post(siti, 'doneInvWithDO', draft);
  expect(progress(siti, transId)).toEqual([43.6, MNY_CREATE, 4, 0]);

  // Without quantities everything left is billed: 6 pieces for 60 and the service for 50. Tax on
  // 110 is 9.90, so the customer owes 119.90, and the order reaches 43.60 + 119.90 = 163.50.
  const rest = submitInvoice(siti, transId);
  const { RECEIVABLE, SALES_OF_GOODS, SERVICE_INCOME, TAX_PAYABLE } = Account;
  expect(booked(siti, rest, RECEIVABLE, SALES_OF_GOODS, SERVICE_INCOME, TAX_PAYABLE)).toEqual([
    119.9, -60, -50, -9.9,
  ]);
  expect(progress(siti, transId)).toEqual([163.5, MNY_CREATE, 10, 1]);
  expect(() => draftInvoice(siti, transId)).toThrow(NOTHING_LEFT);
  checkBooks(siti.store);
});

it('keeps the terms under which a customer has got it', async () => {
  const inv = submitInvoice(siti, sale(siti));
  const { termsId, days } = siti.store.get(terms, inv.num1)!;
  // Renames the terms while the invoice is in force. The paper keeps the old name because the
  // invoice stores a copy of it.
  siti.do('mny/updateTerms', { terms: { termsId, name: 'On the nail', days } });
  const print = () => textOf(siti, 'trans/download', { type: TypeParam.REPORT_T_INV, inv });
  expect(await print()).not.toContain('On the nail');
  // The remark is there to make a difference. An invoice submitted unchanged would return early
  // and keep the old name of its terms.
  post(siti, 'doneInvWithDO', inv, { rmk: 'Changed' });
  expect(await print()).toContain('On the nail');
});

it('makes no invoice over 0.00, which nobody could pay', () => {
  const transId = order(siti, {}, [
    { qty: 1, price: 10 },
    { qty: 1, price: 0 },
  ]);
  // Billing only the free line gives an amount of 0 and is refused. Together with the other line
  // it is allowed, at 10 plus 0.90 tax.
  expect(() => submitInvoice(siti, transId, [0, 1])).toThrow('can not be 0');
  expect(submitInvoice(siti, transId).amt).toBe(10.9);
});

// A piece at 0.05 with 9% added is 0.0545, billed as 0.05, but three are 0.1635, or 0.16, so the
// last invoice has to be 0.06. With the tax included three pieces are 10.005, or 10.01, and after
// twice 3.34 the last is 3.33.
it.each([
  ['with the tax added', {}, 0.05, [0.05, 0.05, 0.06], 0.05],
  ['with the tax included', { amtType: AMOUNT_T_IN_TAX }, 3.335, [3.34, 3.34, 3.33], 3.059633],
])('makes the invoices of an order %s add up to it', (_, head, price, amounts, netPrice) => {
  const transId = order(siti, head, [{ qty: 3, price }]);
  const parts = [1, 1, 1].map((qty) => submitInvoice(siti, transId, [qty]));
  expect(parts.map(({ amt }) => amt)).toEqual(amounts);
  expect(siti.store.first(invoiceLines, { transId: parts[0].invId })!.price).toBe(netPrice);
  checkBooks(siti.store);
});

// Half a piece at 14.95 is 7.475. Alone it is booked as 7.48, but goods and service together are
// 14.95, so one of them has to be 7.47. Half of 5.15 with tax is 2.58 and its tax 0.21, which
// leaves 2.37 for the goods. Three untaxed pieces at 3.335 come to 10.01, of which two invoices
// have taken 6.68.
it.each([
  ['half a piece', {}, { qty: 0.5, price: 14.95 }, 1, [7.48, 0, 0.67]],
  ['half a piece and half a service', {}, { qty: 0.5, price: 14.95 }, 2, [7.47, 7.48, 1.35]],
  ['a price with tax', { amtType: AMOUNT_T_IN_TAX }, { qty: 0.5, price: 5.15 }, 1, [2.37, 0, 0.21]],
  ['the last untaxed third', {}, { qty: 3, price: 3.335, taxId: 0 }, 1, [3.33, 0, 0]],
])('owes the tax that the invoice names for %s', (_, head, line, products, expected) => {
  const { prodId } = addProduct(siti, { name: 'Fitting', prodType: PROD_T_SERVICE });
  const transId = order(siti, head, [line, { ...line, prodId }].slice(0, products));
  // Bills single pieces until one is left: twice for a quantity of 3, not at all for 0.5.
  for (let left = line.qty; left > 1; left--) submitInvoice(siti, transId, [1]);
  const { SALES_OF_GOODS, SERVICE_INCOME, TAX_PAYABLE, ROUNDING } = Account;
  const accounts = [SALES_OF_GOODS, SERVICE_INCOME, TAX_PAYABLE, ROUNDING];
  // Subtracting from 0 turns credits positive without making a -0 of an empty balance, which
  // toEqual would tell apart from 0.
  const credits = booked(siti, submitInvoice(siti, transId), ...accounts).map((sum) => 0 - sum);
  // The 0 at the end is the rounding account: the cents have to fit without it.
  expect(credits).toEqual([...expected, 0]);
});

it.each([
  ['prices that include the tax', { amtType: AMOUNT_T_IN_TAX }],
  ['another currency', { curr: 'USD', toCurrRate: 1.35 }],
])('leaves nothing unbilled of a purchase with %s', (_, head) => {
  // Three lines of 1.01 are chosen for their cents: at a rate of 1.35 each is 1.3635, so rounding
  // line by line gives 4.08 but rounding the sum gives 4.09. No such cent may stay on the account.
  const line = { qty: 1, price: 1.01 };
  const transId = order(siti, { transType: PRODTRANS_T_P, ...head }, [line, line, line]);
  // Watching begins before the delivery, so that what the delivery books and what the invoice
  // clears both fall within it.
  const unbilled = watchBalances(siti.store, Account.GOODS_NOT_BILLED);
  const { prodTransfId } = submitDelivery(siti, transId);
  siti.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId });
  submitInvoice(siti, transId);
  expect(unbilled()).toEqual([0]);
  checkBooks(siti.store);
});

it('bills the deliveries of a foreign purchase one by one, at the rate of the order', () => {
  const head = { transType: PRODTRANS_T_P, curr: 'USD', toCurrRate: 1.35 };
  const transId = order(siti, head, [{ qty: 10, price: 7 }]);
  // Three deliveries split the ten pieces, but only the first two are sent off, so the third
  // cannot be billed yet.
  const [first, second, third] = [4, 5, 1].map((qty) => submitDelivery(siti, transId, [qty]));
  for (const { prodTransfId } of [first, second]) {
    siti.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId });
  }
  const bill = (prodTransf: Delivery) =>
    siti.do('mny/createInvWithItmsByDO', { prodTransf }) as Invoice;
  const offered = () => siti.do('transf/getProdTransfListForInv', { prodTransf: { transId } });
  expect(() => bill(third)).toThrow(NOTHING_LEFT);

  const invoice = bill(first);
  post(siti, 'doneInvWithDO', invoice);
  // Four pieces at 7 are 28, or 30.52 with tax, in the currency of the order.
  expect(invoice).toMatchObject({ curr: 'USD', amt: 30.52 });
  const { PAYABLE, GOODS_NOT_BILLED, TAX_PAYABLE } = Account;
  // The books hold these amounts times 1.35: 30.52 becomes 41.20, the goods at 28 become 37.80 and
  // the tax of 2.52 becomes 3.40.
  expect(booked(siti, invoice, PAYABLE, GOODS_NOT_BILLED, TAX_PAYABLE)).toEqual([-41.2, 37.8, 3.4]);
  expect(offered()).toMatchObject({ ProdTransf: [{ prodTransfId: second.prodTransfId }] });
  expect(() => bill(first)).toThrow(NOTHING_LEFT);

  submitInvoice(siti, transId);
  expect(offered).toThrow('No Data');
  // Deleting the invoice gives its four pieces back, so the same delivery can be billed again for
  // the same amount.
  post(siti, 'deleteInvList', invoice);
  expect(bill(first).amt).toBe(30.52);
  checkBooks(siti.store);
});

it('refuses what a draft may not bill', () => {
  const transId = sale(siti);
  // Drafts reserve nothing: one takes all 10 pieces and the other 3 of the same 10. Only the first
  // to be submitted narrows what the other may bill.
  const [draft, rival] = [draftInvoice(siti, transId), draftInvoice(siti, transId, [3])];
  const line = siti.store.first(invoiceLines, { transId: draft.invId })!;
  const type = (qty: number | string) => () =>
    siti.do('trans/updateTransItmQty', { transItm: { ...line, qty } });
  const done = (inv?: object) => () => post(siti, 'doneInvWithDO', draft, inv);
  // Checks the values that go with the refusal, as its message is a pattern with the quantity and
  // name still to be filled in.
  const onlyLeft = (qty: number) => expect.objectContaining({ values: { qty, name: 'Grinder' } });
  expect(type(-1)).toThrow();
  expect(type('')).toThrow('Please enter the quantity');
  expect(type(10.5)).toThrow(onlyLeft(10));
  post(siti, 'doneInvWithDO', rival);
  // The rival has billed 3, so 7 are left while this draft still asks for 10.
  expect(done()).toThrow(onlyLeft(7));
  // A quantity of 0 may be typed, but an invoice with nothing else on it cannot be submitted.
  type(0)();
  expect(done()).toThrow('Please enter the quantity');
  type(2.5)();
  // Each of these calls spoils one field. A refused "Done" leaves the draft as it was, so the next
  // call can try again and the last one succeeds.
  expect(done({ custRef: ' ' })).toThrow('Please enter the reference');
  expect(done({ custRef: rival.custRef })).toThrow('Another invoice has this number');
  expect(done({ crtDate: '' })).toThrow('Please select the date');
  expect(done({ dueDate: '2020-01-01' })).toThrow('The due date is before the invoice date');
  done()();
  expect(() => post(siti, 'cancelInvWithDO', draft)).toThrow(UNCHANGEABLE);

  const quotation = order(siti, { transType: PRODTRANS_T_Q }, [{ qty: 1, price: 1 }]);
  // A quotation is an order record too, but there is nothing in it to bill.
  expect(() => draftInvoice(siti, quotation)).toThrow(NOTHING_LEFT);
  expect(() => draftInvoice(arun, sale(mei))).toThrow('You do not have the right');
});

it('takes off a draft that is opened again what has been billed since', () => {
  const transId = order(siti, {}, [
    { qty: 10, price: 10 },
    { qty: 1, price: 5 },
  ]);
  const draft = draftInvoice(siti, transId);
  submitInvoice(siti, transId, [4, 1]);
  // Opening the draft cuts its lines from 10 and 1 to the 6 and 0 that are left. Without this step
  // "Done" would refuse them.
  post(siti, 'gotoEditInvWithDO', draft);
  post(siti, 'doneInvWithDO', draft);
  // Both invoices together bill the whole order once: 105 plus 9% is 114.45.
  expect(progress(siti, transId)).toEqual([114.45, MNY_CREATE, 10, 1]);
});

it('lets who works on an invoice read its order, and lists no invoice that cannot be opened', () => {
  const transId = sale(mei);
  const { roleId } = mei.store.get(users, arun.user)!;
  // Rights belong to the role, so all of the role's rights are cleared before the one under test
  // is granted.
  const grantOnly = (val: number) => {
    mei.store.delete(funcs, { roleId });
    mei.store.insert(funcs, { roleId, val, statFunc: COMMON_ACTIVE });
  };
  // Any one of these rights has to be enough to read the order, though none of them is a right to
  // orders as such.
  for (const right of [FuncParam.INVEDIT, FuncParam.PAYEDIT, FuncParam.ORD_AUDIT_SALES_INV]) {
    grantOnly(right);
    expect(progress(arun, transId)).toEqual([0, MNY_CREATE, 0]);
  }
  grantOnly(FuncParam.DISTRIBUTORMGT);
  expect(() => arun.do('mny/getInvList', { inv: { transId } })).toThrow('not have the right');
});

it('keeps an invoice in force while it is edited, and changes it at "Done"', () => {
  const transId = order(siti, {}, [
    { qty: 10, price: 10 },
    { qty: 1, price: 5 },
  ]);
  const invoice = submitInvoice(siti, transId, [10, 0]);
  post(siti, 'gotoEditInvWithDO', invoice);
  const lines = siti.store.find(invoiceLines, { transId: invoice.invId });
  // The second line is on the form with 0, so that it can still be billed by typing a quantity.
  expect(lines.map(({ qty }) => qty)).toEqual([10, 0]);
  const type = (at: number, qty: number) =>
    siti.do('trans/updateTransItmQty', { transItm: { ...lines[at], qty } });
  const standing = () => [progress(siti, transId), booked(siti, invoice, Account.RECEIVABLE)];
  const inForce = [[109, MNY_CREATE, 10, 0], [109]];
  // The 4 is put aside for this user, and typing 2 of a line that has only 1 is refused at once.
  // Neither shows in the order or the books.
  type(0, 4);
  expect(() => type(1, 2)).toThrow('Only {{qty}} of {{name}} left');
  expect(standing()).toEqual(inForce);

  // Whoever opens it again begins with what is in force.
  post(siti, 'gotoEditInvWithDO', invoice);
  // Opening has dropped the 4, so this "Done" finds no change and must not apply it.
  post(siti, 'doneInvWithDO', invoice);
  expect(standing()).toEqual(inForce);
  type(0, 6);
  type(1, 1);
  post(siti, 'doneInvWithDO', invoice);
  // Six pieces at 10 and one at 5 are 65, and 70.85 with tax. The new amount replaces the 109
  // rather than adding to it.
  expect(standing()).toEqual([[70.85, MNY_CREATE, 6, 1], [70.85]]);
  checkBooks(siti.store);
});

it('takes over what two users type into an invoice in force, each with their own "Done"', () => {
  mei.setApprover(AUDITREL_T_SALES_INV, wei);
  const transId = order(mei, {}, [
    { qty: 10, price: 10 },
    { qty: 8, price: 5 },
  ]);
  const invoice = submitInvoice(mei, transId);
  const lines = mei.store.find(invoiceLines, { transId: invoice.invId });
  const type = (user: DemoUser, at: number, qty: number) =>
    user.do('trans/updateTransItmQty', { transItm: { ...lines[at], qty } });
  const done = (user: DemoUser) => {
    post(user, 'doneInvWithDO', invoice);
    return mei.store.find(invoiceLines, { transId: invoice.invId }).map(({ qty }) => qty);
  };
  // Both open the invoice before either is done, and each types into a different line.
  post(mei, 'gotoEditInvWithDO', invoice);
  type(mei, 0, 4);
  post(wei, 'gotoEditInvWithDO', invoice);
  type(wei, 1, 6);
  // The first "Done" applies only the 4 that mei typed. The second has just the 6 for the other
  // line and must leave the 4 standing, not bring back the 10 that wei saw on opening.
  expect(done(mei)).toEqual([4, 8]);
  expect(done(wei)).toEqual([4, 6]);
});

it('books an invoice and offers it for payment only once it is approved', () => {
  const type = AUDITREL_T_SALES_INV;
  mei.setApprover(type, wei);
  const transId = sale(mei);
  const invoice = submitInvoice(mei, transId);
  const toPay = () => mei.do('mny/getInvListForPay', { inv: { transId } });
  // A rejected invoice is neither offered for payment nor payable.
  decide(wei, 'rejectInvAudit', invoice, type);
  expect(toPay).toThrow('No Data');
  expect(() => mei.do('paid/set', { invId: invoice.invId, paid: 1 })).toThrow('can not be paid');

  post(mei, 'gotoEditInvWithDO', invoice);
  // Nothing has changed since the rejection, yet "Done" submits it again, because the shortcut for
  // unchanged invoices leaves out rejected ones.
  post(mei, 'doneInvWithDO', invoice);
  // Submitting alone books nothing here; the 109 appear with the approval, which also closes the
  // invoice to editing.
  expect(booked(mei, invoice, Account.RECEIVABLE)).toEqual([0]);
  decide(wei, 'approveInvAudit', invoice, type);
  expect(booked(mei, invoice, Account.RECEIVABLE)).toEqual([109]);
  expect(toPay()).toMatchObject({ Inv: [{ invId: invoice.invId }] });
  expect(() => post(mei, 'gotoEditInvWithDO', invoice)).toThrow(UNCHANGEABLE);
  expect(mei.do('trans/download', { type: TypeParam.REPORT_T_INV, inv: invoice })).toBeInstanceOf(
    FileAnswer,
  );
  checkBooks(mei.store);
});

it('follows its payments, and stays as it is while it has one', () => {
  const transId = sale(siti);
  // Four pieces come to 43.60 and the remaining six to 65.40.
  const [invoice, other] = [submitInvoice(siti, transId, [4]), submitInvoice(siti, transId)];
  const pay = (paid: number, pending = 0, { invId } = invoice) => {
    siti.do('paid/set', { invId, paid, pending });
    // Reports the state of the first invoice even when the other is paid, next to the payment
    // status of their order.
    return [stateOf(siti, invoice), progress(siti, transId)[1]];
  };
  // A pending sum marks the invoice but leaves the order's payment status alone; only a paid sum
  // moves both.
  expect(pay(0, 10)).toEqual([COMMON_SELECTION, MNY_CREATE]);
  expect(pay(10)).toEqual([COMMON_ACTIVE, MNY_ACTIVE]);
  expect(() => post(siti, 'gotoEditInvWithDO', invoice)).toThrow(UNCHANGEABLE);
  expect(() => post(siti, 'deleteInvList', invoice)).toThrow(UNCHANGEABLE);
  // Paid and pending count together: 10 + 33.61 is one cent above 43.60.
  expect(() => pay(10, 33.61)).toThrow('This is more than is left to pay');
  expect(pay(0)).toEqual([COMMON_CREATE, MNY_CREATE]);
  // The order is finished only when its second invoice is paid too.
  expect(pay(43.6)).toEqual([COMMON_FINISH, MNY_ACTIVE]);
  expect(pay(65.4, 0, other)).toEqual([COMMON_FINISH, MNY_FINISH]);
});

it('lets each side of a distribute purchase keep its own invoices', () => {
  const { prodId } = addProduct(mei, { name: 'Grinder', kind: TypeParam.PROD_K_P_S });
  // One order seen from two sides: siti buys, and mei's company is the supplier.
  const head = { transType: PRODTRANS_T_P_REL, frId: mei.owner };
  const transId = submitOrder(siti, head, [{ prodId, qty: 4, price: 6 }]);
  const issued = submitInvoice(mei, transId, [3]);
  const received = submitInvoice(siti, transId);
  // The 3 pieces that mei has invoiced do not lessen the 4 that siti can record. Each side has its
  // own progress and books, one a receivable of 18, the other a payable of 24.
  expect(progress(mei, transId)).toEqual([18, MNY_CREATE, 3]);
  expect(progress(siti, transId)).toEqual([24, MNY_CREATE, 4]);
  expect(booked(mei, issued, Account.RECEIVABLE)).toEqual([18]);
  expect(booked(siti, received, Account.PAYABLE)).toEqual([-24]);
  expect(() => post(siti, 'getInvByAttr', issued)).toThrow('was not found');
});

it('leaves what a distributor has ordered as it is once its supplier has invoiced any of it', () => {
  const [{ prodId, prodAttrId }, spoon] = ['Mug', 'Spoon'].map((name) => addProduct(mei, { name }));
  const head = { transType: PRODTRANS_T_P_REL, frId: mei.owner };
  const mugs = { prodId, qty: 4, price: 6 };
  const prodTransId = submitOrder(siti, head, [mugs, { ...mugs, prodId: spoon.prodId }]);
  submitInvoice(mei, prodTransId, [4, 0]);
  // The product is renamed after the order was submitted, so that saving the line below would show
  // if it fetched the new name.
  mei.do('prod/updateProd', { prod: { prodAttrId, name: 'Blue Mug' } });
  const [line, other] = siti.store.find(orderLines, { prodTransId });
  const form = (changes: Partial<ProdTransItm>) => ({
    prodTrans: { prodTransId },
    prodTransItm: { ...line, ...changes },
  });
  // Even the spoons, of which nothing is invoiced, can no longer be deleted: one invoice on the
  // order is enough to hold all these changes back.
  for (const [action, changes] of [
    ['updateProdTransItmAllData', form({ qty: 24, price: 1 })],
    ['updateProdTransItmAllData', form({ prodId: spoon.prodId })],
    ['createProdTransItmForPurchase', form({ price: 0 })],
    ['deleteProdTransItmList', { prodTransItmIdList: other.prodTransItmId }],
    ['updateProdTransAmtType', { prodTrans: { prodTransId, amtType: AMOUNT_T_IN_TAX } }],
    ['updateProdTransCurr', { prodTrans: { prodTransId, curr: 'CNY' } }],
    ['cancelProdTransList', { prodTransIdList: prodTransId }],
  ] as const) {
    // The second argument names the action in the report when one of them is not refused.
    expect(() => siti.do(`trans/${action}`, changes), action).toThrow('has already invoiced');
  }

  // Saving a line as it stands passes, and so do a remark and an address, since they leave what
  // was ordered alone.
  siti.do('trans/updateProdTransItmAllData', form({}));
  siti.do('trans/saveProdTransAllData', {
    prodTrans: { prodTransId, rmk: 'Ring twice' },
    transRmk: { rmk1: 'For the weekend' },
    transShippingAddr: { stName: 'Fern Road' },
  });
  expect(siti.store.find(orderLines, { prodTransId })).toEqual([line, other]);
  expect(siti.store.get(orders, prodTransId)).toMatchObject({ rmk: 'Ring twice' });
});

describe('in China', () => {
  // A tax invoice is kept in the same table as its invoice and points to it through parId.
  const taxInvoicesOf = ({ invId: parId }: Invoice) => chen.store.find(invoices, { parId });

  it("names the buyer's taxpayer ID, address and bank account on the tax invoice", async () => {
    // The paper prints val5, val11, val12 and val6 in this order, each behind its own label.
    const custAttr = {
      val5: '91310000MA1K',
      val11: '南京路1号',
      val12: '工商银行',
      val6: '6222 0001',
    };
    const [inv] = taxInvoicesOf(
      submitInvoice(
        chen,
        order(chen, { toId: addPartner(chen, custAttr) }, [{ qty: 1, price: 10 }]),
      ),
    );
    const text = await textOf(chen, 'trans/download', { type: TypeParam.REPORT_T_INVCHINA, inv });
    expect(text).toMatch(
      /纳税人识别号: 91310000MA1K\s+注册地址: 南京路1号\s+开户银行: 工商银行\s+银行账号: 6222 0001/,
    );
  });

  it('derives a tax invoice, which gets its number once it is approved', () => {
    const transId = sale(chen);
    const invoice = submitInvoice(chen, transId);
    const [tax] = taxInvoicesOf(invoice);
    const listed = (action: string) => chen.do(`mny/${action}`, { inv: { transId } });
    // Ten pieces at 10 with 13% tax are 113. The tax invoice has a list of its own and stays out
    // of the one for payment, so the amount is not asked for twice.
    expect(listed('getChinaInvList')).toMatchObject({ Inv: [{ invId: tax.invId, amt: 113 }] });
    expect(listed('getInvListForPay')).toMatchObject({ Inv: [{ invId: invoice.invId }] });
    // The order counts 113 once, although two documents carry it.
    expect(progress(chen, transId)).toEqual([113, MNY_CREATE, 10]);

    const number = (custRef: string) => () => post(chen, 'updateChinaInvCustRef', tax, { custRef });
    expect(number('90000001')).toThrow('This has to be approved first');
    decide(chen, 'approveInvChinaAudit', tax, TypeParam.AUDITREL_T_CHINA_SALES_INV);
    // Looks up a finished tax invoice that the demo already holds, to try its number a second
    // time.
    const numbered = { transType: tax.transType, frId: chen.owner, stat: COMMON_FINISH };
    expect(number(chen.store.first(invoices, numbered)!.custRef)).toThrow('Another invoice');
    expect(number('')).toThrow('Please enter the reference');
    number('90000001')();
    expect(post(chen, 'getInvByAttr', tax)).toMatchObject({ custRef: '90000001' });
    expect(() => chen.do('paid/set', { invId: tax.invId, paid: 1 })).toThrow('can not be paid');
    checkBooks(chen.store);
  });

  it('voids the tax invoice when its invoice changes its figures or is deleted', () => {
    const invoice = submitInvoice(chen, sale(chen));
    const line = chen.store.first(invoiceLines, { transId: invoice.invId })!;
    const redo = (qty: number) => {
      post(chen, 'gotoEditInvWithDO', invoice);
      chen.do('trans/updateTransItmQty', { transItm: { ...line, qty } });
      post(chen, 'doneInvWithDO', invoice);
    };
    const states = () => taxInvoicesOf(invoice).flatMap(({ stat, amt }) => [stat, amt]);
    // Submitting the same quantity again keeps the tax invoice. With 5 pieces the amount falls to
    // 56.50, so the one over 113 is voided and a new one is made.
    redo(10);
    expect(states()).toEqual([COMMON_CREATE, 113]);
    redo(5);
    expect(states()).toEqual([COMMON_UNACTIVE, 113, COMMON_CREATE, 56.5]);
    post(chen, 'deleteInvList', invoice);
    // Deleting the invoice voids the second tax invoice as well; the first keeps its state.
    expect(states()).toEqual([COMMON_UNACTIVE, 113, COMMON_UNACTIVE, 56.5]);
  });

  it('voids a rejected tax invoice, and makes another when that is deleted', () => {
    const invoice = submitInvoice(chen, sale(chen));
    const [tax] = taxInvoicesOf(invoice);
    decide(chen, 'rejectInvChinaAudit', tax, TypeParam.AUDITREL_T_CHINA_SALES_INV);
    // Rejection voids the tax invoice and makes no new one by itself; that happens when the
    // rejected one is deleted.
    expect(taxInvoicesOf(invoice).map(({ stat }) => stat)).toEqual([COMMON_UNACTIVE]);
    // A payment on the invoice must not get in the way of replacing its tax invoice.
    chen.do('paid/set', { invId: invoice.invId, paid: 1 });
    post(chen, 'deleteInvList', tax);
    const states = taxInvoicesOf(invoice).flatMap(({ stat, statAudit }) => [stat, statAudit]);
    // The first pair is the deleted tax invoice, still marked as rejected, and the second is its
    // successor, which awaits an approval of its own.
    expect(states).toEqual([COMMON_DELETE, COMMON_UNACTIVE, COMMON_CREATE, COMMON_CREATE]);
  });
});

/*
 * Takes a new company through January 2025 by calling the server's actions, then compares its
 * income statement, balance sheet and cash flow with fixed figures. `on` moves the clock and signs
 * the owner in, so the calls have to stay in the order of their days. The helpers below the test
 * lead each document through its steps until it counts in the books. The figures build on each
 * other: a changed amount or day usually shifts more than one statement.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { deliveryLines, pickOrders } from '@server/areas/deliveries/tables';
import { bankTransfers, payItms, Payment } from '@server/areas/payments/tables';
import { taxes } from '@server/areas/settings/tables';
import { warehouses } from '@server/areas/stock/tables';
import { DemoUser } from '@server/demo/demo-user';
import { checkBooks } from '@server/testing/books';
import { registerCompany } from '@server/testing/company';
import { submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { addPartner, payInvoice } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { statementsOf } from '@server/testing/statements';
import { Account } from './account';
import { credit, debit, findAccount, Line } from './book';
import { writeJournal } from './demo';

const { RS_YES } = SystemParam;
const { PRODTRANS_T_P, PRODTRANS_T_S, TAX_T_PURCHASE, TAX_T_SALES } = TypeParam;

const demo = openDemo();
// Puts the real clock back, even when the test fails halfway.
afterEach(() => vi.useRealTimers());

it('takes a new company through a month, to the figures worked out by hand', () => {
  registerCompany(demo.store, 'ann');
  const { store } = on(2);
  const partner = addPartner(on(2));
  const { prodId } = addProduct(on(2), { name: 'Kettle', invt: RS_YES });
  // Finds the 9% tax of one type. It adds 108 to the purchase of 1,200 and 315 to the sale of
  // 3,500.
  const gst = (type: number) => store.first(taxes, { type, rate: 9 })!.taxId;
  const purchase = { transType: PRODTRANS_T_P, frId: partner };

  bookJournal(on(2), [debit(Account.BANK, 50_000), credit(Account.SHARE_CAPITAL, 50_000)]);
  payRent(on(3), 1500);

  // 100 at 20. Of these, 60 arrive and are billed at 1,200 + 108 of tax, which is paid in part.
  const local = submitOrder(on(3), purchase, [
    { prodId, qty: 100, price: 20, taxId: gst(TAX_T_PURCHASE) },
  ]);
  // Of the 40 still open, 30 arrive on the 20th and 10 never do.
  receive(on(6), local, 60);
  const localBill = submitInvoice(on(6), local, [60]);
  // Leaves 1,308 − 800 = 508 in accounts payable.
  payInvoice(on(7), localBill, { mny: 800 });

  // 50 at USD 16, each worth 21.60. The 1,080 are paid at the listed 1.282, with 1,025.60.
  const imported = submitOrder(on(7), { ...purchase, curr: 'USD', toCurrRate: 1.35 }, [
    { prodId, qty: 50, price: 16 },
  ]);
  receive(on(8), imported, 50);
  const foreignBill = submitInvoice(on(8), imported);
  // These 800 are dollars, 50 × 16, so the bill is settled in full. The difference of 1,080 −
  // 1,025.60 = 54.40 becomes an exchange gain.
  payInvoice(on(9), foreignBill, { mny: 800 });

  // It loses 3,600 less a tenth in 36 months: 90 a month.
  on(9).do('asset/createAsset', {
    asset: {
      custRef: 'A-1',
      name: 'Shelving',
      catgyName: 'Fittings',
      model: 'Steel',
      buyDate: today(),
      mnySrc: 3600,
      residualRate: 10,
      kind: RS_YES,
      depreciateMon: 36,
      startDate: '2025-01-01',
    },
  });

  // 90 at 50. The 70 that are delivered cost 60 × 20 + 10 × 21.60, and are billed at 3,500 + 315.
  const sale = submitOrder(on(10), { transType: PRODTRANS_T_S, toId: partner }, [
    { prodId, qty: 90, price: 50, taxId: gst(TAX_T_SALES) },
  ]);
  // The 20 that stay behind add neither revenue nor cost.
  deliver(on(13), sale, 70);
  const invoice = submitInvoice(on(13), sale, [70]);
  payInvoice(on(14), invoice, { mny: 2000 });
  const mistake = payInvoice(on(16), invoice, { mny: 1000 });
  // The cancelled 1,000 must not show in any figure: 3,815 − 2,000 = 1,815 stays receivable.
  on(17).do('mny/cancelMnyTransList', { mnyTransIdList: mistake.mnyTransId });

  // 30 more at 20, which the supplier hasn't billed yet.
  receive(on(20), local, 30);
  // Moves money from the bank to the till, so it changes two lines of the balance sheet but not
  // the net change in cash.
  drawCash(on(21), 500);
  bookJournal(on(31), [
    debit(Account.WAGES, 400),
    debit(Account.INCOME_TAX, 20),
    credit(Account.BANK, 420),
  ]);

  const { income, balance, cash } = statementsOf(on(31), '2025-01-01');
  // Net profit is 3,500 − 1,416 − 1,990 + 54.40 − 20 = 128.40. The exchange gain counts as a
  // negative expense.
  expect(income).toEqual({
    Revenue: 3500,
    'Sales of goods': 3500,
    'Cost of sales': 1416,
    'Cost of goods sold': 1416,
    'Operating expenses': 1990,
    'Wages and benefits': 400,
    Rent: 1500,
    Depreciation: 90,
    'Other expenses': -34.4,
    'Exchange differences': -54.4,
    'Income tax': 20,
    'Gross Profit': 2084,
    'Operating Profit': 94,
    'Total Profit': 128.4,
    'Net Profit': 128.4,
  });
  // Inventory is 1,200 + 1,080 + 600 − 1,416 = 1,464, and tax payable is 315 − 108 = 207. Assets
  // of 51,443.40 equal liabilities of 1,315 plus equity of 50,128.40.
  expect(balance).toEqual({
    'Current assets': 47_933.4,
    Cash: 500,
    'Bank account': 44_154.4,
    'Accounts receivable': 1815,
    Inventory: 1464,
    'Non-current assets': 3510,
    'Fixed assets': 3600,
    'Accumulated depreciation': -90,
    'Current liabilities': 1315,
    'Accounts payable': 508,
    'Goods not yet billed': 600,
    'Tax payable': 207,
    Equity: 50_128.4,
    'Share capital': 50_000,
    'Retained earnings': 128.4,
  });
  // Payables show the bills at their booked value, 800 + 1,080. The gain of 54.40 brings that back
  // to the 1,825.60 that left the bank. The net change equals bank plus till, 44,154.40 + 500.
  expect(cash).toEqual({
    'Cash from Operating Activities': -1745.6,
    'Accounts receivable': 2000,
    'Accounts payable': -1880,
    'Wages and benefits': -400,
    Rent: -1500,
    'Exchange differences': 54.4,
    'Income tax': -20,
    'Cash from Investing Activities': -3600,
    'Fixed assets': -3600,
    'Cash from Financing Activities': 50_000,
    'Share capital': 50_000,
    'Net Change in Cash': 44_654.4,
    'Cash Taxes Paid Supplemental': 20,
  });

  // Documents count from their own days: by the 7th nothing was sold, and only the rent was spent.
  const firstWeek = statementsOf(on(31), '2025-01-01', '2025-01-07');
  // The 90 of depreciation isn't in this figure yet, although the asset's start date is the 1st.
  expect(firstWeek.income['Net Profit']).toBe(-1500);
  // The bank holds 50,000 − 1,500 − 800, and the stock is the 60 kettles at 20.
  expect(firstWeek.balance).toMatchObject({ 'Bank account': 47_700, Inventory: 1200 });
  checkBooks(store);
});

/** Sets the clock to a day of January 2025, and signs the owner in. */
function on(day: number): DemoUser {
  // Months count from 0. The clock is shared, so a user kept from an earlier call acts on the day
  // that was set last.
  vi.setSystemTime(new Date(2025, 0, day, 10));
  return demo.users('ann')[0];
}

/**
 * Writing a journal leaves it outside the books; the approval is what books it.
 */
function bookJournal(user: DemoUser, lines: Line[]): void {
  user.do('mny/approveCertificateList', { certificateIdList: writeJournal(user, {}, lines) });
}

function payRent(user: DemoUser, mny: number): void {
  // The payment exists before it is filled in, and its id ties the amount and the rent item to it.
  const { mnyTransId } = user.do('mny/createDefaultOtherExpenseMnyTrans', {}) as Payment;
  user.do('mny/doneOtherExpenseAllData', {
    mnyTrans: { mnyTransId, crtDate: today(), mny, text2: 'Shop' },
    mnyTransDet: { invId: user.store.first(payItms, { name: 'Rent' })!.payItmId },
  });
}

function drawCash(user: DemoUser, mny: number): void {
  const { store } = user;
  const [frId, toId] = [Account.BANK, Account.CASH].map((one) => findAccount(store, one).stmtId);
  user.do('bank/createBankTransfer', { bankAccountLog: { frId, toId, mny, crtDate: today() } });
  // Takes the first transfer in the store, so this helper relies on the company having just one.
  const { bankAccountLogId } = store.first(bankTransfers, {})!;
  user.do('bank/approveBankTransferList', { bankAccountLogIdList: bankAccountLogId });
}

function receive(user: DemoUser, orderId: number, qty: number): void {
  const { store } = user;
  const { prodTransfId } = submitDelivery(user, orderId, [qty]);
  // The orders of this test have one line each, so the first line of the delivery stands for the
  // whole of it.
  const { prodTransfItmId } = store.first(deliveryLines, { prodTransfId })!;
  user.do('transf/createReceivingItm', {
    prodTransf: { prodTransfId },
    prodTransfItm: { prodTransfItmId, qty },
  });
  // The highest id belongs to the line that the action above has just added, and that line leads
  // to the transfer to be received.
  const received = store.first(deliveryLines, {}, 'prodTransfItmId DESC')!;
  user.do('transf/receivingProdTransf', {
    receivingTransf: { prodTransfId: received.prodTransfId },
  });
}

function deliver(user: DemoUser, orderId: number, qty: number): void {
  const { store } = user;
  const { prodTransfId } = submitDelivery(user, orderId, [qty]);
  const frWarehouseId = store.first(warehouses, {})!.warehouseId;
  user.do('transf/gotoPickingByAuto', { prodTransf: { prodTransfId, frWarehouseId } });
  // The pick order is found by the transfer it serves, and is finished before the delivery goes
  // out.
  const { pickTransId } = store.first(pickOrders, { transId: prodTransfId })!;
  user.do('pick/donePickTransList', { pickTransIdList: pickTransId });
  user.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId });
}

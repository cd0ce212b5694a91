/*
 * Tests the invoice reports through the actions that clients call, on a demo opened anew for each
 * test. The first two tests sell to a partner of their own, so that they know each amount to
 * expect. The last two use the demo's invoices and take rights away in the store, to see which
 * side stays readable.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Inv, openAmount } from '@app/fms/entity/inv';
import { funcs, users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { draftInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { addPartner, payInvoice } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { COUNTING } from './invoices';
import { Invoice, invoices } from './tables';

const NO_RIGHT = 'You do not have the right to do this';

let mei: DemoUser, wei: DemoUser, arun: DemoUser;
// `void` discards the assigned array, so the hook returns nothing.
beforeEach(() => void ([mei, wei, arun] = openDemo().users('mei', 'wei', 'arun')));

const list = (action: string, inv: Partial<Inv>) =>
  (mei.do(`mny/${action}`, { inv }) as { Inv: Invoice[] }).Inv;

/**
 * Sells one piece, so the invoice amounts to `price`. `crtDate` serves as its due date too.
 */
function sell(toId: number, crtDate: string, price: number): Invoice {
  const { prodId } = addProduct(mei, { name: 'Advice' });
  const head = { transType: TypeParam.PRODTRANS_T_S, toId };
  const invoice = draftInvoice(mei, submitOrder(mei, head, [{ prodId, qty: 1, price }]));
  mei.do('mny/doneInvWithDO', { inv: { invId: invoice.invId, crtDate, dueDate: crtDate } });
  return invoice;
}

it('reports the invoices that count, and their lines, up to the day before `toDate`', () => {
  const { store, owner } = mei;
  const toId = addPartner(mei);
  // The prices are 1 to 4 in the order of the days, so each amount tells its day: 2 is March 31
  // and 3 is March 1.
  ['2024-02-29', '2024-03-31', '2024-03-01', '2024-04-01'].forEach((day, at) =>
    sell(toId, day, at + 1),
  );
  const { COMMON_CREATING, COMMON_CREATE, COMMON_UNACTIVE } = StatusParam;
  // Each entry breaks one condition of `COUNTING`. At 99 and in the middle of March, an invoice
  // let in by mistake would show in every result below.
  const uncounted = [
    { stat: COMMON_CREATING },
    { stat: COMMON_UNACTIVE },
    { statAudit: COMMON_CREATE },
    { transType: TypeParam.INV_T_CHINA },
  ];
  for (const state of uncounted) {
    store.update(invoices, sell(toId, '2024-03-15', 99).invId, state);
  }

  const march = { frId: owner, frDate: '2024-03-01', toDate: '2024-04-01' };
  expect(list('getInvListForReport', { ...march, toId })).toMatchObject([{ amt: 2 }, { amt: 3 }]);
  // With only one party given, the report has a row for each partner: 2 + 3 = 5.
  expect(list('getInvListForReport', march)).toMatchObject([{ toId, amt: 5, toCurrRate: 1 }]);
  expect(list('getInvListForPay', march)).toMatchObject([{ amt: 2 }, { amt: 3 }]);
  // The products of the newest invoices come first.
  expect(mei.do('trans/getTransItmInvListForReport', { transItmInv: march })).toMatchObject({
    TransItmInv: [{ price: 2, invToCurrRate: 1 }, { price: 3 }],
  });
});

it('gives a balance as it stood on its day, whatever was paid later or only waits', () => {
  const { store, owner } = mei;
  const toId = addPartner(mei);
  const [settled, waiting] = [100, 7].map((price) => sell(toId, '2023-05-10', price));
  payInvoice(mei, settled, { mny: 30, transDate: '2023-05-31' });
  payInvoice(mei, settled, { mny: 70, transDate: '2023-06-01' });
  const type = TypeParam.AUDITREL_T_SALES_PAYMENT;
  // From here on Wei's payments wait for Mei, so the 7 is pending and stays open in the balances.
  wei.setApprover(type, mei);
  payInvoice(wei, waiting, { mny: 7, transDate: '2023-05-20' });

  const balance = (toDate: string) => list('getInvListForPay', { frId: owner, toId, toDate });
  const openBefore = (toDate: string) => balance(toDate).map(openAmount);
  // `toDate` itself is left out, for invoices and payments alike. On May 31 the 30 paid that day
  // doesn't count yet, on June 1 it leaves 70, and on June 2 the invoice is settled and gone.
  expect(['2023-05-10', '2023-05-31', '2023-06-01', '2023-06-02'].map(openBefore)).toEqual([
    [],
    [100, 7],
    [70, 7],
    [7],
  ]);
  // By now the invoice is fully paid. Taking back the 100 paid since leaves 0, from which
  // `stateOf` gives the unpaid state.
  expect(balance('2023-05-31')[0].stat).toBe(StatusParam.COMMON_CREATE);
  checkBooks(store);
});

it('answers each side only to those who hold the right to its reports', () => {
  const { store, owner } = mei;
  const toDate = today();
  const reports = ['mny/getInvListForPay', 'mny/getInvListForReport', 'invt/getInvtItmList'];
  for (const path of [...reports, 'trans/getTransItmInvListForReport']) {
    expect(() => arun.do(path, { inv: { toDate } })).toThrow(NO_RIGHT);
  }
  // Leaves Mei with the sales side only.
  store.delete(funcs, { val: FuncParam.OPERATEING_PURCHASE_REPORT });
  for (const action of ['getInvListForPay', 'getInvListForReport']) {
    // Asks for purchases, while her rights limit her to invoices from the company, so nothing
    // matches both.
    expect(list(action, { toId: owner, toDate })).toEqual([]);
    // Comparing sets also proves that the list isn't empty.
    expect(new Set(list(action, { toDate }).map(({ frId }) => frId))).toEqual(new Set([owner]));
  }
});

it.each([
  ['frId', 'toId', FuncParam.OPERATEING_SALES_REPORT],
  ['toId', 'frId', FuncParam.OPERATEING_PURCHASE_REPORT],
])("opens a report's invoices with their addresses, but no others (%s)", (own, other, val) => {
  const { store, owner } = mei;
  const { roleId } = store.get(users, arun.user)!;
  // Removes all rights of the role first, so that only the one inserted next can open the address.
  store.delete(funcs, { roleId });
  store.insert(funcs, { roleId, val, statFunc: StatusParam.COMMON_ACTIVE });
  // Returns a function, as `expect` must make the call itself to catch a refusal.
  const readAddress = (side: string) => () => {
    const { transId } = store.first(invoices, { ...COUNTING, [side]: owner })!;
    const transfAddr = { transfType: TypeParam.TRANSFADDR_T_TRANS_BILL, transfId: transId };
    arun.do('transf/getTransfAddrByAttr', { transfAddr });
  };
  expect(readAddress(own)).not.toThrow();
  expect(readAddress(other)).toThrow(NO_RIGHT);
});

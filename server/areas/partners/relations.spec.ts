/*
 * Checks the totals and lists of customers and suppliers against a small set of hand-made rows. At
 * load, two partner companies are created through the user's own action, then orders, invoices and
 * payments go straight into one shared store, all of them between the user's company and the first
 * partner. Both tests read that store, so an added row can shift the sums of one and the lists of
 * the other. Rows with an amount of 7 are expected in no sum.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Rel } from '@app/crm/entity/rel';
import { invoices } from '@server/areas/invoices/tables';
import { orders } from '@server/areas/orders/tables';
import { payments } from '@server/areas/payments/tables';
import { dayAfter } from '@server/store/days';
import { openDemo } from '@server/testing/demo';
import { members } from './tables';

const { RS_YES } = SystemParam;
const { PRODTRANS_T_S, PRODTRANS_T_P, PRODTRANS_T_Q, MNYTRANS_TT_PAYMENT } = TypeParam;
const { TRANS_PO, TRANS_CONFRIM, TRANS_DLV, TRANS_CANCEL } = StatusParam;
const { COMMON_CREATE, COMMON_ACTIVE, COMMON_FINISH, COMMON_UNACTIVE, MNY_FINISH } = StatusParam;

const [mei] = openDemo().users('mei');
const { store, owner } = mei;
const day = (daysAgo: number) => dayAfter(today(), -daysAgo);

/** A company that buys from the user's and sells to it. */
function partner(name: string): number {
  // Both flags are set, so the same partner can turn up as a customer and as a supplier.
  mei.do('user/createMember', { user: { firstName: name, cust: RS_YES, supplier: RS_YES } });
  return store.first(members, { fullName: name })!.entId;
}

const [busy, idle] = ['Juniper House', 'Juniper Lodge'].map(partner);
const sold = { frId: owner, toId: busy };
const bought = { frId: busy, toId: owner };
const sale = { ...sold, transType: PRODTRANS_T_S };
// Sales add up at the order's own rate: 500 + 100 × 1.3 = 630. Days 30 and 31 lie on either side
// of the latest month's edge: the purchase of 80 still counts there, the quotation of 60 no longer
// does.
for (const order of [
  { ...sale, stat: TRANS_DLV, transDate: day(60), mnySale: 500, mnyInv: 500 },
  { ...sale, stat: TRANS_CONFRIM, transDate: day(3), mnySale: 100, mnyInv: 40, toCurrRate: 1.3 },
  { ...sale, stat: TRANS_PO, transDate: day(1), mnySale: 7 },
  { ...sale, stat: TRANS_CANCEL, transDate: day(1), mnySale: 7 },
  { ...sold, transType: PRODTRANS_T_Q, stat: TRANS_CONFRIM, transDate: day(31), mnySale: 60 },
  { ...bought, transType: PRODTRANS_T_P, stat: TRANS_CONFRIM, transDate: day(30), mnySale: 80 },
]) {
  store.insert(orders, order);
}
// Of the 300 + 200 + 52 = 552 invoiced, 150 + 52 = 202 is unpaid. Only the 150 is overdue, as an
// invoice due today isn't late yet. The rows of 7 stay out because of their status, `statAudit` or
// `transType`.
for (const invoice of [
  { ...sold, stat: COMMON_FINISH, amt: 300, amtRcvd: 300, dueDate: day(40) },
  { ...sold, stat: COMMON_ACTIVE, amt: 200, amtRcvd: 50, dueDate: day(1) },
  { ...sold, stat: COMMON_CREATE, amt: 52, dueDate: day(0) },
  { ...sold, stat: COMMON_UNACTIVE, amt: 7, dueDate: day(9) },
  { ...sold, stat: COMMON_CREATE, statAudit: COMMON_CREATE, amt: 7, dueDate: day(9) },
  { ...sold, stat: COMMON_CREATE, transType: TypeParam.INV_T_CHINA, amt: 7, dueDate: day(9) },
  { ...bought, stat: COMMON_CREATE, amt: 80, dueDate: day(0) },
]) {
  // The default stands before the spread, so a row that names its own `transType` keeps it.
  store.insert(invoices, { transType: TypeParam.INV_T_ORDINARY, ...invoice });
}
for (const [mny, daysAgo] of [
  [300, 45],
  [50, 2],
]) {
  const receipt = { frId: busy, toId: owner, transType: MNYTRANS_TT_PAYMENT, stat: MNY_FINISH };
  store.insert(payments, { ...receipt, mny, mnyUse: mny, transDate: day(daysAgo) });
}

it('adds up what a company has bought and owes, and the same for what it supplies', () => {
  // The 78 still to be invoiced is the rest of the confirmed sale, (100 - 40) × 1.3.
  expect(mei.do('mny/getRelByAttr', { rel: { frId: busy, toId: owner } })).toMatchObject({
    frName: 'Juniper House',
    toName: 'Lion City Trading',
    curr: 'SGD',
    quotationTot: 60,
    quotationTotLatestMon: 0,
    prodTransTot: 630,
    prodTransTotLatestMon: 130,
    invTotPending: 78,
    invTot: 552,
    invTotPendingPaid: 202,
    invTotDue: 150,
    mnyTransTot: 350,
    mnyTransTotLatestMon: 50,
  });
  // With the sides swapped, the purchase of 80 has no `mnyInv`, so all of it is still to be
  // invoiced.
  expect(mei.do('mny/getRelByAttr', { rel: { frId: owner, toId: busy } })).toMatchObject({
    frName: 'Lion City Trading',
    prodTransTotLatestMon: 80,
    invTotPending: 80,
    invTotPendingPaid: 80,
    invTotDue: 0,
    mnyTransTot: 0,
  });
});

// The second partner has no orders, invoices or payments, so only the unfiltered list gives it.
it.each([
  ['', [busy, idle], [busy, idle]],
  ['ForPendingInv', [busy], [busy]],
  ['ForPendingPaid', [busy], [busy]],
  ['ForOverdue', [busy], []],
  ['ForPurchase', [busy], [busy]],
  ['ForLatestMonQuotation', [], []],
  ['ForLatestMonPaid', [busy], []],
])('finds the customers and suppliers of the list "%s"', (list, customers, suppliers) => {
  const ask = (rel: Partial<Rel>) =>
    (mei.do(`mny/getRelList${list}`, { rel: { size: 10, ...rel } }) as { Rel: Rel[] }).Rel;
  // The lower-case name also shows that the search ignores case.
  const buyers = ask({ toId: owner, cust: RS_YES, frName: 'juniper' });
  expect(buyers.map(({ frId }) => frId)).toEqual(customers);
  const sellers = ask({ frId: owner, supplier: RS_YES, toName: 'juniper' });
  expect(sellers.map(({ toId }) => toId)).toEqual(suppliers);
});

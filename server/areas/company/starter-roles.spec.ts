/*
 * Plays through the working day of each starter role, to show that its rights suffice for its work
 * and stop there. Companies are registered in a demo store with one user for each role, and these
 * users call the same actions as a client would. An action that a role may not use throws, so many
 * steps need no expectation of their own. The longer tests depend on their order, as each document
 * is made from the one before it.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Customer } from '@app/crm/entity/customer';
import { Activity } from '@app/erp/entity/activity';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { deliveryLines, pickOrders } from '@server/areas/deliveries/tables';
import { members } from '@server/areas/partners/tables';
import { resources } from '@server/areas/pos/tables';
import { warehouses } from '@server/areas/stock/tables';
import { users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { routeApprovals } from '@server/documents/steps';
import { activities, audits, noticeTasks } from '@server/documents/tables';
import { checkBooks } from '@server/testing/books';
import { addClaim } from '@server/testing/claims';
import { registerCompany } from '@server/testing/company';
import { submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { submitInvoice } from '@server/testing/invoices';
import { beginOrder, submitOrder } from '@server/testing/orders';
import { payInvoice } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { editions } from './editions';
import { roles } from './tables';

const { PRODTRANS_T_P, PRODTRANS_T_S, PRODTRANS_T_S_POS } = TypeParam;
const { PRODTRANS_T_P_REL, PRODTRANS_T_S_REL } = TypeParam;
const { COMMON_ACTIVE, COMMON_FINISH } = StatusParam;
const { RS_YES } = SystemParam;
/**
 * Compared with the thrown message, so that a call failing for another reason, such as its empty
 * input, does not pass for a refused right.
 */
const NO_RIGHT = 'You do not have the right to do this';

/** Registers a company, with a member of staff for each of its roles. */
function register(name: string, loc = 'SG'): Record<string, DemoUser> {
  const demo = openDemo();
  const edition = editions.find((one) => one.name === name)!;
  const { owner } = registerCompany(demo.store, 'boss', { edition, loc });
  const store = demo.store.of(owner);
  // The keys are the role names in the order in which the store returns the roles. The tests take
  // users out by these names, and the first test compares the whole list.
  return Object.fromEntries(
    store.find(roles).map(({ roleId, name: role }) => {
      // The user is named after the role, which is how the next line finds it again.
      store.insert(users, { owner, userName: role, fullName: role, roleId, stat: COMMON_ACTIVE });
      return [role, demo.users(role)[0]];
    }),
  );
}

const OFFICE = [
  'Administrator',
  'Manager',
  'Sales',
  'Purchasing',
  'Warehouse',
  'Accounts',
  'Staff',
];

it.each([
  ['Trading', OFFICE],
  ['Shop and Restaurant', [...OFFICE, 'Cashier', 'Cook']],
  ['Equipment Rental', [...OFFICE, 'Rental Office', 'Engineer']],
  ['Office', OFFICE],
])(
  'lets each role of the edition %s see to its own leave, claims, hours and pay',
  (name, names) => {
    const staff = register(name);
    // Compares the order too, and fails when an edition gets a role that it should not have, such
    // as a Cook in Trading.
    expect(Object.keys(staff)).toEqual(names);
    for (const [role, user] of Object.entries(staff)) {
      const hours = { startDate: `${today()} 09:00:00`, endDate: `${today()} 18:00:00` };
      const leve = { staffId: user.user, type: 3, startDate: today(), endDate: today() };
      // The role is given as the message, since the loop would otherwise not tell whose call has
      // failed.
      expect(() => {
        addClaim(user);
        user.do('leave/createLeve', { leve });
        user.do('attendance/createAttendanceWithPayItm', {
          attendance: { staffId: user.user, ...hours },
        });
        user.do('payroll/getPayrollList', { payroll: { staffId: user.user } });
      }, role).not.toThrow();
    }
  },
);

it('takes goods from purchase to payment, with to-dos only for those who can do them', () => {
  const { Administrator, Manager, Sales, Purchasing, Warehouse, Accounts } = register('Trading');
  const { store } = Administrator;
  // Gives the first two letters of each document's reference, so that an open purchase reads 'PO'
  // and an open sale 'SO'.
  const todosOf = (user: DemoUser) =>
    store
      .find(noticeTasks, { userId: user.user, task: 'todo' })
      .map(({ activityId }) => store.get(activities, activityId)!.ref.slice(0, 2));
  const addPartner = (user: DemoUser, side: 'cust' | 'supplier') => {
    user.do('user/createMember', { user: { firstName: 'Amber Works', [side]: RS_YES } });
    return user.latest(members).entId;
  };
  // Module 13 brings the approval of orders. The route added below is for sales, from Sales to
  // Manager, so the purchase reaches the warehouse without an approval while the sale has to wait
  // for one.
  Administrator.do('module/openWebSiteModuleList', { moduleIdList: 13 });
  const routing = { frId: Sales.user, toId: Manager.user, owner: Sales.owner };
  routeApprovals(store, { type: TypeParam.AUDITREL_T_SALES, ...routing });

  const frId = addPartner(Purchasing, 'supplier');
  const { prodId } = addProduct(Purchasing, { name: 'Grinder', cost: 4, invt: RS_YES });
  const line = { prodId, qty: 2, price: 4 };
  const purchase = submitOrder(Purchasing, { transType: PRODTRANS_T_P, frId }, [line]);
  // The buyer has nothing left to do, and the storekeeper is asked to receive the goods.
  expect([Purchasing, Warehouse].map(todosOf)).toEqual([[], ['PO']]);
  const { prodTransfId: receiptId } = submitDelivery(Warehouse, purchase);
  const prodTransf = { prodTransfId: receiptId };
  const { prodTransfItmId } = store.first(deliveryLines, prodTransf)!;
  const prodTransfItm = { prodTransfItmId, qty: 2 };
  Warehouse.do('transf/createReceivingItm', { prodTransf, prodTransfItm });
  // The received item belongs to a delivery document of its own, not to receiptId; its id is read
  // from the newest delivery line.
  const receivingTransf = { prodTransfId: Warehouse.latest(deliveryLines).prodTransfId };
  Warehouse.do('transf/receivingProdTransf', { receivingTransf });

  const toId = addPartner(Sales, 'cust');
  const sale = submitOrder(Sales, { transType: PRODTRANS_T_S, toId }, [{ ...line, price: 9 }]);
  // Empty for two reasons: the purchase has been received, and the sale still waits for the
  // manager.
  expect(todosOf(Warehouse)).toEqual([]);
  const { auditId } = Manager.latest(audits);
  Manager.do('audit/approveProdTransAudit', { audit: { auditId } });
  expect([Sales, Warehouse].map(todosOf)).toEqual([[], ['SO']]);
  // The goods have to be picked before they can be sent, and the pick order exists only once
  // picking has been started for a warehouse.
  const { prodTransfId } = submitDelivery(Warehouse, sale);
  const { warehouseId: frWarehouseId } = store.first(warehouses, {})!;
  Warehouse.do('transf/gotoPickingByAuto', { prodTransf: { prodTransfId, frWarehouseId } });
  const { pickTransId } = Warehouse.latest(pickOrders);
  Warehouse.do('pick/donePickTransList', { pickTransIdList: pickTransId });
  Warehouse.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId });
  expect(todosOf(Warehouse)).toEqual([]);

  // Two pieces bought at 4 make 8, and two sold at 9 make 18. Paying exactly these amounts has to
  // finish the payment.
  for (const [transType, amount] of [
    [PRODTRANS_T_P, 8],
    [PRODTRANS_T_S, 18],
  ]) {
    // Accounts looks the order up itself instead of using the id known to the test, which shows
    // that the role can see both kinds of orders.
    const answer = Accounts.do('trans/getProdTransList', { prodTrans: { transType } });
    const [order] = (answer as { ProdTrans: ProdTrans[] }).ProdTrans;
    const paid = payInvoice(Accounts, submitInvoice(Accounts, order.prodTransId!), { mny: amount });
    expect(paid.stat).toBe(COMMON_FINISH);
  }
  checkBooks(store);
});

it('trades with related companies, for whose orders only the storekeeper has something to do', () => {
  const demo = openDemo();
  // Adds a user to a company that the demo already has, with the role found by its name there.
  const hire = ({ owner, store }: DemoUser, name: string) => {
    const { roleId } = store.first(roles, { name })!;
    store.insert(users, { owner, userName: name, fullName: name, roleId, stat: COMMON_ACTIVE });
    return demo.users(name)[0];
  };
  // The company of siti buys here and the company of mei sells, so the to-dos are read for mei's
  // staff with siti's company as the partner.
  const [mei, siti] = demo.users('mei', 'siti');
  const [Sales, Warehouse, Accounts] = ['Sales', 'Warehouse', 'Accounts'].map((name) =>
    hire(mei, name),
  );
  const Purchasing = hire(siti, 'Purchasing');
  const todosOf = (user: DemoUser) => {
    const activity = { entId: siti.owner };
    const lists = user.do('activity/getApprovedAuditNotificationActivityList', { activity });
    return (lists as { Activity: Activity[] }).Activity;
  };
  const { prodId } = addProduct(mei, { name: 'Grinder', cost: 4, invt: RS_YES });
  const lines = [{ prodId, qty: 2, price: 4 }];
  // The demo may already hold to-dos between the two companies, so only the increase is checked.
  const before = todosOf(Warehouse).length;

  const purchase = { transType: PRODTRANS_T_P_REL, frId: mei.owner };
  const prodTransId = submitOrder(Purchasing, purchase, lines);
  expect(todosOf(Warehouse)).toHaveLength(before + 1);
  expect([Sales, Accounts].map(todosOf)).toEqual([[], []]);
  // These last three calls pass if nothing is thrown: the warehouse delivers, Accounts invoices,
  // and Sales starts an order from the seller's side.
  submitDelivery(Warehouse, prodTransId);
  submitInvoice(Accounts, prodTransId);
  submitOrder(Sales, { transType: PRODTRANS_T_S_REL, toId: siti.owner }, lines);
});

it('gives the till to a cashier and the kitchen to a cook, and neither of them the books', () => {
  const { Manager, Cashier, Cook } = register('Shop and Restaurant');
  // The manager has to be able to stand in at the till, so both go through the same steps.
  for (const user of [Manager, Cashier]) {
    const { entId: toId } = user.do('trans/getOrCreateGusetMemberForTrans', {}) as Customer;
    const order = { transType: PRODTRANS_T_S_POS, frId: user.owner, toId };
    expect(beginOrder(user, order)).toBeGreaterThan(0);
    user.do('trans/getProdTransItmKitchenJobListForCurrent', {});
  }
  for (const path of ['mny/getInvList', 'report/generateIncomeReport', 'user/getHRUserList']) {
    expect(() => Cashier.do(path, {}), path).toThrow(NO_RIGHT);
  }
  Cook.do('trans/getProdTransItmKitchenJobListForCurrent', {});
  // The cook sees the kitchen's jobs, as the line above shows, but may not change an order.
  expect(() => Cook.do('trans/keepProdTrans', {})).toThrow(NO_RIGHT);
});

it('gets the roles and tables of a module when it is opened', () => {
  const { Administrator } = register('Trading');
  const names = () => Administrator.store.find(roles).map(({ name }) => name);
  expect(names()).not.toContain('Cashier');
  const openTill = () => Administrator.do('module/openWebSiteModuleList', { moduleIdList: 11 });
  // Opened twice on purpose: the second call finds every feature in place and must add neither
  // another Cashier nor more tables than the 12.
  openTill();
  openTill();
  expect(names().filter((name) => name === 'Cashier')).toHaveLength(1);
  expect(Administrator.store.count(resources)).toBe(12);
});

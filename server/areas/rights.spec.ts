/*
 * Runs requests as demo users and checks what their rights let them see and change, mostly by
 * setting arun, who may only sell, against wei, who gets an answer where arun is refused. Refusals
 * come in two forms: an open one for a missing right, and "was not found" where the answer itself
 * would give something away. Most tests share one demo and its store, so what one test saves is
 * still there for the next. The tests that take grants away open a demo of their own for that
 * reason.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Customer } from '@app/crm/entity/customer';
import { Contact } from '@app/erp/entity/contact';
import { Inv } from '@app/fms/entity/inv';
import { Prod } from '@app/pms/entity/prod';
import { Answer } from '@server/channel/action';
import { funcs } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { openDemo } from '@server/testing/demo';
import { submitOrder } from '@server/testing/orders';
import { invoices } from './invoices/tables';
import { orderLines, orders } from './orders/tables';
import { contacts, custAttrs, members } from './partners/tables';
import { prods } from './products/tables';
import { catgyDatas, SettingsList, systemInfos } from './settings/tables';

const { RS_YES, RS_NO } = SystemParam;
/**
 * `toThrow` looks for this text within the message, so it tells a refused right from a row that is
 * reported as not found.
 */
const NO_RIGHT = 'You do not have the right to do this';

// arun may only sell: he manages customers, quotations and sales.
const [mei, arun, wei, chen] = openDemo().users('mei', 'arun', 'wei', 'chen');
/**
 * Rows looked up in mei's store serve the requests of arun and wei too, and `owner` is the company
 * for which they act.
 */
const { store, owner } = mei;
const member = (fullName: string) => store.first(members, { fullName })!;
/**
 * The third is customer and supplier at once, which makes it the borderline case: a salesman may
 * see and edit it, but only as a customer.
 */
const [customer, supplier, both] = ['Harbour Café', 'Linen & Loom', 'Lim & Sons Trading'].map(
  member,
);
/**
 * With `frId: owner` this finds an invoice that the company has issued, with `toId: owner` one
 * that it has received.
 */
const invoiceOf = (parties: Partial<Inv>) => store.first(invoices, parties)!;
/**
 * A list answer is an object with the rows under a name that differs by action, so the first value
 * is taken whatever it is called.
 */
const rows = <R>(answer: Answer) => Object.values(answer)[0] as R[];

// Each request runs for both users, and wei's really takes effect: the two create requests leave a
// contact and a member in the shared store.
it.each([
  ['user/getActiveMemberListForSupplier', {}],
  ['user/getMemberByEntId', { entId: supplier.entId }],
  ['user/getCustAttrByAttr', { custAttr: { owner: supplier.userId } }],
  ['ent/getEntById', { entId: supplier.entId }],
  [
    'trans/createDefaultProdTrans',
    { prodTrans: { transType: TypeParam.PRODTRANS_T_S, toId: supplier.entId } },
  ],
  ['mny/getRelList', { rel: { frId: owner } }],
  ['mny/getRelByAttr', { rel: { frId: owner, toId: supplier.entId } }],
  ['mny/getRelByAttr', { rel: { frId: supplier.entId, toId: owner } }],
  ['mny/getRelComList', { rel: { toId: owner } }],
  ['mny/getInvList', {}],
  ['mny/getInvList', { inv: { transId: invoiceOf({ toId: owner }).transId } }],
  ['prod/getProdSupplierPriceList', {}],
  ['prod/getProdByAttrWithInvtForPurchase', {}],
  ['report/getChartOfAccountForCustListByAttrOrdering', {}],
  ['contact/createCustContact', { contact: { owner: supplier.entId, name: 'Ann' } }],
  ['user/createMember', { user: { firstName: 'Shell Ltd', cust: RS_YES, supplier: RS_YES } }],
])('answers %s %j to a manager, but not to a salesman', (path, form) => {
  expect(() => arun.do(path, form)).toThrow(NO_RIGHT);
  expect(wei.do(path, form)).toBeDefined();
});

it('does not tell a salesman whether he has guessed the price of a purchase', () => {
  const { prodTransId } = store.first(orders, { transType: TypeParam.PRODTRANS_T_P })!;
  const { prodId, price } = store.first(orderLines, { prodTransId })!;
  // The price is the true one. If the line were found with it, any price could be tried until one
  // matched.
  const prodTransItm = { prodTransId, prodId, price };
  expect(() => arun.do('trans/getProdTransItmByAttr', { prodTransItm })).toThrow('was not found');
});

it('shows what another company has sold to its own only to those who may see its purchases', () => {
  const { prodId } = chen.store.first(prods, {})!;
  // The seller may record the order as either type of sale, and the buyer's side has to guard
  // both. Each order is then asked for as a document, as lines and as a download.
  for (const transType of [TypeParam.PRODTRANS_T_S_REL, TypeParam.PRODTRANS_T_S]) {
    const prodTransId = submitOrder(chen, { transType, toId: owner }, [
      { prodId, qty: 1, price: 9 },
    ]);
    for (const [path, form] of [
      ['trans/getProdTransByAttr', { prodTrans: { prodTransId } }],
      ['trans/getProdTransItmList', { prodTransItm: { prodTransId } }],
      ['trans/download', { type: TypeParam.REPORT_T_ORDER, prodTrans: { prodTransId } }],
    ] as const) {
      // The path is passed as the message, since the loop would otherwise not show which request
      // failed.
      expect(() => arun.do(path, form), path).toThrow(NO_RIGHT);
      expect(wei.do(path, form)).toBeDefined();
    }
  }
});

it("lets a salesman edit customers, but not a supplier's bank account", () => {
  const edit = (user: DemoUser, { userId }: typeof both, changes: object, val6?: string) =>
    user.do('user/updateMember', { user: { userId, ...changes }, custAttr: { val6 } });
  // Bank accounts stand in `val6` of the attributes, whose owner is the member's `userId`, while
  // contacts below are owned by an `entId`.
  const account = ({ userId }: typeof both) => store.first(custAttrs, { owner: userId })!.val6;

  // This has to come first: arun's edit of the same member two lines on passes because it sends
  // back the '111' that is already stored.
  edit(wei, both, {}, '111');
  edit(arun, customer, {}, '222');
  edit(arun, both, { tel: '6555 0000', supplier: RS_YES }, '111');
  // Besides changing an account outright, arun may not get there by way of the flags: not by
  // making a supplier a customer as well, nor by dropping the supplier flag in the edit that
  // brings the new account.
  for (const attempt of [
    () => edit(arun, supplier, {}, '666'),
    () => edit(arun, supplier, { cust: RS_YES }),
    () => edit(arun, both, {}, '666'),
    () => edit(arun, both, { supplier: RS_NO }, '666'),
    () => edit(arun, customer, { supplier: RS_YES }),
    () => edit(arun, both, { cust: RS_NO }),
  ]) {
    expect(attempt).toThrow(NO_RIGHT);
  }
  // Read again after the refusals, to show that none of them had saved its '666' before it threw.
  expect([customer, both, supplier].map(account)).toEqual(['222', '111', '']);
});

it("keeps suppliers, their contacts and colleagues' homes out of a salesman's lists", () => {
  // The member that is both stays in the list because it is also a customer; only the pure
  // supplier drops out.
  const names = rows<Customer>(arun.do('user/getActiveMemberList', {})).map((one) => one.fullName);
  expect(names).toContain(both.fullName);
  expect(names).not.toContain(supplier.fullName);

  const owners = rows<Contact>(arun.do('contact/getCustContactList', {})).map((one) => one.owner);
  expect(owners).toContain(customer.entId);
  expect(owners).not.toContain(supplier.entId);
  const { contactId } = store.first(contacts, { owner: supplier.entId })!;
  expect(() => arun.do('contact/deleteCustContactList', { contactIdList: contactId })).toThrow(
    NO_RIGHT,
  );

  wei.do('staff/saveStaffAddr', { addr: { owner: wei.user, stName: 'Fern Road' } });
  const home = { addr: { owner: wei.user, type: TypeParam.ADDR_T_STAFF } };
  // A colleague's address is reported as missing rather than forbidden, while wei, whose home it
  // is, and mei both read it.
  expect(() => arun.do('addr/getAddrByAttr', home)).toThrow('was not found');
  for (const user of [wei, mei]) {
    expect(user.do('addr/getAddrByAttr', home)).toMatchObject({ stName: 'Fern Road' });
  }
});

it('lets nobody search or sort home addresses, which would give those of colleagues away', () => {
  const type = TypeParam.ADDR_T_STAFF;
  const own = { owner: arun.user, postalCode: '100000' };
  arun.do('staff/saveStaffAddr', { addr: own });
  // Even the caller's own address, saved just before, stays out of the list.
  expect(rows(arun.do('addr/getAddrList', { addr: { type } }))).toEqual([]);
  // The stored code is 100000 and the guess 200000, yet the row still comes back. The answer does
  // not depend on the guess, so it confirms nothing.
  const guess = { addr: { type, owner: arun.user, postalCode: '200000' } };
  expect(arun.do('addr/getAddrByAttr', guess)).toMatchObject(own);
});

it('shows a salesman the products without their cost, however he asks', () => {
  const list = (user: DemoUser, prod: object) => rows<Prod>(user.do('prod/getProdList', { prod }));
  const tea = { name: 'Jasmine Tea' };
  expect(list(wei, tea)).toMatchObject([{ price: 18.5, cost: 11.2 }]);
  expect(list(arun, tea)).toMatchObject([{ price: 18.5, cost: 0, costHasTax: 0 }]);
  // A filter or an order by cost would reveal it even with the column blanked. Both are ignored:
  // the rows and their order equal those of a request without criteria.
  expect(list(arun, { cost: 11.2, ordering: 'prod.cost DESC' })).toEqual(list(arun, {}));
  expect(arun.do('prod/getProdByAttrWithInvtForSales', { prod: tea })).toMatchObject({ cost: 0 });
});

it('shows a salesman the invoices of a sale, and no others through it', () => {
  const { invId, transId } = invoiceOf({ frId: owner });
  const list = (inv: object) => rows<Inv>(arun.do('mny/getInvList', { inv }));
  // Without a `transId` arun is refused the invoice list, as tested above; naming a sale opens it
  // for that sale.
  expect(list({ transId })).toMatchObject([{ invId }]);
  // The `invId` of a received invoice narrows the sale's invoices to none instead of replacing the
  // sale as criterion.
  expect(list({ transId, invId: invoiceOf({ toId: owner }).invId })).toEqual([]);
});

it('keeps departments and claim types from those who manage only projects and leave', () => {
  const [boss] = openDemo().users('mei');
  const { SYSTEM_DEPARTMENT_SETTING, SYSTEM_CLAIM_SETTING } = FuncParam;
  // No `roleId` is given, so these rights go from the site and from all roles alike.
  boss.store.delete(funcs, { val: [SYSTEM_DEPARTMENT_SETTING, SYSTEM_CLAIM_SETTING] });
  const { catgyId } = boss.store.first(catgyDatas, { type: TypeParam.CATGYDATA_T_DEPARTMENT })!;
  const catgyData = { catgyId, name: 'Renamed' };
  // Updating looks only among project categories and so does not find the department. Disabling
  // serves both types, finds the row and then misses the right for it.
  expect(() => boss.do('prod/updateCatgyData', { catgyData })).toThrow('was not found');
  expect(() => boss.do('prod/disableCatgyDataList', { catgyIdList: catgyId })).toThrow(NO_RIGHT);

  // Claim types and leave types are rows of one table, told apart by `list`; only the leave type
  // can still be deleted.
  const remove = (list: SettingsList) =>
    boss.do('system/deleteSystemInfoList', {
      systemInfoIdList: boss.store.first(systemInfos, { list })!.systemInfoId,
    });
  expect(() => remove('claimType')).toThrow('was not found');
  expect(remove('leaveType')).toBe('Deleted');
});

it('takes a right from everybody when the site loses it', () => {
  const [chen] = openDemo().users('chen');
  // Role 0 holds the features of the site. The grants of chen's own roles stay, but a right needs
  // both.
  chen.store.delete(funcs, { roleId: 0, val: FuncParam.PRODMGT });
  expect(() => chen.do('prod/createProd', { prod: { name: 'Tea' } })).toThrow(NO_RIGHT);
});

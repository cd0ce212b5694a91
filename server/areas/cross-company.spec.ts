/*
 * Runs server actions as users of five demo companies and checks what each may read or do with the
 * records of another. The users come from one demo opened at load, so an order that one test adds
 * is still there for those after it; only the last test opens a demo of its own. Expected ids are
 * read straight from a company's store, while the answers under test go through the actions.
 * Refusals are matched by part of their message.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { Prod } from '@app/pms/entity/prod';
import { Answer, anybody } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { Dispatcher } from '@server/channel/dispatcher';
import { DemoUser } from '@server/demo/demo-user';
import { Shape } from '@server/store/table';
import { openDemo } from '@server/testing/demo';
import { beginOrder } from '@server/testing/orders';
import { tables } from '.';
import { addrs, contacts, members } from './partners/tables';
import { prods } from './products/tables';
import { taxes } from './settings/tables';

const { PRODTRANS_T_P_REL, PRODTRANS_T_S, TAX_T_SALES, TAX_T_PURCHASE } = TypeParam;

// siti's company distributes mei's products, and mei's those of chen's. raj's has no partner.
const [mei, arun, siti, chen, raj] = openDemo().users('mei', 'arun', 'siti', 'chen', 'raj');
/**
 * The list in an answer has a different key for each action, so this takes the first value,
 * whatever its key. It needs an answer whose first property is the list.
 */
const rows = <R>(answer: Answer) => Object.values(answer)[0] as R[];
const customer = mei.store.first(members, { fullName: 'Harbour Café' })!.entId;

it.each([
  ['contact/getCustContactList', 'contact/getContactById', contacts],
  ['addr/getCustAddrList', 'addr/getAddrById', addrs],
])("shows through %s a partner's own entries, and not its customers'", (list, byId, table) => {
  const { alias, key } = table;
  // Reads mei's own store without the view under test. As arrays are compared below, the partner
  // must get the same entries in the same order.
  const idsOf = (owner: number) =>
    mei.store.find<Record<string, number>>(table as Shape, { owner }).map((row) => row[key]);
  const ask = (user: DemoUser, criteria: object) =>
    rows<Record<string, number>>(user.do(list, { [alias]: { owner: mei.owner, ...criteria } })).map(
      (row) => row[key],
    );
  const [own] = idsOf(mei.owner);
  const [ofCustomer] = idsOf(customer);

  expect(ask(siti, {})).toEqual(idsOf(mei.owner));
  expect(siti.do(byId, { [key]: own })).toMatchObject({ owner: mei.owner });
  expect(ask(siti, { [key]: ofCustomer })).toEqual([]);
  // The view of a partner's entries has a fixed type. A criterion with another type has to leave
  // nothing, and not replace that condition.
  expect(ask(siti, { type: TypeParam.CONTACT_T_MEMBER })).toEqual([]);
  expect(() => siti.do(byId, { [key]: ofCustomer })).toThrow('was not found');
  expect(ask(raj, {})).toEqual([]);
  expect(() => raj.do(byId, { [key]: own })).toThrow('was not found');
});

it("doesn't let a distributor find its supplier's cost by filtering or sorting on it", () => {
  const list = (user: DemoUser, frId: number, prod = {}) =>
    rows<Prod>(user.do('prod/getProdList', { prod: { frId, ...prod } }));
  const catalogue = list(siti, mei.owner);
  expect(catalogue).toContainEqual(
    expect.objectContaining({
      name: 'Jasmine Tea, 500 g',
      price: 18.5,
      cost: 0,
      salesTax: 'GST 9%',
    }),
  );
  // Were the cost filtered or sorted on, siti could narrow it down by trying values. Both criteria
  // have to be ignored, which leaves the same products in the same order.
  expect(list(siti, mei.owner, { cost: 11.2, ordering: 'prod.cost DESC' })).toEqual(catalogue);
  expect(list(siti, mei.owner, { kind: TypeParam.PROD_K_P })).toEqual([]);
  // Distribution isn't passed on: siti distributes for mei and mei for chen, but that shows siti
  // nothing of chen's. Nor does it work backwards, from mei to siti.
  expect(list(siti, chen.owner)).toEqual([]);
  expect(list(mei, siti.owner)).toEqual([]);
});

it('tells of a company only those who deal with it, unless it takes distributors', () => {
  const { prodId } = raj.store.first(prods, {})!;
  // Mei's company and her customer get the same refusal, so raj can't tell them apart by it.
  for (const entId of [mei.owner, customer]) {
    const prodPrice = { prodId, prodAttrId: prodId, owner: entId, price: 1 };
    expect(() => raj.do('prod/saveProdSupplierPrice', { prodPrice })).toThrow('select a company');
  }
  expect(() => raj.do('ent/getEntById', { entId: customer })).toThrow('was not found');
  expect(siti.do('ent/getEntById', { entId: mei.owner })).toMatchObject({
    name: 'Lion City Trading',
  });
  expect(() => siti.do('ent/getEntById', { entId: customer })).toThrow('was not found');
});

/**
 * Returns the order's id in the shape that the order actions take, so that it can be passed on as
 * it is. A refusal at either step is thrown to the caller.
 */
function addOrder(user: DemoUser, order: Partial<ProdTrans>, line: Partial<ProdTransItm>) {
  const prodTrans = { prodTransId: beginOrder(user, order) };
  const prodTransItm = { qty: 1, price: 100, ...line };
  user.do('trans/createProdTransItmForSale', { prodTrans, prodTransItm });
  return { prodTrans };
}

it("takes on a distribute purchase the supplier's products and sales taxes, and nobody else's", () => {
  const prodOf = ({ store }: DemoUser) => store.first(prods, {})!.prodId;
  const taxOf = ({ store }: DemoUser, type: number) => store.first(taxes, { type })!.taxId;
  const buy = (from: DemoUser, taxId?: number) =>
    addOrder(
      mei,
      { transType: PRODTRANS_T_P_REL, frId: from.owner },
      { prodId: prodOf(from), taxId },
    );

  const order = buy(chen, taxOf(chen, TAX_T_SALES));
  // One unit at 100 comes to 113, so chen's sales tax has added 13.
  expect(mei.do('trans/getProdTransByAttr', order)).toMatchObject({ mnySale: 113 });
  // First the right company with the wrong type of tax, then the right type from the wrong
  // company.
  expect(() => buy(chen, taxOf(chen, TAX_T_PURCHASE))).toThrow('does not exist');
  expect(() => buy(chen, taxOf(raj, TAX_T_SALES))).toThrow('does not exist');
  expect(() => buy(siti)).toThrow('The company was not found');
});

it("lets a supplier read its distributor's sale once it is sent, from its reports alone", () => {
  const { entId: toId } = siti.store.first(members, { fullName: 'Aisha Rahim' })!;
  const { prodId } = siti.store.first(prods, {})!;
  const sale = addOrder(siti, { transType: PRODTRANS_T_S, toId }, { prodId });
  const listed = (user: DemoUser) => rows(user.do('trans/getRelSaleComfiredProdTransList', sale));
  // The sale isn't sent yet, so mei finds it neither in the report nor by its id. These checks
  // must come before the next step, which sends it.
  expect(listed(mei)).toEqual([]);
  expect(() => mei.do('trans/getProdTransByAttr', sale)).toThrow('was not found');

  siti.do('trans/doneProdTransAllData', sale);
  expect(listed(mei)).toMatchObject([{ toName: 'Aisha Rahim', stat: StatusParam.TRANS_CONFRIM }]);
  // Chen supplies mei, not siti, so the sale is out of sight one step further up.
  expect(listed(chen)).toEqual([]);
  // arun sells, and may read all the company's own sales.
  expect(() => arun.do('trans/getProdTransByAttr', sale)).toThrow('do not have the right');
  expect(mei.do('trans/getProdTransByAttr', sale)).toMatchObject({ toName: 'Aisha Rahim' });
  const prodTransIdList = sale.prodTrans.prodTransId;
  // Being able to read the sale doesn't let mei turn it into a purchase.
  expect(() => mei.do('trans/transferSalesListToRelPurchase', { prodTransIdList })).toThrow(
    'This can no longer be changed',
  );
});

it('gives an action that needs no session no records', () => {
  const { store } = openDemo();
  // Counts the tables in which the call finds at least one record, so 0 means that every table
  // looks empty to it, although the demo's store is filled.
  const count = (call: Call) =>
    tables.filter((table) => call.store.count<Record<string, unknown>>(table)).length;
  const dispatcher = new Dispatcher({ store, areas: { test: anybody({ count }) }, send: vi.fn() });
  expect(dispatcher.perform('test/count', {})).toBe(0);
});

/*
 * Tests what two companies may see and do with each other before, during and after a distributor
 * grant. Each test opens its own demo and acts through user.do as the users of several companies,
 * then compares what each side gets to see. The demo data already makes siti a distributor of mei,
 * and mei one of chen, while grace still waits for mei's answer; other pairs first go through
 * becomeDistributor. Purchases come from buy, the supplier's totals from relationWith, and several
 * tests end with checkBooks on the supplier's store.
 */
import { DataAcs } from '@app/cms/entity/data-acs';
import { Module } from '@app/cms/entity/module';
import { WebSite } from '@app/cms/entity/web-site';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Ent } from '@app/crm/entity/ent';
import { Rel } from '@app/crm/entity/rel';
import { Activity } from '@app/erp/entity/activity';
import { MessageData } from '@app/erp/entity/message-data';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Prod } from '@app/pms/entity/prod';
import { ents } from '@server/areas/company/tables';
import { suppliers } from '@server/areas/cross-company';
import { Delivery } from '@server/areas/deliveries/tables';
import { orders } from '@server/areas/orders/tables';
import { adoptProduct } from '@server/areas/products/adopted';
import { prods } from '@server/areas/products/tables';
import { Answer, FileAnswer } from '@server/channel/action';
import { Refusal } from '@server/channel/refusal';
import { funcs } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { paperCode } from '@server/print/paper-code';
import { dayAfter } from '@server/store/days';
import { checkBooks } from '@server/testing/books';
import { submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { askToDistribute, becomeDistributor } from '@server/testing/distributors';
import { submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { addPartner, payInvoice } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { payments } from '@server/areas/payments/tables';

const { COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;
const { PRODTRANS_T_P_REL, PRODTRANS_T_S } = TypeParam;

/**
 * Takes the first value of the answer, so a test need not name the key, such as Message or
 * WebSite, under which a list comes.
 */
const rows = <R>(answer: Answer) => Object.values(answer)[0] as R[];
const requests = (user: DemoUser, message: Partial<MessageData>) =>
  rows<MessageData>(user.do('ent/getDistributorSupplierRequestList', { message }));

/**
 * Orders two pieces of a new product of the supplier and returns the order's id. The total is thus
 * twice the price: 50 makes 100.
 */
function buy(user: DemoUser, supplier: DemoUser, price: number, curr = 'SGD'): number {
  const { prodId } = addProduct(supplier, { name: 'Advice', price });
  const head = { transType: PRODTRANS_T_P_REL, frId: supplier.owner, curr };
  return submitOrder(user, head, [{ prodId, qty: 2, price }]);
}

/**
 * The supplier's line about one distributor, or undefined if there is none. Another list action
 * with the same form can be named.
 */
function relationWith(supplier: DemoUser, { owner: frId }: DemoUser, list = 'getRelComList') {
  return rows<Rel>(supplier.do(`mny/${list}`, { rel: { frId, toId: supplier.owner } })).at(0);
}

it('lets only the supplier decide a request, once, and refuses repeats', () => {
  const [mei, raj, chen] = openDemo().users('mei', 'raj', 'chen');
  expect(() => askToDistribute(raj, raj)).toThrow('its own distributor');
  const first = askToDistribute(raj, mei);
  expect(() => askToDistribute(raj, mei)).toThrow('still waiting');
  const received = { senderName: 'Pocket Parts', receiverName: 'Lion City Trading' };
  expect(requests(mei, { referId: mei.owner })[0]).toMatchObject({
    ...received,
    stat: COMMON_CREATE,
  });
  // Chen names raj as the sender, yet must not be shown raj's request.
  expect(requests(chen, { frId: raj.owner })).not.toContainEqual(expect.objectContaining(received));
  // Neither the sender nor a third company can approve, as the request is not among those they
  // received.
  for (const user of [raj, chen]) {
    expect(() => user.do('ent/approveDistributorSupplierRequestList', first)).toThrow(
      'was not found',
    );
  }
  expect(() => chen.do('ent/deleteDistributorSupplierRequestListByStat', first)).toThrow(
    'was not found',
  );

  mei.do('ent/rejectDistributorSupplierRequestList', first);
  // A rejection is final for this request, so approving it later must neither succeed nor leave a
  // relation behind.
  expect(() => mei.do('ent/approveDistributorSupplierRequestList', first)).toThrow('no longer');
  expect(relationWith(mei, raj)).toBeUndefined();

  // Asks anew, which is allowed after the rejection.
  becomeDistributor(raj, mei);
  expect(() => askToDistribute(raj, mei)).toThrow('already a distributor');
  const sent = requests(raj, { frId: raj.owner });
  // The latest comes first: the approved second request, then the rejected first one.
  expect(sent.map(({ stat }) => stat)).toEqual([COMMON_ACTIVE, COMMON_UNACTIVE]);
  // The sender deletes the approved request here. The supplier must still be listed afterwards,
  // since the grant does not depend on the request.
  raj.do('ent/deleteDistributorSupplierRequestListByStat', { messageIdList: sent[0].messageId });
  expect(requests(raj, { frId: raj.owner })).toEqual([sent[1]]);
  expect(suppliers(raj)).toEqual([mei.owner]);
});

it('shows strangers the name and code of a company, and only while it takes distributors', () => {
  const { store, users } = openDemo();
  const [mei, raj] = users('mei', 'raj');
  // The company needs an email first, or the empty one that raj reads would not show that it is
  // withheld.
  store.update(ents, mei.owner, { email: 'office@mail.example' });
  const offered = () =>
    rows<WebSite>(raj.do('ent/getPublicDistributorSupplierList', {})).map(({ owner }) => owner);
  const read = () => raj.do('ent/getEntById', { entId: mei.owner });
  expect(offered()).toContain(mei.owner);
  expect(offered()).not.toContain(raj.owner);
  expect(read()).toMatchObject({ name: 'Lion City Trading', email: '' });

  // Without this function the company takes no distributors, so it must vanish from the list, from
  // reading by id and from the companies that can be asked.
  mei.store.delete(funcs, { roleId: 0, val: FuncParam.MODULE_FUNC_REL_COM_DISTRIBUTOR });
  expect(offered()).not.toContain(mei.owner);
  expect(read).toThrow('was not found');
  expect(() => askToDistribute(raj, mei)).toThrow('select a company');
});

it("shows a company that is named by its owner's mobile number to strangers by its code", () => {
  const { store, users } = openDemo();
  const [mei, raj] = users('mei', 'raj');
  const mobile = '6591234567';
  store.update(ents, mei.owner, { name: mobile, fullName: mobile });
  const { entCode } = store.get(ents, mei.owner)!;
  // Collects the name from the list of suppliers and both names from the company itself, since
  // each of them could reveal the number.
  const namesSeen = () => {
    const offered = rows<WebSite>(raj.do('ent/getPublicDistributorSupplierList', {}));
    const { name, fullName } = raj.do('ent/getEntById', { entId: mei.owner }) as Ent;
    return [offered.find(({ owner }) => owner === mei.owner)!.ownerName, name, fullName];
  };
  expect(namesSeen()).toEqual([entCode, entCode, entCode]);
  const request = askToDistribute(raj, mei);
  // The list of sent requests is a further place where the name appears, and there too the code
  // must stand in for it.
  expect(requests(raj, { frId: raj.owner })[0].receiverName).toBe(entCode);
  mei.do('ent/approveDistributorSupplierRequestList', request);
  // Once the request is approved, the two are partners and the real name shows in all three
  // places.
  expect(namesSeen()).toEqual([mobile, mobile, mobile]);
});

it('shows how to reach a company that asks to distribute, until it is answered', () => {
  const [mei, grace] = openDemo().users('mei', 'grace');
  const entries = (user: DemoUser, { owner }: DemoUser) => [
    ...rows(user.do('contact/getComContactList', { contact: { owner } })),
    ...rows(user.do('addr/getComAddrList', { addr: { owner } })),
  ];
  // This pending request comes from the demo data.
  const request = requests(mei, { referId: mei.owner }).find(({ frId }) => frId === grace.owner)!;
  const own = entries(grace, grace);
  // Guards the comparison below, which two empty lists would pass as well.
  expect(own).not.toEqual([]);
  expect(entries(mei, grace)).toEqual(own);
  // The view is one-way: asking does not open the supplier's contacts to the asking company.
  expect(entries(grace, mei)).toEqual([]);
  mei.do('ent/rejectDistributorSupplierRequestList', { messageIdList: request.messageId });
  expect(entries(mei, grace)).toEqual([]);
});

it("counts a distributor's purchase until it is paid, even after its grant is disabled", () => {
  const [mei, raj] = openDemo().users('mei', 'raj');
  mei.store.delete(funcs, { roleId: 0, val: FuncParam.ORD_AUDIT });
  becomeDistributor(raj, mei);
  const transId = buy(raj, mei, 50);
  // Two pieces at 50 are ordered and none is invoiced, so the whole 100 is pending.
  expect(relationWith(mei, raj, 'getRelComListForPendingInv')).toMatchObject({
    frName: 'Pocket Parts',
    prodTransTot: 100,
    invTotPending: 100,
  });
  const invoice = submitInvoice(mei, transId, [1]);
  // Invoicing one piece moves 50 from waiting for an invoice to waiting for payment.
  expect(relationWith(mei, raj)).toMatchObject({ invTotPending: 50, invTotPendingPaid: 50 });

  // The grant ends before the payment, which must still be accepted and counted.
  mei.do('ent/disableRelComListForDistributor', { entIdList: raj.owner });
  // Borrows the statement of a finished payment, as the new payment needs one to go to.
  const stmtId = mei.store.first(payments, { stat: StatusParam.MNY_FINISH })!.stmtId;
  payInvoice(mei, invoice, { mny: 20, stmtId });
  // Paying 20 of the invoiced 50 leaves 30.
  expect(relationWith(mei, raj)).toMatchObject({ invTotPendingPaid: 30, mnyTransTotLatestMon: 20 });
  checkBooks(mei.store);
});

it('settles what a disabled distributor has ordered, but delivers no more of it', async () => {
  const [mei, raj] = openDemo().users('mei', 'raj');
  for (const val of [FuncParam.WAREHOUSE, FuncParam.ORD_AUDIT]) mei.store.delete(funcs, { val });
  becomeDistributor(raj, mei);
  // Three orders of two pieces each, named after what happens to them before the grant ends. The
  // prices differ, so their amounts are 2, 4 and 6.
  const [delivered, billed, untouched] = [1, 2, 3].map((price) => buy(raj, mei, price));
  const deliver = ({ prodTransfId: prodTransfIdList }: Delivery) =>
    mei.do('transf/delyProdTransfList', { prodTransfIdList });
  deliver(submitDelivery(mei, delivered, [1]));
  // Submitted without quantities, this covers the piece that is left, and it is still undelivered
  // when the grant ends.
  const waiting = submitDelivery(mei, delivered);
  const inv = submitInvoice(mei, billed);

  mei.do('ent/disableRelComListForDistributor', { entIdList: raj.owner });
  const activity = { entId: raj.owner, type: TypeParam.ACTIVITY_T_SALES };
  const history = rows<Activity>(mei.do('activity/getActivityList', { activity }));
  // The untouched order is gone from the history, while those with a delivery or an invoice
  // remain, since they still have to be settled.
  expect(history.map(({ custId }) => custId).sort()).toEqual([delivered, billed]);
  const { bytes } = mei.do('trans/download', { type: TypeParam.REPORT_T_INV, inv }) as FileAnswer;
  expect(String(await bytes)).toMatch(/^%PDF/);
  // Both pieces at 1 can be invoiced, although only one was delivered.
  expect(submitInvoice(mei, delivered)).toMatchObject({ amt: 2 });
  // The delivery prepared earlier is refused too, so preparing it in time does not get round the
  // disabled grant.
  expect(() => deliver(waiting)).toThrow('no longer asks for these goods');
  expect(() => submitDelivery(mei, billed)).toThrow('Nothing is left to deliver');
  // Nothing was delivered or invoiced for this order, so the supplier can no longer find it.
  expect(() => submitInvoice(mei, untouched)).toThrow('was not found');
  checkBooks(mei.store);
});

it("lists a distributor's purchases in its supplier's history, for those who may read them", () => {
  const [mei, arun, raj, chen] = openDemo().users('mei', 'arun', 'raj', 'chen');
  const history = (user: DemoUser) =>
    rows<Activity>(user.do('activity/getActivityList', { activity: { entId: raj.owner } }));
  becomeDistributor(raj, mei);
  // Chen becomes a supplier of raj as well, so its empty history below shows that a relation alone
  // does not reveal purchases from someone else.
  becomeDistributor(raj, chen);
  const custId = buy(raj, mei, 50);
  const draft = buy(raj, mei, 70);
  // Sets the second purchase back to TRANS_PO, a state in which the supplier must not see it.
  raj.store.update(orders, draft, { stat: StatusParam.TRANS_PO });
  // An array in toMatchObject must also match in length, so this proves that the draft is left
  // out.
  expect(history(mei)).toMatchObject([{ custId, entName: 'Pocket Parts', custMny1: 100 }]);
  expect([arun, chen].flatMap(history)).toEqual([]);

  mei.do('ent/disableRelComListForDistributor', { entIdList: raj.owner });
  // Nothing was delivered or invoiced, so no purchase stays in view once the grant ends.
  expect(history(mei)).toEqual([]);
});

it("finds a distributor's order by the code on its paper, and by the bare number one's own", () => {
  const [mei, siti, chen] = openDemo().users('mei', 'siti', 'chen');
  const theirs = buy(siti, mei, 50);
  const ref = siti.store.get(orders, theirs)!.custRef;
  // Needs an order of mei's own with the same reference as siti's purchase. Without this clash the
  // test could not tell which of the two a code finds.
  const own = mei.store.first(orders, { custRef: ref })!.prodTransId;
  const scan = (user: DemoUser, code: string) =>
    (user.do('activity/getActivityByAttr', { activity: { ref: code } }) as Activity).custId;
  // The bare reference and the paper code with mei's own company both lead to mei's order. Just
  // the code with siti's company leads to the purchase.
  expect([ref, paperCode(ref, mei.owner)].map((code) => scan(mei, code))).toEqual([own, own]);
  expect(scan(mei, paperCode(ref, siti.owner))).toBe(theirs);
  // Chen is neither buyer nor supplier here, so even the full code finds nothing.
  expect(() => scan(chen, paperCode(ref, siti.owner))).toThrow('was not found');
});

it("makes a distributor's purchase its supplier's to-do until that has delivered it", () => {
  const demo = openDemo();
  const [mei, arun, raj] = demo.users('mei', 'arun', 'raj');
  const notices = (user: DemoUser, list: string, entId: number) =>
    rows<Activity>(user.do(`activity/get${list}ActivityList`, { activity: { entId } }));
  const todos = (user: DemoUser) => notices(user, 'Notification', raj.owner);
  becomeDistributor(raj, mei);
  // The spy has to be in place before the order, which is what should wake the supplier.
  const push = vi.spyOn(demo.dispatcher.notifier, 'push');
  // Others may be notified as well, as arrayContaining only asks that mei is among them.
  const wakesMei = [expect.arrayContaining([mei.user]), TypeParam.COMMAND_NEW_ACTIVITY];

  const custId = buy(raj, mei, 50);
  expect(push).toHaveBeenCalledWith(...wakesMei);
  expect(todos(mei)).toMatchObject([{ custId, type: TypeParam.ACTIVITY_T_SALES, mny1: 100 }]);
  expect(() => todos(arun)).toThrow('No Data');

  for (const { store } of [mei, raj]) store.delete(funcs, { val: FuncParam.WAREHOUSE });
  // Submits a delivery and carries it out at once. Without quantities it covers what is left of
  // the order.
  const deliver = (user: DemoUser, transId: number, quantities?: number[]) => {
    const { prodTransfId: prodTransfIdList } = submitDelivery(user, transId, quantities);
    user.do('transf/delyProdTransfList', { prodTransfIdList });
  };
  const { TRANS_WAITING_DLV, TRANS_PDLV, TRANS_DLV } = StatusParam;
  // Reads the same order as supplier and then as buyer, because each side has a status of its own.
  const seen = (prodTransId: number) =>
    [mei, raj].map((user) => {
      const order = user.do('trans/getProdTransByAttr', { prodTrans: { prodTransId } });
      return (order as ProdTrans).stat;
    });
  // One of the two pieces leaves the supplier.
  deliver(mei, custId, [1]);
  // The buyer records all of it, though one piece has yet to leave the supplier's stock.
  deliver(raj, custId);
  expect(seen(custId)).toEqual([TRANS_PDLV, TRANS_DLV]);
  // The buyer's complete receipt does not close the supplier's to-do, which lasts until the second
  // piece is delivered.
  expect(todos(mei)).toMatchObject([{ custId, custStat1: TRANS_PDLV }]);
  // Forgets the earlier calls, so that the next check can be met only by the last delivery.
  push.mockClear();
  deliver(mei, custId);
  expect(push).toHaveBeenCalledWith(...wakesMei);
  expect(() => todos(mei)).toThrow('No Data');
  expect(seen(custId)).toEqual([TRANS_DLV, TRANS_DLV]);

  // The other way round: the supplier delivers everything first, which ends its to-do while the
  // buyer still waits for the goods.
  const onItsWay = buy(raj, mei, 50);
  deliver(mei, onItsWay);
  expect(() => todos(mei)).toThrow('No Data');
  expect(seen(onItsWay)).toEqual([TRANS_DLV, TRANS_WAITING_DLV]);
  const activity = { entId: mei.owner, type: TypeParam.ACTIVITY_T_PURCHASE };
  expect(rows(raj.do('activity/getActivityList', { activity }))).toMatchObject([
    { custId, custStat1: TRANS_DLV },
    { custId: onItsWay, custStat1: TRANS_WAITING_DLV },
  ]);
});

it('takes no orders for a supplier that has closed the module, or whose site is disabled', () => {
  const [mei, siti, provider] = openDemo().users('mei', 'siti', 'provider');
  const prodTrans = { transType: PRODTRANS_T_P_REL, frId: mei.owner };
  const order = () => siti.do('trans/createDefaultProdTrans', { prodTrans });
  const modules = rows<Module>(mei.do('module/getModuleList', {}));
  const moduleIdList = modules.find(({ name }) => name === 'Distributor')!.moduleId;
  mei.do('module/closeWebSiteModuleList', { moduleIdList });
  expect(order).toThrow(Refusal);
  mei.do('module/openWebSiteModuleList', { moduleIdList });
  // Opening the module again lifts the refusal, which shows that the closed module caused it. The
  // disabled site is then tested from a working state.
  expect(order).not.toThrow();
  provider.do('ent/disableAppList', { entIdList: mei.owner });
  expect(order).toThrow(Refusal);
});

it("counts and invoices a foreign distributor's purchase at the supplier's own rate", () => {
  const [chen, raj] = openDemo().users('chen', 'raj');
  becomeDistributor(raj, chen);
  const transId = buy(raj, chen, 50, 'CNY');
  // Gives the buyer's order a rate that must not reach the supplier's figures. Two pieces at 50
  // CNY with one invoiced leave 50 and 50, whereas 50 times 0.2 would be 10.
  raj.store.update(orders, transId, { toCurrRate: 0.2 });
  submitInvoice(chen, transId, [1]);
  expect(relationWith(chen, raj)).toMatchObject({ invTotPending: 50, invTotPendingPaid: 50 });
  checkBooks(chen.store);
});

it('closes every view between two companies when the grant is disabled, until it is enabled', () => {
  const [mei, siti] = openDemo().users('mei', 'siti');
  const { prodId } = siti.store.first(prods, {})!;
  const head = { transType: PRODTRANS_T_S, toId: addPartner(siti) };
  const sale = submitOrder(siti, head, [{ prodId, qty: 1, price: 5 }]);
  const purchase = buy(siti, mei, 50);
  // The demo data must hold a sale from mei to siti, so that siti has an order of mei's to read.
  const toSiti = mei.store.first(orders, { toId: siti.owner })!.prodTransId;
  const [own, theirs] = [mei.owner, siti.owner];
  const order = (prodTransId: number) => ({ prodTrans: { prodTransId } });
  const reportTotal = { startDate: today(), endDate: dayAfter(today(), 1), reportOwner: theirs };
  // The report has to be calculated beforehand, or its list would be empty even with the grant.
  mei.do('report/calculateRelSalesReportCustReportTotalWithSales', { reportTotal });
  // Each entry is a user, an action and its form: first what siti gets from mei, then what mei
  // gets from siti. A new view between the two companies belongs in here.
  const asked: [DemoUser, string, Parameters<DemoUser['do']>[1]][] = [
    [siti, 'ent/getRelParSupplierList', {}],
    [siti, 'mny/getRelComList', { rel: { frId: theirs } }],
    [siti, 'prod/getProdList', { prod: { frId: own, name: 'Advice' } }],
    [siti, 'prod/getAssignedProdListForDistributor', { prod: { owner: own } }],
    [siti, 'contact/getComContactList', { contact: { owner: own } }],
    [siti, 'addr/getComAddrList', { addr: { owner: own } }],
    [siti, 'invt/getRelComInvtList', { invt: { entId: own } }],
    [siti, 'trans/getProdTransByAttr', order(toSiti)],
    [
      siti,
      'trans/createDefaultProdTrans',
      { prodTrans: { transType: PRODTRANS_T_P_REL, frId: own } },
    ],
    [mei, 'ent/getRelSupplierList', {}],
    [mei, 'report/getRelSalesReportTotalListForCust', { reportTotal }],
    [mei, 'prod/getAssignedProdList', { prod: { owner: theirs } }],
    [mei, 'invt/getRelComInvtList', { invt: { entId: theirs } }],
    [mei, 'trans/getProdTransByAttr', order(purchase)],
    [mei, 'trans/getProdTransList', { prodTrans: { transType: PRODTRANS_T_P_REL, toId: theirs } }],
    [mei, 'trans/getRelSaleComfiredProdTransList', order(sale)],
    [
      mei,
      'trans/createDefaultProdTrans',
      { prodTrans: { transType: TypeParam.PRODTRANS_T_TRANSFER, toId: theirs } },
    ],
  ];
  // Returns the paths that still give something. An empty list counts as closed, and so does a
  // Refusal, but another error is thrown on so that a broken action does not pass for a closed
  // one.
  const answered = () =>
    asked
      .filter(([user, path, form]) => {
        try {
          // Where the first value is not a list, as with an id, length is undefined and the entry
          // counts as answered.
          return rows(user.do(path, form)).length !== 0;
        } catch (error) {
          if (error instanceof Refusal) return false;
          throw error;
        }
      })
      .map(([, path]) => path);
  const all = asked.map(([, path]) => path);
  // Every view must be open at first, or finding them closed later would prove nothing.
  expect(answered()).toEqual(all);

  mei.do('ent/disableRelComListForDistributor', { entIdList: theirs });
  expect(answered()).toEqual([]);
  // The distributor can not restore the grant itself, even when it lists both companies' ids.
  expect(() =>
    siti.do('ent/enableRelComListForDistributor', { entIdList: [own, theirs].join() }),
  ).toThrow('was not found');

  mei.do('ent/enableRelComListForDistributor', { entIdList: theirs });
  // Enabling brings back each view, so disabling has not destroyed what they rest on.
  expect(answered()).toEqual(all);
});

it('takes a product from one distributor, and gives it back with an agreed price', () => {
  const [mei, siti, raj] = openDemo().users('mei', 'siti', 'raj');
  becomeDistributor(raj, mei);
  const { prodAttrId } = addProduct(mei, { name: 'Saffron', price: 40 });
  // Shows the agreed cost if there is one, else the list price, because a cost of 0 falls through
  // to the price.
  const costs = (user: DemoUser) =>
    rows<Prod>(user.do('prod/getProdList', { prod: { frId: mei.owner, name: 'Saffron' } })).map(
      ({ distributeCost, price }) => distributeCost || price,
    );
  mei.do('prod/deleteAssignedProdList', { owner: raj.owner, prodAttrIdList: prodAttrId });
  // Siti still sees the product at 40, so taking it away concerns raj alone.
  expect([raj, siti].map(costs)).toEqual([[], [40]]);

  // Agreeing on a price is enough to assign the product again, without a separate step.
  mei.do('prod/saveProdDistributorPrice', {
    prodPrice: { prodAttrId, owner: raj.owner, price: 32 },
  });
  expect([raj, siti].map(costs)).toEqual([[32], [40]]);
});

it("passes a sale on at the supplier's agreed price, converted, and not at the seller's own", () => {
  const [chen, raj] = openDemo().users('chen', 'raj');
  becomeDistributor(raj, chen);
  const prod = addProduct(chen, { name: 'Saffron', price: 400, curr: 'CNY' });
  const { prodId, prodAttrId } = prod;
  adoptProduct(raj, chen.owner, prodId);
  // A cost of raj's own that must not be used for the purchase. It differs from the agreed 200,
  // the list price of 400 and the selling price of 100, so the total tells which one was taken.
  raj.store.update(prods, { prodId }, { distributeCost: 90 });
  chen.do('prod/saveProdDistributorPrice', {
    prodPrice: { prodAttrId, owner: raj.owner, price: 200 },
  });
  const head = { transType: PRODTRANS_T_S, toId: addPartner(raj) };
  const parId = submitOrder(raj, head, [{ prodId, qty: 2, price: 100 }]);
  raj.do('trans/transferSalesListToRelPurchase', { prodTransIdList: parId });
  // Two pieces at the agreed 200 CNY make 400 CNY, and 71.8 SGD is that amount at a rate of
  // 0.1795.
  expect(raj.store.first(orders, { parId })).toMatchObject({ curr: 'SGD', mnyProd: 71.8 });
});

it('takes no orders of a disabled distributor that is its supplier, too', () => {
  const [mei, raj] = openDemo().users('mei', 'raj');
  becomeDistributor(raj, mei);
  // With grants in both directions, disabling one leaves the other in force, and that one must not
  // let raj's orders through.
  becomeDistributor(mei, raj);
  const { prodId } = addProduct(mei, { name: 'Saffron', price: 40 });
  adoptProduct(raj, mei.owner, prodId);
  const goods = [{ prodId, qty: 2, price: 50 }];
  const sale = submitOrder(raj, { transType: PRODTRANS_T_S, toId: addPartner(raj) }, goods);
  const order = () => submitOrder(raj, { transType: PRODTRANS_T_P_REL, frId: mei.owner }, goods);
  // Passing on the sale is a second way to order from mei, so it has to be refused like the direct
  // one.
  const passOn = () => raj.do('trans/transferSalesListToRelPurchase', { prodTransIdList: sale });
  mei.do('ent/disableRelComListForDistributor', { entIdList: raj.owner });
  expect(order).toThrow('was not found');
  expect(passOn).toThrow('one of your suppliers');
  mei.do('ent/enableRelComListForDistributor', { entIdList: raj.owner });
  expect(order).not.toThrow();
  // The same sale is passed on here, so the refused attempt must not have used it up.
  expect(passOn).not.toThrow();
});

it('creates a distributor that can sign in and order, and refuses an empty or used name', async () => {
  const { users, outbox } = openDemo();
  const [mei] = users('mei');
  // Being async, this turns an error thrown at once into a rejected promise, so rejects catches
  // both kinds.
  const create = async (name: string, email = 'shop@mail.example') =>
    mei.do('ent/createRelComForDistributor', { ent: { name, email } });
  await expect(create(' ')).rejects.toThrow('company name');
  // Differs from the existing Kopi Corner in case and spacing only, and must still count as the
  // same name.
  await expect(create('kopi  corner')).rejects.toThrow('already exists');
  // No at sign, a comma that would make two recipients, and a control character: none may pass as
  // an address.
  for (const email of ['shop', 'one,two@mail.example', '\u001b[2J@mail.example']) {
    await expect(create('East Shop', email)).rejects.toThrow('valid email');
  }

  await create('East Shop');
  // The name is new, but the default email already belongs to East Shop's account.
  await expect(create('West Shop')).rejects.toThrow('already has an account');
  const [grant] = rows<DataAcs>(mei.do('ent/getRelComListForDistributor', {}));
  expect(grant).toMatchObject({ frName: 'East Shop', stat: COMMON_ACTIVE });
  expect(outbox.at(-1)).toContain('Your user name is shop@mail.example');
  // Signs in with the user name from the mail, which shows that the new account works.
  const [shop] = users('shop@mail.example');
  buy(shop, mei, 5);
  // Two pieces at 5 make 10, so the new company's order reaches the supplier's totals.
  expect(relationWith(mei, shop)).toMatchObject({ invTotPending: 10 });
});

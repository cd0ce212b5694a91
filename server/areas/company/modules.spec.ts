/*
 * Checks what opening and closing modules does to a company's features, its staff's rights, its
 * lists of waiting work and its documents under approval. All tests share one demo that is opened
 * once, so a module left closed by one test is still closed in the next. Changes go through the
 * module actions, and their effects are then read from the store, from other actions or from the
 * rights of a fresh call.
 */
import { Module } from '@app/cms/entity/module';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { Activity } from '@app/erp/entity/activity';
import { deliveries } from '@server/areas/deliveries/tables';
import { Invoice, invoices } from '@server/areas/invoices/tables';
import { Account } from '@server/areas/ledger/account';
import { orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { hasRight, siteGrants } from '@server/channel/rights';
import { DemoUser } from '@server/demo/demo-user';
import { routeApprovals } from '@server/documents/steps';
import { audits } from '@server/documents/tables';
import { balancesOf, checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { addProduct } from '@server/testing/products';

const NO_RIGHT = 'You do not have the right to do this';
const [mei, priya, chen, wei, grace] = openDemo().users('mei', 'priya', 'chen', 'wei', 'grace');

const listed = (user: DemoUser, action: string) =>
  (user.do(`module/${action}`, {}) as { Module: Module[] }).Module;
const openNames = () => listed(mei, 'getCurrWebSiteModuleList').map(({ name }) => name);
/**
 * These are the features granted to the whole site, not the rights of Mei's own roles.
 */
const features = () => siteGrants(mei.call()).map(({ val }) => val);
const modules = listed(mei, 'getModuleList');

/**
 * Finds the module by its title; a title that isn't in the list throws here, before any action is
 * called. It acts for Mei unless another user is given.
 */
function turn(change: 'open' | 'close', title: string, user = mei) {
  const moduleIdList = modules.find(({ name }) => name === title)!.moduleId;
  return user.do(`module/${change}WebSiteModuleList`, { moduleIdList });
}

it("closes a module for all the company's staff, and opens it again as it was", () => {
  const before = features();
  const mayClaim = (user: DemoUser) => hasRight(user.call(), FuncParam.CLAIMEDIT);
  expect(() => turn('close', 'Claim', priya)).toThrow(NO_RIGHT);

  turn('close', 'Claim');
  expect(openNames()).not.toContain('Claim');
  // Chen keeps the right, which shows that the closing doesn't reach beyond Mei's company.
  expect([mei, priya, chen].map(mayClaim)).toEqual([false, false, true]);

  turn('open', 'Claim');
  // The second opening is deliberate: the comparison below covers the whole list, so a feature
  // granted twice would fail it.
  turn('open', 'Claim');
  expect(features()).toEqual(before);
  expect(mayClaim(priya)).toBe(true);
});

it('closes no report or list that others need', () => {
  turn('close', 'Distributor');
  turn('close', 'Payroll');
  const { REL_REPORT, REL_RECEIVING_TOTAL_REPORT, SYSTEM_PAYROLL_SETTING } = FuncParam;
  const needed = [REL_REPORT, REL_RECEIVING_TOTAL_REPORT, SYSTEM_PAYROLL_SETTING];
  expect(features()).toEqual(expect.arrayContaining(needed));
  // Shows that the closing did take effect; otherwise the check above would pass even if nothing
  // had been closed.
  expect(features()).not.toContain(FuncParam.PAYROLLMGT);
  turn('open', 'Distributor');
  turn('open', 'Payroll');
});

it("keeps a closed module's documents off the lists of what waits, until it is opened", () => {
  // Joins the references from two lists of different shape: an entry with a `custRef` gives that,
  // any other its `ref`.
  const waiting = () =>
    ['activity/getPendingAuditNotificationActivityList', 'audit/getCurrUserNeedAuditList']
      .flatMap((action) => Object.values(mei.do(action, {}))[0] as (Activity & Audit)[])
      .map(({ ref, custRef }) => custRef ?? ref);
  const before = waiting();
  const others = before.filter((ref) => !ref.startsWith('LV-'));
  // Makes sure that a leave is waiting at the start, since without one the closing would have
  // nothing to hide.
  expect(others).not.toEqual(before);

  turn('close', 'Leaves');
  expect(waiting()).toEqual(others);
  turn('open', 'Leaves');
  expect(waiting()).toEqual(before);
});

it('counts what was entered before approvals were on, and what still waits when they end', () => {
  const approvals = 'Order and Payment Approvals';
  const type = TypeParam.AUDITREL_T_SALES_INV;
  // Sends Mei's sales invoices to Wei, so that they wait for him while approvals are on.
  routeApprovals(mei.store, { type, frId: mei.user, toId: wei.user, owner: mei.owner });
  const { prodId } = addProduct(mei, { name: 'Grinder' });
  const frId = mei.store.first(members, {})!.entId;
  const order = { transType: TypeParam.PRODTRANS_T_S, frId, toId: frId };
  // Each call makes an order of its own with 1 piece at 5, which is where the -5 in sales comes
  // from, as credits count negative.
  const bill = () => submitInvoice(mei, submitOrder(mei, order, [{ prodId, qty: 1, price: 5 }]));
  // Pairs the approval status with what this one invoice has booked to sales, so other invoices
  // don't disturb the figures.
  const stateOf = ({ invId }: Invoice) => [
    mei.store.get(invoices, invId)!.statAudit,
    ...balancesOf(mei.store, [Account.SALES_OF_GOODS], {
      type: TypeParam.STMTLOG_T_INV,
      owner: invId,
    }),
  ];
  const { COMMON_CREATE, COMMON_ACTIVE } = StatusParam;

  turn('close', approvals);
  const early = bill();
  expect(stateOf(early)).toEqual([0, -5]);
  // Opening marks the early invoice as approved and leaves its booking alone. The next one waits,
  // and has booked nothing yet.
  turn('open', approvals);
  const waiting = bill();
  expect([early, waiting].map(stateOf)).toEqual([
    [COMMON_ACTIVE, -5],
    [COMMON_CREATE, 0],
  ]);
  // Closing clears both statuses. The waiting invoice is booked now, while the early one must not
  // be booked a second time, which would give -10.
  turn('close', approvals);
  expect([early, waiting].map(stateOf)).toEqual([
    [0, -5],
    [0, -5],
  ]);
  checkBooks(mei.store);
});

it('makes drafts of what was rejected when approvals end, and leaves the to-dos of what was approved', () => {
  const approvals = 'Order and Payment Approvals';
  turn('open', approvals);
  for (const type of [TypeParam.AUDITREL_T_SALES, TypeParam.AUDITREL_T_SALES_INV]) {
    routeApprovals(mei.store, { type, frId: mei.user, toId: wei.user, owner: mei.owner });
  }
  const decide = (action: string, type: number, custId: number) => {
    // The highest `auditId` comes first, so the latest request for this document is the one
    // decided.
    const { auditId } = mei.store.first(audits, { type, custId }, 'auditId DESC')!;
    wei.do(`audit/${action}`, { audit: { auditId } });
  };
  const { prodId } = addProduct(mei, { name: 'Kettle' });
  const frId = mei.store.first(members, {})!.entId;
  const sell = (action: string) => {
    const head = { transType: TypeParam.PRODTRANS_T_S, frId, toId: frId };
    const id = submitOrder(mei, head, [{ prodId, qty: 2, price: 5 }]);
    decide(action, TypeParam.AUDITREL_T_SALES, id);
    return id;
  };
  const rejectedSale = sell('rejectProdTransAudit');
  const sale = sell('approveProdTransAudit');
  // The results keep the order of the actions, so `paidLater` is the approved invoice and
  // `rejected` the other.
  const [paidLater, rejected] = ['approveInvAudit', 'rejectInvAudit'].map((action) => {
    const { invId } = submitInvoice(mei, sale, [1]);
    decide(action, TypeParam.AUDITREL_T_SALES_INV, invId);
    return invId;
  });

  turn('close', approvals);
  const { COMMON_CREATING, TRANS_PO } = StatusParam;
  // Order and invoice fall back to different draft statuses, but both lose their approval status.
  expect(mei.store.get(orders, rejectedSale)).toMatchObject({ stat: TRANS_PO, statAudit: 0 });
  expect(mei.store.get(invoices, rejected)).toMatchObject({ stat: COMMON_CREATING, statAudit: 0 });
  const todos = mei.do('activity/getNotificationActivityList', {}) as { Activity: Activity[] };
  const ids = todos.Activity.filter(({ type }) => type === TypeParam.ACTIVITY_T_INV_SALES);
  expect(ids.map(({ custId }) => custId)).toContain(paidLater);
  // The former rejected invoice must be usable again as a draft: it is completed here, and the
  // books are checked after that.
  mei.do('mny/doneInvWithDO', { inv: { invId: rejected } });
  checkBooks(mei.store);
});

it('releases a rejected rental delivery when approvals end, since no screen shows its draft', () => {
  const { store } = grace;
  const approvals = 'Order and Payment Approvals';
  turn('open', approvals, grace);
  const { prodTransfId } = store.first(deliveries, { type: TypeParam.PRODTRANSF_T_RENTAL_DO })!;
  const { PRODTRANSF_CONFIRM: stat, COMMON_UNACTIVE: statAudit } = StatusParam;
  // Writes the rejected state straight into the store instead of going through a submission and a
  // decision.
  store.update(deliveries, prodTransfId, { stat, statAudit });
  turn('close', approvals, grace);
  // Unlike the orders and invoices above, the delivery keeps its `stat`; only the approval status
  // is cleared.
  expect(store.get(deliveries, prodTransfId)).toMatchObject({ stat, statAudit: 0 });
});

it('keeps the choice of several roles as long as a user has more than one', () => {
  // Grace's company still has a user with more than one role, so the closing is refused.
  expect(() => turn('close', 'Several Roles for a User', grace)).toThrow('a single role first');
});

it("never gives the provider's right, nor takes the one to open modules again", () => {
  // The actions take several ids in one text, separated by commas; here it names every module.
  const moduleIdList = modules.map(({ moduleId }) => moduleId).join();
  mei.do('module/closeWebSiteModuleList', { moduleIdList });
  expect(openNames()).toEqual([]);
  // This works only if Mei still has the right to open modules after all of them were closed.
  mei.do('module/openWebSiteModuleList', { moduleIdList });
  expect(openNames()).toHaveLength(modules.length);
  expect(features()).not.toContain(FuncParam.WEBSITEMGT);
  // No module has this id, so the request must be refused rather than ignored.
  expect(() => mei.do('module/openWebSiteModuleList', { moduleIdList: 99 })).toThrow(
    'This was not found',
  );
});

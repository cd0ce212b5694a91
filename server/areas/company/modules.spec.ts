import { Module } from '@app/cms/entity/module';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { Activity } from '@app/erp/entity/activity';
import { Invoice, invoices } from '@server/areas/invoices/tables';
import { Account } from '@server/areas/ledger/account';
import { members } from '@server/areas/partners/tables';
import { hasRight, siteGrants } from '@server/channel/rights';
import { DemoUser } from '@server/demo/demo-user';
import { routeApprovals } from '@server/documents/steps';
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
const features = () => siteGrants(mei.call()).map(({ val }) => val);
const modules = listed(mei, 'getModuleList');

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
  expect([mei, priya, chen].map(mayClaim)).toEqual([false, false, true]);

  turn('open', 'Claim');
  turn('open', 'Claim');
  expect(features()).toEqual(before);
  expect(mayClaim(priya)).toBe(true);
});

it("keeps a closed module's documents off the lists of what waits, until it is opened", () => {
  const waiting = () =>
    ['activity/getPendingAuditNotificationActivityList', 'audit/getCurrUserNeedAuditList']
      .flatMap((action) => Object.values(mei.do(action, {}))[0] as (Activity & Audit)[])
      .map(({ ref, custRef }) => custRef ?? ref);
  const before = waiting();
  const others = before.filter((ref) => !ref.startsWith('LV-'));
  expect(others).not.toEqual(before);

  turn('close', 'Leaves');
  expect(waiting()).toEqual(others);
  turn('open', 'Leaves');
  expect(waiting()).toEqual(before);
});

it('counts what was entered before approvals were on, and what still waits when they end', () => {
  const approvals = 'Order and Payment Approvals';
  const type = TypeParam.AUDITREL_T_SALES_INV;
  routeApprovals(mei.store, { type, frId: mei.user, toId: wei.user, owner: mei.owner });
  const { prodId } = addProduct(mei, { name: 'Grinder' });
  const frId = mei.store.first(members, {})!.entId;
  const order = { transType: TypeParam.PRODTRANS_T_S, frId, toId: frId };
  const bill = () => submitInvoice(mei, submitOrder(mei, order, [{ prodId, qty: 1, price: 5 }]));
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
  turn('open', approvals);
  const waiting = bill();
  expect([early, waiting].map(stateOf)).toEqual([
    [COMMON_ACTIVE, -5],
    [COMMON_CREATE, 0],
  ]);
  turn('close', approvals);
  expect([early, waiting].map(stateOf)).toEqual([
    [COMMON_ACTIVE, -5],
    [0, -5],
  ]);
  checkBooks(mei.store);
});

it('keeps the choice of several roles as long as a user has more than one', () => {
  expect(() => turn('close', 'Several Roles for a User', grace)).toThrow('a single role first');
});

it("never gives the provider's right, nor takes the one to open modules again", () => {
  const moduleIdList = modules.map(({ moduleId }) => moduleId).join();
  mei.do('module/closeWebSiteModuleList', { moduleIdList });
  expect(openNames()).toEqual([]);
  mei.do('module/openWebSiteModuleList', { moduleIdList });
  expect(openNames()).toHaveLength(modules.length);
  expect(features()).not.toContain(FuncParam.WEBSITEMGT);
  expect(() => mei.do('module/openWebSiteModuleList', { moduleIdList: 99 })).toThrow(
    'This was not found',
  );
});

/*
 * Tests the choice of approvers: who may make it, which choices are refused, and what becomes of
 * documents that already wait. The first three tests share the users opened at module level, so a
 * routing saved in one is still there in the next. The later tests open a demo of their own
 * because they change roles, routings and documents. The last two look at pending steps before or
 * after a new choice, to show which of them move to the new approver.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { AuditRel } from '@app/crm/entity/audit-rel';
import { Activity } from '@app/erp/entity/activity';
import { orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { getDocument } from '@server/documents/access';
import { pendingStepOf } from '@server/documents/steps';
import { auditRels, audits } from '@server/documents/tables';
import { openDemo } from '@server/testing/demo';
import { submitOrder } from '@server/testing/orders';

const [mei, arun, wei, chen] = openDemo().users('mei', 'arun', 'wei', 'chen');
const type = TypeParam.AUDITREL_T_PURCHASE_DO;

/**
 * The defaults form a choice that is accepted, arun's purchase documents going to wei. A test
 * overrides one field, so a refusal can come from that field alone.
 */
function save(changes: AuditRel, user = mei) {
  const auditRel = { type, frId: arun.user, toId: wei.user, ...changes };
  return user.do('staff/saveAuditRel', { auditRel });
}

it('keeps one approver for a kind and a staff member', () => {
  const read = () =>
    mei.do('staff/getStaffAuditorByAuditType', { auditType: type, user: { userId: arun.user } });
  // This must come before the first save, while arun has no approver for this kind of document.
  expect(read()).toBe('');
  save({ toId: mei.user });
  save({ toId: wei.user });
  expect(read()).toMatchObject({ toId: wei.user });
  // The second save has to replace the first. With two rows for one kind and staff member, the
  // approver found would depend on their order.
  expect(mei.store.count(auditRels, { type, frId: arun.user })).toBe(1);
});

// The same foreign user fails differently by field. As toId, chen is missing from the list of
// possible approvers; as frId, the lookup of the user itself refuses. Kind 0 counts as nothing
// selected.
it.each<[string, AuditRel, string]>([
  ['an approver without the right', { toId: arun.user }, 'Please select a user'],
  ["another company's approver", { toId: chen.user }, 'Please select a user'],
  ["another company's staff member", { frId: chen.user }, 'does not exist'],
  ['no kind', { type: 0 }, 'Please select a type'],
])('refuses %s', (_, changes, refusal) => {
  expect(() => save(changes)).toThrow(refusal);
});

it('lets nobody but those who manage the staff choose an approver', () => {
  // The form is the valid default, so what is refused here is the caller and not the choice.
  expect(() => save({}, arun)).toThrow('You do not have the right to do this');
});

it('tells whose approver somebody is only to writers of rental documents, and only for these', () => {
  const [grace, hafiz] = openDemo().users('grace', 'hafiz');
  const ask = (auditType: number, user = grace) =>
    user.do('staff/getAuditRelByAttr', { auditRel: { type: auditType, frId: hafiz.user } });
  hafiz.setApprover(TypeParam.AUDITREL_T_RENTAL_QUOTA, grace);
  expect(ask(TypeParam.AUDITREL_T_RENTAL_QUOTA)).toMatchObject({ toId: grace.user });
  // A caller with the right still gets no further than the two rental kinds, because the action
  // takes the kind from a fixed list.
  expect(() => ask(TypeParam.AUDITREL_T_PAYROLL)).toThrow('does not exist');
  expect(() => ask(TypeParam.AUDITREL_T_RENTAL_QUOTA, arun)).toThrow('You do not have the right');
});

it('hands what waits with the former approver to the new one', () => {
  const [mei, wei, arun, priya] = openDemo().users('mei', 'wei', 'arun', 'priya');
  const { store } = mei;
  const SALES = TypeParam.AUDITREL_T_SALES;
  // The new approver must be entitled to approve sales, or saveAuditRel would refuse. Priya gets
  // wei's role for that.
  store.update(users, priya.user, { roleId: store.get(users, wei.user)!.roleId });
  const sell = (seller: DemoUser) => {
    seller.setApprover(SALES, wei);
    const { entId: toId } = store.first(members, { fullName: 'Harbour Café' })!;
    const { prodId } = store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
    const head = { transType: TypeParam.PRODTRANS_T_S, toId };
    return submitOrder(seller, head, [{ prodId, qty: 1, price: 10 }]);
  };
  // Four orders start out with wei as approver, three sold by arun and one by mei. What happens to
  // each before the new choice decides where it ends up.
  const [waiting, given, changed, ofMei] = [arun, arun, arun, mei].map(sell);
  // Wei passes this step on to mei by hand, so it no longer waits with the former approver and
  // must stay with mei.
  const { auditId } = pendingStepOf(getDocument(store, orders, given))!;
  wei.do('staff/assignAudit', { audit: { auditId, auditor: mei.user } });
  priya.do('trans/doneProdTransAllData', { prodTrans: { prodTransId: changed, rmk: 'By lorry' } });

  mei.do('staff/saveAuditRel', { auditRel: { type: SALES, frId: arun.user, toId: priya.user } });
  // The demo has pending documents of its own. Ids below the first order sold here are dropped,
  // and so is a row without an id, which counts as 0.
  const ids = (rows: { custId?: number }[]) =>
    rows.map(({ custId = 0 }) => custId).filter((id) => id >= waiting);
  // Just the untouched order moves to priya. The order of mei stays with wei, since the new choice
  // is for arun's documents.
  for (const [approver, expected] of [
    [priya, [waiting]],
    [mei, [given]],
    [wei, [changed, ofMei]],
  ] as const) {
    // The list of steps and the list of notices are read separately and must agree, or an approver
    // would be notified of a document that somebody else has to approve.
    const steps = approver.do('audit/getCurrUserNeedAuditList', {}) as { Audit: Audit[] };
    const list = approver.do('activity/getPendingAuditNotificationActivityList', {});
    const { Activity: notices } = list as { Activity: Activity[] };
    expect([ids(steps.Audit).sort(), ids(notices).sort()]).toEqual([expected, expected]);
  }
});

it('hands on what waits without a chosen approver, also to somebody who has got the right since', () => {
  const [mei, wei, arun, priya] = openDemo().users('mei', 'wei', 'arun', 'priya');
  const { store } = mei;
  const type = TypeParam.AUDITREL_T_LEAVE;
  const step = { type, asker: priya.user, stat: StatusParam.COMMON_CREATE };
  // Nobody was chosen for priya's leave, yet the step waits with mei. The handover must therefore
  // find it without a former routing to go by.
  expect(store.first(audits, step)?.auditor).toBe(mei.user);
  // Arun gains the right after the leave was submitted, which must not keep the step from being
  // handed over.
  store.update(users, arun.user, { roleId: store.get(users, wei.user)!.roleId });
  mei.do('staff/saveAuditRel', { auditRel: { type, frId: priya.user, toId: arun.user } });
  expect(store.first(audits, step)?.auditor).toBe(arun.user);
});

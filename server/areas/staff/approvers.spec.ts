import { TypeParam } from '@app/core/entity/type-param';
import { AuditRel } from '@app/crm/entity/audit-rel';
import { auditRels } from '@server/documents/tables';
import { openDemo } from '@server/testing/demo';

const [mei, arun, wei, chen] = openDemo().users('mei', 'arun', 'wei', 'chen');
const type = TypeParam.AUDITREL_T_PURCHASE_DO;

function save(changes: AuditRel, user = mei) {
  const auditRel = { type, frId: arun.user, toId: wei.user, ...changes };
  return user.do('staff/saveAuditRel', { auditRel });
}

it('keeps one approver for a kind and a staff member', () => {
  const read = () =>
    mei.do('staff/getStaffAuditorByAuditType', { auditType: type, user: { userId: arun.user } });
  expect(read()).toBe('');
  save({ toId: mei.user });
  save({ toId: wei.user });
  expect(read()).toMatchObject({ toId: wei.user });
  expect(mei.store.count(auditRels, { type, frId: arun.user })).toBe(1);
});

it.each<[string, AuditRel, string]>([
  ['an approver without the right', { toId: arun.user }, 'Please select a user'],
  ["another company's approver", { toId: chen.user }, 'Please select a user'],
  ["another company's staff member", { frId: chen.user }, 'does not exist'],
  ['no kind', { type: 0 }, 'Please select a type'],
])('refuses %s', (_, changes, refusal) => {
  expect(() => save(changes)).toThrow(refusal);
});

it('lets nobody but those who manage the staff choose an approver', () => {
  expect(() => save({}, arun)).toThrow('You do not have the right to do this');
});

it('tells whose approver somebody is only to writers of rental documents, and only for these', () => {
  const [grace, hafiz] = openDemo().users('grace', 'hafiz');
  const ask = (auditType: number, user = grace) =>
    user.do('staff/getAuditRelByAttr', { auditRel: { type: auditType, frId: hafiz.user } });
  hafiz.setApprover(TypeParam.AUDITREL_T_RENTAL_QUOTA, grace);
  expect(ask(TypeParam.AUDITREL_T_RENTAL_QUOTA)).toMatchObject({ toId: grace.user });
  expect(() => ask(TypeParam.AUDITREL_T_PAYROLL)).toThrow('does not exist');
  expect(() => ask(TypeParam.AUDITREL_T_RENTAL_QUOTA, arun)).toThrow('You do not have the right');
});

/*
 * Tests the life of a staff record through the actions: hiring, signing in, roles, disabling and
 * deleting, then pay and who may see it. Each test calls openCompany for its users and helpers,
 * and most start from a newly hired nora or from arun's demo data. Several tests depend on the
 * order of their steps, because they first prove a starting state and then change it. Where an
 * action should leave something alone, the stored rows are compared before and after.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { StaffPayItm } from '@app/crm/entity/staff-pay-itm';
import { TypeParam } from '@app/core/entity/type-param';
import { roles } from '@server/areas/company/tables';
import { members } from '@server/areas/partners/tables';
import { payItms } from '@server/areas/payments/tables';
import { prods } from '@server/areas/products/tables';
import { bankBranches } from '@server/areas/settings/tables';
import { funcs } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { activities, audits, noticeTasks } from '@server/documents/tables';
import { openDemo } from '@server/testing/demo';
import { submitOrder } from '@server/testing/orders';
import { staffJobs, staffPayItms } from './tables';

const NO_RIGHT = 'You do not have the right to do this';
const LAST_ADMIN = 'The company needs at least one administrator';
const password = 'long enough';

function openCompany() {
  const demo = openDemo();
  const [mei, arun, wei, raj, priya] = demo.users('mei', 'arun', 'wei', 'raj', 'priya');
  const roleOf = (name: string) => mei.store.first(roles, { name })!.roleId;
  // Hiring is asynchronous, so it must be awaited before nora can be looked up. A refusal arrives
  // as a rejected promise, which is why the tests use rejects for it. The changes come last and
  // may replace any default, the role included.
  const hire = async (changes: object = {}) => {
    const names = { userName: 'nora', firstName: 'Nora', lastName: 'Lim', custCode: 'N1' };
    const user = { ...names, mobile: '9000', password, confirmPassword: password };
    await mei.do('staff/createStaff', { user: { ...user, roleId: roleOf('Sales'), ...changes } });
    return demo.users('nora')[0];
  };
  const signIn = () => demo.signIn('nora', password);
  return { mei, arun, wei, raj, priya, roleOf, hire, signIn };
}

it('hires somebody who signs in with the rights of their role, until they are disabled', async () => {
  const { mei, roleOf, hire, signIn } = openCompany();
  const nora = await hire();
  expect(await signIn()).toMatchObject({ owner: mei.owner, role: roleOf('Sales') });
  const promotion = { user: { userId: nora.user, roleId: roleOf('Administrator') } };
  // Nora may sign in but not manage staff, so giving herself the administrator role must fail.
  expect(() => nora.do('staff/updateStaff', promotion)).toThrow(NO_RIGHT);
  expect(() => nora.do('user/getHRUserList', {})).toThrow(NO_RIGHT);
  const record = mei.do('staff/getStaffByAttr', { user: { userId: nora.user } });
  expect(record).toMatchObject({ fullName: 'Nora Lim', roleName: 'Sales' });
  // The whole answer is searched as text, so a password field would be found at any depth.
  expect(JSON.stringify(record)).not.toMatch(/secret|password/i);

  const selected = { userIdList: nora.user };
  // An active user cannot be deleted. Disabling has to come first, as it does further down.
  expect(() => mei.do('user/deleteUserListByStat', selected)).toThrow('no longer be changed');
  mei.do('user/disableUserList', selected);
  // A disabled user gets the same answer as somebody who mistypes the password, so the message
  // does not reveal that the account exists.
  await expect(signIn()).rejects.toThrow('The user name or the password is wrong');
  mei.do('user/enableUserList', selected);
  await signIn();
  mei.do('user/disableUserList', selected);
  mei.do('user/deleteUserListByStat', selected);
  expect(mei.do('user/getHRUserList', { user: { fullName: 'Nora' } })).toEqual({ UserInfo: [] });
  // The same user name and code are used again. A deleted user must not block them, although two
  // present users may not share them.
  await hire();
  await signIn();
});

// Each row spoils one field of a form that is otherwise accepted. A blank code counts as missing,
// and RAJ collides with raj because case makes no difference in user names.
it.each([
  [{ custCode: ' ' }, 'Please enter the code'],
  [{ mobile: '' }, 'Please enter the mobile number'],
  [{ confirmPassword: 'another one' }, 'The two passwords are not the same'],
  [{ userName: 'RAJ' }, 'This user name is already taken'],
  [{ custCode: 'E001' }, 'This code is already taken'],
  [{ roleId: 1 }, 'Something that you selected does not exist'],
])('refuses to hire %o', async (changes, refusal) => {
  await expect(openCompany().hire(changes)).rejects.toThrow(refusal);
});

it('gives several roles where the site allows it, and takes all of them away again', async () => {
  const { mei, roleOf, hire } = openCompany();
  // Several roles for one user work once this function is active, so it is added before the
  // hiring.
  mei.store.insert(funcs, { val: FuncParam.APP_ROLE_MULT, statFunc: StatusParam.COMMON_ACTIVE });
  // The list ends with a comma, which must not be read as another, empty role.
  const nora = await hire({ roleList: `${roleOf('Sales')},${roleOf('Purchasing')},` });
  const rights = () =>
    nora.do('system/getUserFuncListByValList', {
      func: { userId: nora.user },
      funcValList: [FuncParam.SALE, FuncParam.PURCHASE].join(),
    });
  // Both rights are asked for in one call, and a length of 2 shows that the two roles count
  // together.
  expect(rights()).toHaveProperty('Func.length', 2);
  // Single role and list are both emptied, so that neither can leave a right behind.
  mei.do('staff/updateStaff', {
    user: { userId: nora.user, roleId: 0, roleList: '' },
  });
  expect(rights()).toEqual({ Func: [] });
});

it('keeps the last administrator, and passes on the approvals of one who steps down', async () => {
  const { mei, arun, roleOf, hire } = openCompany();
  const stepDown = { user: { userId: mei.user, roleId: roleOf('Sales') } };
  // Mei is the sole administrator at this point, so both stepping down and being disabled are
  // refused.
  expect(() => mei.do('staff/updateStaff', stepDown)).toThrow(LAST_ADMIN);
  expect(() => mei.do('user/disableUserList', { userIdList: mei.user })).toThrow(LAST_ADMIN);
  const waiting = (auditor: number) =>
    mei.store.count(audits, { auditor, stat: StatusParam.COMMON_CREATE });
  const steps = waiting(mei.user);
  // Without steps waiting at the start, the count of 0 after stepping down would prove nothing.
  expect(steps).toBeGreaterThan(0);

  const nora = await hire({ roleId: roleOf('Administrator') });
  // An edit that does not mention the role must leave the approvals where they are.
  mei.do('staff/updateStaff', { user: { userId: mei.user, tel: '6000' } });
  expect(waiting(mei.user)).toBe(steps);
  // Now that nora is an administrator too, mei may step down, and the waiting steps must leave
  // with the role.
  mei.do('staff/updateStaff', stepDown);
  expect(waiting(mei.user)).toBe(0);

  // Arun has to become an administrator first, as nora is the last one since mei stepped down and
  // could not be disabled otherwise.
  nora.do('staff/updateStaff', { user: { userId: arun.user, roleId: roleOf('Administrator') } });
  expect(waiting(nora.user)).toBeGreaterThan(0);
  arun.do('user/disableUserList', { userIdList: nora.user });
  expect(waiting(nora.user)).toBe(0);
});

it('lists the open orders for a storekeeper who is hired, enabled or given the role later', async () => {
  const { mei, arun, roleOf, hire } = openCompany();
  const { store } = mei;
  const { entId: toId } = store.first(members, {})!;
  const { prodId } = store.first(prods, {})!;
  const sell = () =>
    submitOrder(mei, { transType: TypeParam.PRODTRANS_T_S, toId }, [{ prodId, qty: 1, price: 5 }]);
  // A notice points to an activity, and the activity holds the id of the document. The result can
  // thus be compared with the ids of the orders sold.
  const todos = ({ user: userId }: DemoUser) =>
    store
      .find(noticeTasks, { userId, task: 'todo' })
      .map(({ activityId }) => store.get(activities, activityId)!.custId);
  // This reads nora, who is declared further down, so it may not be called before the hiring.
  const others = () => store.find(noticeTasks).filter(({ userId }) => userId !== nora.user);
  const first = sell();
  const nora = await hire({ roleId: roleOf('Warehouse') });
  expect(todos(nora)).toContain(first);
  mei.do('user/disableUserList', { userIdList: nora.user });
  // This order is sold while nora is disabled, so enabling has to catch up on it.
  const second = sell();
  // The notices of the others are recorded here, after the second sale, so that a later difference
  // can come from the enabling alone.
  const before = others();
  mei.do('user/enableUserList', { userIdList: nora.user });
  expect(todos(nora)).toEqual(expect.arrayContaining([first, second]));
  // The first order was already listed before nora was disabled. Equal sizes show that enabling
  // did not list it a second time.
  expect(new Set(todos(nora)).size).toBe(todos(nora).length);
  expect(others()).toEqual(before);
  const user = { userId: arun.user, roleId: roleOf('Warehouse') };
  // Arun was employed all along, so here the change of role by itself must bring the open orders.
  mei.do('staff/updateStaff', { user });
  expect(todos(arun)).toEqual(expect.arrayContaining([first, second]));
});

it("shows colleagues a staff member's name, but neither details nor pay", () => {
  const { mei, arun, priya } = openCompany();
  const { user: userId } = arun;
  const { staffPayItmId } = mei.store.first(staffPayItms, { staffId: userId })!;
  // Four ways to read pay, two of them in other areas' paths. An action that reveals pay belongs
  // in this list, with a form that asks for arun.
  const pay = {
    'staff/getStaffAttrByAttr': { staffAttr: { userId } },
    'mny/getBankAccountByAttr': { bankAccount: { owner: userId } },
    'payroll/getStaffPayItmList': { staffPayItm: { staffId: userId } },
    'payroll/getStaffPayItmById': { staffPayItmId },
  };
  for (const [action, form] of Object.entries(pay)) {
    expect(() => priya.do(action, form)).toThrow(NO_RIGHT);
    // Arun sees the same data as mei, so reading one's own pay hides nothing.
    expect(arun.do(action, form)).toEqual(mei.do(action, form));
  }
  const raise = { staffAttr: { userId, salary: 9000 } };
  // Being allowed to read one's own pay does not include changing it.
  expect(() => arun.do('staff/saveStaffAttr', raise)).toThrow(NO_RIGHT);

  const name = { userId, fullName: 'Arun Pillai', stat: StatusParam.COMMON_ACTIVE };
  // toEqual fails on additional fields, so the answer to a colleague is exactly id, name and
  // status.
  expect(priya.do('staff/getStaffByAttr', { user: { userId } })).toEqual(name);
  const listed = (user: object) => priya.do('staff/getAllStaffList', { user });
  // Part of the name in another case is enough for a match.
  expect(listed({ fullName: 'pill' })).toEqual({ UserInfo: [name] });
  // Filter and order by other columns must have no effect. Otherwise a colleague could work out
  // race or mobile number from who is listed, and in which order.
  expect(listed({ race: 'Indian', ordering: 'user.mobile DESC' })).toEqual(listed({}));
});

it('answers fresh records for a new staff member, and keeps one job for them', async () => {
  const { mei, raj, hire } = openCompany();
  const { user: userId } = await hire();
  const home = { owner: userId, type: TypeParam.ADDR_T_STAFF };
  expect(mei.do('addr/getAddrByAttr', { addr: home })).toMatchObject(home);
  // With no job stored yet, the answer consists of the key alone.
  expect(mei.do('staff/getStaffAttrByAttr', { staffAttr: { userId } })).toEqual({ userId });
  expect(() => raj.do('staff/getStaffAttrByAttr', { staffAttr: { userId } })).toThrow();

  const save = (job: object, bankAccount = {}) =>
    mei.do('staff/saveStaffAttr', { staffAttr: { userId, ...job }, bankAccount });
  expect(() => save({ salary: 3000 })).toThrow('Please select the join date');
  save({ joinDate: '2025-03-01', salary: 3000 });
  // The join date is left out on purpose: it must be taken from the stored job, and the second
  // save must not add a second row.
  save({ salary: 3200 });
  expect(() => save({ fund: 1 })).toThrow('Please enter the CPF start date and account');
  // The bank is taken from the first branch and the branch id from the second, a mismatch as long
  // as the first two branches belong to different banks.
  const [{ bankId }, { bankBranchId }] = mei.store.find(bankBranches);
  // Salary 1 is valid and passes the job's own checks before the account is refused. The salary of
  // 3200 found below shows that the refusal undid it.
  expect(() => save({ salary: 1 }, { bankId, bankBranchId })).toThrow('belongs to another bank');
  expect(mei.store.find(staffJobs, { userId })).toMatchObject([
    { joinDate: '2025-03-01', salary: 3200 },
  ]);
});

it('takes a pay item of the salary for a range of months, in the company currency', () => {
  const { mei, arun } = openCompany();
  const idOf = (name: string) => mei.store.first(payItms, { name })!.payItmId;
  const months = { startDate: '2026-01-01', endDate: '2026-06-01' };
  // The currency is posted as USD on purpose, to show that the company's own currency is stored
  // instead.
  const bonus = { staffId: arun.user, payItmId: idOf('Bonus'), mny: 80, curr: 'USD', ...months };
  const add = (changes: object) =>
    mei.do('payroll/createStaffPayItm', { staffPayItm: { ...bonus, ...changes } });
  // Rent is a pay item too, but not one of the salary.
  expect(() => add({ payItmId: idOf('Rent') })).toThrow('Please select a pay item');
  expect(() => add({ endDate: '' })).toThrow('Please select the start month and the end month');
  expect(() => add({ endDate: '2025-12-01' })).toThrow('The end month is before the start month');
  expect(() => add({ mny: 0 })).toThrow('Please enter the amount');
  add({});

  const { staffPayItmId } = mei.store.first(staffPayItms, { payItmId: bonus.payItmId })!;
  // From here on the bonus cannot be chosen anew. The item that already uses it may still be
  // edited, while adding another one is refused.
  mei.store.update(payItms, bonus.payItmId, { stat: StatusParam.COMMON_UNACTIVE });
  mei.do('payroll/updateStaffPayItm', { staffPayItm: { ...bonus, staffPayItmId, mny: 90 } });
  const stored = { name: 'Bonus', mny: 90, curr: 'SGD' };
  expect(mei.do('payroll/getStaffPayItmById', { staffPayItmId })).toMatchObject(stored);
  expect(() => add({})).toThrow('Please select a pay item');

  add({ payItmId: idOf('Salary deduction'), mny: 20 });
  const listed = mei.do('payroll/getStaffPayItmList', { staffPayItm: { staffId: arun.user } });
  // The first row is skipped because the demo already gave arun an allowance. The bonus and the
  // deduction follow in the order in which they were added.
  const [, bonusRow, deduction] = (listed as { StaffPayItm: StaffPayItm[] }).StaffPayItm;
  // The bonus shows the updated 90 instead of 80, and the deduction entered as 20 turns negative
  // in the list.
  expect([bonusRow.mny, deduction.mny]).toEqual([90, -20]);
});

/*
 * Runs the staff screens against the demo server: the list, hiring and editing, several roles,
 * job, bank account, address and pay items. Many tests save through one screen and then read the
 * store or open a second screen, so that both directions are checked. Others refuse or empty a
 * reply and check that nothing is overwritten. `grant` switches a feature on for one test, and
 * `addStaff` gives a test a member of its own.
 */
import { onTestFinished } from 'vitest';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { roles } from '@server/areas/company/tables';
import { payItms } from '@server/areas/payments/tables';
import { prjs } from '@server/areas/projects/tables';
import { banks } from '@server/areas/settings/tables';
import { staffJobs, staffPayItms } from '@server/areas/staff/tables';
import { funcs, users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { changeNextReply } from '@testing/awkward-replies';
import { breakServer, REFUSAL } from '@testing/faults';
import { tick } from '@testing/fill-form';
import { demoUsers, open } from '@testing/open';
import { StaffAddrCreate } from './staff-addr-create';
import { StaffCreate } from './staff-create';
import { StaffDetail } from './staff-detail';
import { StaffJobCreate } from './staff-job-create';
import { StaffMgt } from './staff-mgt';
import { StaffPayItmCreate } from './staff-pay-itm-create';
import { StaffPayItmMgt } from './staff-pay-itm-mgt';

const [mei, arun, chen] = demoUsers('mei', 'arun', 'chen');
const as = 'mei';
const { COMMON_ACTIVE: stat } = StatusParam;

/**
 * Looked up by name, so that no test depends on the ids of the demo data.
 */
const roleOf = (name: string) => mei.store.first(roles, { name })!.roleId;

function addStaff(fullName: string, { store, owner }: DemoUser = mei) {
  return store.insert(users, { owner, fullName, stat });
}

/** Switches a feature on until the test ends: for the site, or for one role. */
function grant(val: number, roleId = 0): void {
  const { funcId } = mei.store.insert(funcs, { val, roleId, statFunc: stat });
  // Registered together with the insert, so the feature goes even when the test fails.
  onTestFinished(() => void mei.store.delete(funcs, funcId));
}

it('keeps the search for further pages, and after a member is disabled and deleted', async () => {
  // Twelve members: a full page of ten and two more, so the second page has to be loaded.
  for (let at = 10; at < 22; at++) addStaff(`Temp ${at}`);
  const { screen, text, waitForReplies } = await open(StaffMgt, { as });
  // `Arun` is in the list before the search. Only then does his absence at the end prove that the
  // search was kept.
  expect(text()).toContain('Arun Pillai E002 Sales Enable');
  await screen.searchCurrStaff('temp');
  await screen.loader.more();
  expect(screen.rows).toHaveLength(12);

  const [row] = screen.rows!;
  // An option without `show` is always offered. This is a function because the answer changes with
  // the row's status.
  const offered = () => screen.options.filter(({ show }) => show?.(row) ?? true);
  expect(offered().map(({ text }) => text)).toEqual(['Edit', 'Disable']);
  // The same row object is asked again below, so the status has to change in that object.
  await offered()[1].run(row);
  // Deleting is offered only once the member is disabled.
  expect(offered().map(({ text }) => text)).toEqual(['Edit', 'Enable', 'Delete']);
  await offered()[2].run(row);
  await waitForReplies();
  // Twelve less the deleted one: the rows of the second page are still there too.
  expect(screen.rows).toHaveLength(11);
  expect(text()).not.toMatch(/Temp 10|Arun/);
});

it('hires with several roles after a refusal, and shows them in the summary', async () => {
  // Before the screen is opened, so that it allows several roles from the start.
  grant(FuncParam.APP_ROLE_MULT);
  const opened = await open(StaffCreate, { as });
  const { screen, dialogs, navigation, posted } = opened;
  const names = { userName: 'tom', firstName: 'Tom & Co', lastName: 'Ng', custCode: 'T1' };
  // The password isn't repeated yet, which makes the first save fail.
  Object.assign(screen.record!, names, { mobile: '9000', password: 'long enough' });
  tick(opened, [roleOf('Sales'), roleOf('Warehouse')]);
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenCalledWith('The two passwords are not the same');
  screen.record!.confirmPassword = 'long enough';
  await screen.saveAndClose();
  // Once for two saves: the refused one left the form open with what had been entered.
  expect(navigation.close).toHaveBeenCalledOnce();
  const roleList = `${roleOf('Sales')},${roleOf('Warehouse')},`;
  // Index 1 is the accepted attempt, as the refused one was posted too. Each id is followed by a
  // comma, also the last: roles 3 and 5 give "3,5,".
  expect(posted('staff/createStaff')[1]).toHaveProperty(['user.roleList'], roleList);

  const params = { userId: mei.store.first(users, { userName: 'tom' })!.userId };
  const hub = await open(StaffDetail, { as, params });
  // The "&" has to survive both the sending and the display.
  expect(hub.text()).toContain('Tom & Co Ng Role Sales,Warehouse UserName tom Code T1');
  expect(hub.text()).toContain('Job Info. Approvers Salary Pay Item Address Leave Summary');
  const pay = await open(StaffPayItmMgt, { as, params: { currStaff: hub.screen.record! } });
  expect(pay.text()).toContain('Role Sales,Warehouse');
  const edit = await open(StaffCreate, { as, params });
  expect(edit.text()).not.toContain('Password');
  // Saved without a change, to show that the form sends back the names and roles that it loaded.
  await edit.screen.saveAndClose();
  expect(mei.store.get(users, params.userId)).toMatchObject({ ...names, roleList });
});

it('keeps the roles that others give meanwhile', async () => {
  const [sales, warehouse, purchasing] = ['Sales', 'Warehouse', 'Purchasing'].map(roleOf);
  const names = { userName: 'rob', firstName: 'Rob', lastName: 'Lee', custCode: 'R1' };
  // This account has a single role and no list of roles, as before several were allowed.
  const account = { ...names, mobile: '9000', owner: mei.owner, stat, roleId: sales };
  const { userId } = mei.store.insert(users, account);
  const roleList = () => mei.store.get(users, userId)!.roleList;

  // An administrator who has signed in before several roles are allowed
  const former = await open(StaffCreate, { as, params: { userId } });
  grant(FuncParam.APP_ROLE_MULT);
  // Straight to the server, as if done elsewhere while the form is open.
  mei.do('staff/updateStaff', { user: { userId, roleList: `${sales},${warehouse}` } });
  former.screen.record!.tel = '6000';
  await former.screen.saveAndClose();
  // Saving a telephone number from the old form must not reduce the roles to the one it knew.
  expect(roleList()).toBe(`${sales},${warehouse},`);

  const mine = await open(StaffCreate, { as, params: { userId } });
  // Both forms start from sales and warehouse. The other one adds purchasing and is saved first.
  const theirs = await mine.openBeside();
  tick(theirs, [sales, warehouse, purchasing]);
  await theirs.screen.saveAndClose();
  tick(mine, [sales]);
  await mine.screen.saveAndClose();
  // This form took away only warehouse, so only that is removed from what is stored by now: sales,
  // warehouse and purchasing become sales and purchasing.
  expect(roleList()).toBe(`${sales},${purchasing},`);

  const last = await open(StaffCreate, { as, params: { userId } });
  tick(last, []);
  await last.screen.saveAndClose();
  // Without any tick the single role has to be cleared as well, not just the list.
  expect(mei.store.get(users, userId)).toMatchObject({ roleId: 0, roleList: '' });
});

it('only shows the staff to somebody who may not edit them', async () => {
  // This right lets a manager see the staff but not edit them.
  grant(FuncParam.HRMMGT, roleOf('Manager'));
  expect((await open(StaffMgt, { as: 'wei' })).screen.options).toEqual([]);
  const { text } = await open(StaffCreate, { as: 'wei', params: { userId: arun.user } });
  // Proves that the form has loaded, so that the missing "Save" means something.
  expect(text()).toContain('Base Info.');
  expect(text()).not.toContain('Save');
});

it('accepts the job and the address from somebody who only manages the staff', async () => {
  grant(FuncParam.HRMMGT, roleOf('Manager'));
  const asManager = { as: 'wei', params: { userId: arun.user } };
  // The list refuses this user its options, but these two forms ask for no more than the right to
  // manage.
  for (const form of [
    await open(StaffJobCreate, asManager),
    await open(StaffAddrCreate, asManager),
  ]) {
    await form.screen.saveAndClose();
    expect(form.dialogs.alertError).not.toHaveBeenCalled();
  }
});

it('saves a first job, its project at once, and no branch of the former bank', async () => {
  const { userId } = addStaff('New Joiner');
  const { prjId } = mei.store.insert(prjs, { name: 'Showroom', stat });
  // The next reply to each action has no data, as for somebody without a job or an account. It has
  // to be arranged before the screen loads.
  for (const action of ['staff/getStaffAttrByAttr', 'mny/getBankAccountByAttr']) {
    changeNextReply(action, () => ({ code: '0', data: '' }));
  }
  const first = await open(StaffJobCreate, { as, params: { userId } });
  // The form must supply both records itself, as the server sent none.
  const { currStaffAttr, currPrjStaffRel } = first.screen.record!;
  await first.screen.changeStaffProject(currPrjStaffRel, prjId);
  // The project is saved by choosing it, before the form as a whole is.
  expect(first.dialogs.showSuccess).toHaveBeenCalledWith('Save successfully');
  Object.assign(currStaffAttr, { joinDate: '2026-02-02', salary: 2800 });
  await first.screen.saveAndClose();
  // The test enters neither the schedule nor the fund, so their values come from the defaults.
  expect(mei.store.first(staffJobs, { userId })).toMatchObject({
    salary: 2800,
    schedule: 2,
    fund: 2,
  });
  const again = await open(StaffJobCreate, { as, params: { userId } });
  // The project that was chosen before the job existed is found again.
  expect(again.screen.record!.currPrjStaffRel.relId).toBe(prjId);

  const { screen, posted, navigation } = await open(StaffJobCreate, {
    as,
    params: { userId: arun.user },
  });
  const account = screen.record!.currBankAccount;
  // A branch must be set at first, or the 0 expected below would prove nothing.
  expect(account.bankBranchId).toBeGreaterThan(0);
  await screen.changeStaffBankAccount(account, mei.store.first(banks, {}, 'bankId DESC')!.bankId);
  await screen.saveAndClose();
  // A branch belongs to its bank, so changing the bank resets it to 0.
  expect(posted('staff/saveStaffAttr')).toMatchObject([{ 'bankAccount.bankBranchId': '0' }]);
  expect(navigation.close).toHaveBeenCalled();
});

// The form is built from both replies, so either failure alone has to block the save.
it.each([/getStaffAttrByAttr/, /getBankAccountByAttr/])(
  'saves no job after %s has failed',
  async (action) => {
    await breakServer('refusing', action);
    const { screen, text, posted } = await open(StaffJobCreate, {
      as,
      params: { userId: arun.user },
    });
    await screen.saveAndClose();
    expect(text()).toContain(REFUSAL);
    // A save would replace the stored job by the blanks of a form that never loaded.
    expect(posted('staff/saveStaffAttr')).toEqual([]);
  },
);

it('leaves the fund out in China', async () => {
  const { text } = await open(StaffJobCreate, { as: 'chen', params: { userId: chen.user } });
  // Shows that the form is there, so that the fund isn't missing merely because nothing has
  // loaded.
  expect(text()).toContain('Bank Branch');
  expect(text()).not.toContain('CPF');
});

it("shows the fields of an address's country, from the general ones for a first address", async () => {
  const params = { userId: addStaff('Mover').userId };
  const first = await open(StaffAddrCreate, { as, params });
  // Without a country the form falls back to general lines.
  expect(first.text()).toContain('Line 1');
  Object.assign(first.screen.record!, { country: 'SG', stName: 'Fern Road' });
  await first.screen.saveAndClose();
  const { screen, text } = await open(StaffAddrCreate, { as, params });
  // The `owner` of an address is the staff member, not the company.
  expect(screen.record).toMatchObject({ owner: params.userId, stName: 'Fern Road' });
  // The stored country now decides the fields, and Singapore has one for the block.
  expect(text()).toContain('Block NO.');
});

it('saves no blanks over an address whose load was refused', async () => {
  await breakServer('refusing', /getAddrByAttr/);
  const params = { userId: arun.user };
  const { screen, text, posted } = await open(StaffAddrCreate, { as, params });
  // The form is empty after the refusal, and saving it would wipe the stored address.
  await screen.saveAndClose();
  expect(text()).toContain(REFUSAL);
  expect(posted('staff/saveStaffAddr')).toEqual([]);
});

it('adds a pay item by its months, sending an empty month as empty', async () => {
  const currStaff = addStaff('Earner');
  const { screen, posted, dialogs } = await open(StaffPayItmCreate, { as, params: { currStaff } });
  const { payItmId } = mei.store.first(payItms, { name: 'Bonus' })!;
  // No last month yet, so the first save is refused.
  Object.assign(screen.record!, { payItmId, mny: 1200, startDate: '2026-05' });
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenCalledOnce();
  screen.record!.endDate = '2026-07';
  await screen.saveAndClose();
  // Both attempts were posted. A month is sent as its first day, while an empty one stays empty
  // and gets no day attached.
  expect(posted('payroll/createStaffPayItm')).toMatchObject([
    { 'staffPayItm.startDate': '2026-05-01', 'staffPayItm.endDate': '' },
    { 'staffPayItm.startDate': '2026-05-01', 'staffPayItm.endDate': '2026-07-01' },
  ]);

  const { staffPayItmId } = mei.store.first(staffPayItms, { staffId: currStaff.userId })!;
  const edit = await open(StaffPayItmCreate, { as, params: { currStaff, staffPayItmId } });
  // On loading, the day is cut off again, so the form gets back the months that were entered.
  expect(edit.screen.record).toMatchObject({ startDate: '2026-05', endDate: '2026-07' });

  const list = await open(StaffPayItmMgt, { as, params: { currStaff } });
  expect(list.text()).toContain('Bonus 1,200.00 Enable');
  for (const name of ['Disable', 'Delete']) {
    // The row is read anew each time, as the list may hold other objects after the first change.
    await list.screen.options.find(({ text }) => text === name)!.run(list.screen.rows![0]);
  }
  expect(list.screen.rows).toEqual([]);
});

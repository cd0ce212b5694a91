/*
 * Checks the four staff pickers against the demo server: paging and searching, the device's copy
 * and its refill, the single page for a payroll, and the limits to approvers and engineers. The
 * staff added before all tests give the searches more than one page to find.
 */
import { TestBed } from '@angular/core/testing';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { demoUsers, open } from '@testing/open';
import { StaffAuditorSelector } from './staff-auditor-selector';
import { StaffEngineerSelector } from './staff-engineer-selector';
import { StaffSelector } from './staff-selector';
import { StaffSelectorForPayroll } from './staff-selector-for-payroll';

const [mei, raj] = demoUsers('mei', 'raj');

function addStaff(
  { store, owner }: DemoUser,
  fullName: string,
  stat = StatusParam.COMMON_ACTIVE as number,
) {
  store.insert(users, { owner, fullName, stat });
}

beforeAll(() => {
  // Fourteen members, from 10 to 23: one page of ten and a second of four. Two digits each keep
  // the order by name equal to the order by number.
  for (let at = 10; at < 24; at++) addStaff(mei, `temp ${at}`);
  // Would be a fifteenth hit if inactive staff were listed.
  addStaff(mei, 'temp gone', StatusParam.COMMON_UNACTIVE);
});

it('pages through the active staff that a search finds, and answers the tapped row', async () => {
  const { screen, text, posted, navigation } = await open(StaffSelector, { as: 'arun' });
  expect(text()).toMatch(/A Arun Pillai .*T temp 10 temp 11/);
  // In capitals, to show that the search ignores case.
  await screen.searchCurrStaff('TEMP');
  await screen.loader.more();
  expect(screen.rows).toHaveLength(14);
  // `index` counts rows, not pages, so the second page starts at 10. The first page went to
  // another action and isn't in this list.
  expect(posted('staff/getStaffList')).toMatchObject([{ 'user.index': '10' }]);
  await screen.selectCurrStaff(screen.rows![13]);
  expect(navigation.close).toHaveBeenCalledWith(expect.objectContaining({ fullName: 'temp 23' }));
});

it("finds whom the device's copy lacks, and fills the copy anew when the list is pulled", async () => {
  const { screen } = await open(StaffSelector, { as: 'raj' });
  const copy = TestBed.inject(LocalDataService);
  // The copy is filled in the background. Dana is added only after that, so the copy can't contain
  // her.
  await vi.waitFor(() => expect(copy.has('userInfo')).toBe(true), 5000);
  addStaff(raj, 'Dana');
  await screen.searchCurrStaff('dan');
  expect(screen.rows).toMatchObject([{ fullName: 'Dana' }]);
  // The search found her although the copy still has no match, so the hit came from the server.
  expect(copy.find('userInfo', { fullName: 'dan' })).toBeUndefined();
  await screen.refreshStaffList();
  // `refreshStaffList` doesn't wait for the refill, so the test has to.
  await vi.waitFor(() => expect(copy.find('userInfo', { fullName: 'dan' })).toHaveLength(1));
});

it('lists one page for a payroll, and finds the others by name', async () => {
  const { screen } = await open(StaffSelectorForPayroll, { as: 'mei' });
  // There are more than ten members, but this picker doesn't page.
  expect(screen.rows).toHaveLength(10);
  await screen.searchCurrStaff('Goh');
  expect(screen.rows).toMatchObject([{ fullName: 'Wei Jie Goh' }]);
});

it('offers as approvers and as engineers only those who hold the right', async () => {
  const params = { auditType: TypeParam.AUDITREL_T_SALES };
  const auditors = await open(StaffAuditorSelector, { as: 'arun', params });
  expect(auditors.text()).toContain('Mei Tan W Wei Jie Goh');
  // `arun` is signed in himself, yet isn't offered without the right.
  expect(auditors.text()).not.toContain('Arun');
  const engineers = await open(StaffEngineerSelector, { as: 'arun' });
  expect(engineers.screen.rows).toMatchObject([{ fullName: 'Mei Tan' }]);
});

/*
 * Tests the setup lists and their forms together against the demo server. One parameterised test
 * takes each family in the table through the same life: add, rename, check the cached lookup,
 * delete. The tests after it cover what is special to single forms: kinds that fail to load,
 * companies without account choice, categories that can't be chosen, parent departments, and days
 * edited by two people at once.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { LookupService } from '@app/erp/service/lookup-service';
import { FormPage } from '@screens/base/page/form-page';
import { tickedCodes } from '@screens/shared/form/ticks';
import { SetupList } from '@screens/shared/list/setup-list';
import { payItms } from '@server/areas/payments/tables';
import { catgyDatas, systemInfos } from '@server/areas/settings/tables';
import { funcs } from '@server/channel/tables';
import { breakServer, tryAgain } from '@testing/faults';
import { tick } from '@testing/fill-form';
import { demoUsers, open } from '@testing/open';
import { ClaimTypeCreate } from './claim-type-create';
import { ClaimTypeMgt } from './claim-type-mgt';
import { DepartmentCreate } from './department-create';
import { DepartmentMgt } from './department-mgt';
import { LeaveTypeCreate } from './leave-type-create';
import { LeaveTypeMgt } from './leave-type-mgt';
import { PayItmCreate } from './pay-itm-create';
import { PayItmMgt } from './pay-itm-mgt';
import { WorkScheduleCreate } from './work-schedule-create';
import { WorkScheduleMgt } from './work-schedule-mgt';

/**
 * A loose shape that lets one test handle the records of every family.
 */
type Row = Record<string, string | number>;

const [mei, siti] = demoUsers('mei', 'siti');

/**
 * For each family, name is the property that holds the row's name, fields are the values to enter,
 * and shown is the text expected right after the name in the list. A family without a lookup skips
 * the check of the cache.
 */
const families = [
  {
    title: 'leave type',
    List: LeaveTypeMgt,
    Form: LeaveTypeCreate,
    name: 'text1',
    fields: { val1: '8', val2: '6', val3: '2.5' },
    shown: 'Valid Months: 6 2.5 Days',
    lookup: 'S_K_HR_LEAVATYPE_LIST' as const,
  },
  {
    title: 'claim type',
    List: ClaimTypeMgt,
    Form: ClaimTypeCreate,
    name: 'text1',
    fields: { val1: '7', val2: '2' },
    shown: 'Delete',
    lookup: 'S_K_HR_CLAIMTYPE_LIST' as const,
  },
  {
    title: 'work schedule',
    List: WorkScheduleMgt,
    Form: WorkScheduleCreate,
    name: 'text4',
    fields: { startDate: '06:00', endDate: '12:30', val1: '6.5', float1: '2' },
    shown: '06:00 ~ 12:30',
  },
  {
    title: 'pay item',
    List: PayItmMgt,
    Form: PayItmCreate,
    name: 'name',
    fields: { catgyType: 3, fundType: 2 },
    shown: 'Enable',
    lookup: 'S_K_MNY_INCOME_PAYITM_LIST' as const,
  },
  {
    title: 'department',
    List: DepartmentMgt,
    Form: DepartmentCreate,
    name: 'name',
    fields: { descri: 'Upstairs' },
    shown: 'Enable',
    lookup: 'S_K_HR_DEPARTMENT_LIST' as const,
  },
];

it.each(families)('adds, renames and deletes a $title', async (family) => {
  const { List, Form, name, fields, shown, lookup } = family;
  // This user's device caches the lists that forms offer.
  const openForm = (params?: object) =>
    open(Form as Type<object> as Type<FormPage<Row>>, { as: 'raj', params });
  const openList = () => open(List as Type<object> as Type<SetupList<Row>>, { as: 'raj' });

  const added = await openForm();
  // The name is left out on purpose, so the first save must be refused. The second save uses the
  // same form, which shows that a refusal keeps the values entered.
  Object.assign(added.screen.record!, fields);
  await added.screen.saveAndClose();
  expect(added.dialogs.alertError).toHaveBeenCalledWith('Please enter the name');
  added.screen.record![name] = 'R';
  await added.screen.saveAndClose();

  const before = await openList();
  const items = (before.fixture.nativeElement as HTMLElement).querySelectorAll('ion-item');
  // Finds the item by the row's position, which requires the list to draw one ion-item for each
  // row, in the same order.
  items[before.screen.rows!.findIndex((row) => row[name] === 'R')].click();
  // The form is opened with the very parameters that the click passed to push, so the test also
  // covers the link between list and form.
  const edited = await openForm(before.navigation.push.mock.calls[0][1] as object);
  expect(edited.screen.record).toMatchObject(fields);
  // The ampersand checks that a special character comes through saving, listing and the lookup
  // unchanged.
  edited.screen.record![name] = 'R & D';
  await edited.screen.saveAndClose();

  const { screen, text, waitForReplies } = await openList();
  expect(text()).toContain(`R & D ${shown}`);
  if (lookup) {
    // Leaving the list is what brings the lookup up to date, so the hook is called before the
    // cached list is read.
    screen.ionViewWillLeave();
    await waitForReplies();
    const offered = await TestBed.inject(LookupService).get(lookup);
    expect(offered.data).toContainEqual(expect.objectContaining({ [name]: 'R & D' }));
  }
  const row = screen.rows!.find((one) => one[name] === 'R & D')!;
  for (const choice of ['Disable', 'Delete']) {
    // Some families have no Disable option; the optional call skips it for them.
    await screen.options.find((option) => option.text === choice)?.run(row);
  }
  await waitForReplies();
  expect(text()).not.toContain('R & D');
});

// The stored type has the key "medical". Once val1 is changed to "5", the posted key must be
// "hospitalisation", which comes from the chosen kind, while the name stays "Medical Leave".
it('saves a type only once the kinds have loaded, with the key of its kind', async () => {
  const { systemInfoId } = mei.store.first(systemInfos, { list: 'leaveType', key: 'medical' })!;
  // Only the request for the kinds fails; the record itself can still load.
  const repair = await breakServer('refusing', /getLeveTypeList/);
  const form = await open(LeaveTypeCreate, { as: 'mei', params: { systemInfoId } });
  // This save must post nothing. The final check expects exactly one post, so one sent from here
  // would make it fail.
  await form.screen.saveAndClose();
  repair();
  await tryAgain(form);
  form.screen.record!.val1 = '5';
  await form.screen.saveAndClose();
  expect(form.posted('system/updateSystemInfo')).toMatchObject([
    { 'systemInfo.key': 'hospitalisation', 'systemInfo.text1': 'Medical Leave' },
  ]);
});

// The first user's company has the account function and sees the field. For the second user it is
// withdrawn before the form opens, because accountChoices checks it as the form is created.
it('offers accounts only to a company that chooses them, and else keeps the stored one', async () => {
  expect((await open(PayItmCreate, { as: 'mei' })).text()).toMatch(/Chart of Account .*Wages/);

  siti.store.delete(funcs, { val: FuncParam.FINANCE_PAY_BY_CHART_OF_ACCOUNT });
  const stored = siti.store.first(payItms, { name: 'Bonus' })!;
  const { payItmId } = stored;
  const { screen, text } = await open(PayItmCreate, { as: 'siti', params: { payItmId } });
  expect(text()).not.toContain('Chart of Account');
  screen.record!.name = 'Tips';
  await screen.saveAndClose();
  // Comparing the whole record shows that the hidden account, like every other field, is kept when
  // the name changes.
  expect(siti.store.get(payItms, payItmId)).toEqual({ ...stored, name: 'Tips' });
});

// This item's category, Expense, is not among those the form offers, yet the form must still name
// it.
it('names the category and the account of an item that it could not be given', async () => {
  const { payItmId } = mei.store.first(payItms, { name: 'Wages and claims paid' })!;
  const { text } = await open(PayItmCreate, { as: 'mei', params: { payItmId } });
  expect(text()).toMatch(/Category Expense .*Chart of Account Wages payable/);
});

// A department can't be its own parent, so the open one, Sales, is missing. Finance is missing
// because it was disabled just before.
it('offers as parents the other departments that are enabled', async () => {
  mei.store.update(catgyDatas, { name: 'Finance' }, { stat: StatusParam.COMMON_UNACTIVE });
  const { catgyId } = mei.store.first(catgyDatas, { name: 'Sales' })!;
  const { screen } = await open(DepartmentCreate, { as: 'mei', params: { catgyId } });
  const parents = screen.parents.value!.map(({ name }) => name);
  expect(parents).toContain('Operations');
  expect(parents).not.toContain('Sales');
  expect(parents).not.toContain('Finance');
});

// Both forms start from days 1 to 5. The colleague adds 6 and saves first. This form then keeps
// only 1 and 3, which removes 2, 4 and 5 but says nothing about 6. The second post therefore holds
// 6, 3 and 1: this user's changes applied to the colleague's result.
it("posts a work schedule's days last first, with one that a colleague has added meanwhile", async () => {
  const { systemInfoId } = mei.store.first(systemInfos, { list: 'workSchedule' })!;
  const mine = await open(WorkScheduleCreate, { as: 'mei', params: { systemInfoId } });
  const theirs = await mine.openBeside();
  expect(tickedCodes(mine.screen.record!.days)).toEqual(['1', '2', '3', '4', '5']);
  tick(theirs, ['1', '2', '3', '4', '5', '6']);
  await theirs.screen.saveAndClose();
  tick(mine, ['1', '3']);
  await mine.screen.saveAndClose();
  const named = { 'systemInfo.key': 'Office hours' };
  // Both saves appear here in the order they were sent, the colleague's first.
  expect(mine.posted('system/updateSystemInfo')).toMatchObject([
    { ...named, 'systemInfo.text3': '6,5,4,3,2,1,' },
    { ...named, 'systemInfo.text3': '6,3,1,' },
  ]);
});

/*
 * Tests the three leave record pages against the demo server. The first test follows one
 * entitlement from its creation through an overdrawn balance to its deletion, so each step needs
 * the ones before it. The second withdraws one right at a time and checks which options and
 * buttons remain.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { today } from '@app/core/entity/today';
import { leveRecords } from '@server/areas/leave/tables';
import { funcs } from '@server/channel/tables';
import { demoUsers, open } from '@testing/open';
import { LeaveRecordCreate } from './leave-record-create';
import { LeaveRecordDetail } from './leave-record-detail';
import { LeaveRecordMgt } from './leave-record-mgt';

const [mei, arun, siti, raj] = demoUsers('mei', 'arun', 'siti', 'raj');

it('grants leave, overdraws it, and shows it in the list and to its holder', async () => {
  // With the holder's existing records gone, the lookup by staffId below can find only the new
  // one.
  mei.store.delete(leveRecords, { staffId: arun.user });
  const currStaff = { userId: arun.user, fullName: 'Arun Pillai' };
  const added = await open(LeaveRecordCreate, { as: 'mei' });
  const record = added.screen.record!;
  // No staff member is set yet, so the first save has to be refused.
  Object.assign(record, { type: 4, days: 6.1, startDate: today(), endDate: '2040-12-31' });
  await added.screen.saveAndClose();
  expect(added.dialogs.alertError).toHaveBeenCalledWith('Please select a staff member');
  // The staff picker opens a modal; this answer stands in for the user's choice.
  added.navigation.modal.mockResolvedValue(currStaff);
  added.fixture.nativeElement.querySelector('staff-pick form-pick').click();
  await added.waitForReplies();
  await added.screen.saveAndClose();

  const { leveRecordId } = mei.store.first(leveRecords, { staffId: arun.user })!;
  const edited = await open(LeaveRecordCreate, { as: 'mei', params: { leveRecordId } });
  expect(edited.text()).toContain('Staff Arun Pillai');
  // Using 6.3 of 6.1 days leaves -0.2. In floating point the difference is -0.20000000000000018,
  // so the texts expected below also check the rounding.
  edited.screen.record!.daysUse = 6.3;
  await edited.screen.saveAndClose();

  const summary = await open(LeaveRecordDetail, { as: 'arun', params: { currStaff } });
  expect(summary.text()).toContain(
    'Arun Pillai Childcare Leave 6.1 Days Left : -0.2 Days Expired Date : 31-12-2040',
  );

  const list = await open(LeaveRecordMgt, { as: 'mei' });
  const filter = { staffId: arun.user, staffName: 'Arun Pillai', frDate: '', toDate: '' };
  list.navigation.modal.mockResolvedValueOnce(filter);
  const button = (list.fixture.nativeElement as HTMLElement).querySelector<HTMLElement>(
    'filter-button icon-button',
  )!;
  button.click();
  await list.waitForReplies();
  expect(list.screen.rows).toHaveLength(1);
  expect(list.text()).toContain('Childcare Leave Enable Total : 6.1 Days Left : -0.2 Days');
  // The second click must hand the current filter back to the modal, so that the user can go on
  // from it.
  button.click();
  expect(list.navigation.modal).toHaveBeenLastCalledWith('LeaveFilter', { filter });

  for (const choice of ['Disable', 'Delete']) {
    // The row is read afresh in each round, so Delete gets the row as the list holds it after
    // Disable.
    await list.screen.options.find(({ text }) => text === choice)!.run(list.screen.rows![0]);
  }
  expect(list.screen.rows).toEqual([]);
});

// Each case names the right that is taken away, not the one that is kept.
it.each([
  ['siti', siti, FuncParam.LEAVERECORDEDIT, ['Enable', 'Disable']],
  ['raj', raj, FuncParam.LEAVERECORDAUDIT, ['Edit', 'Delete']],
])('offers %s only what their rights allow', async (as, { store }, withdrawn, offered) => {
  // This has to come before the page opens, because the page reads the rights only once.
  store.delete(funcs, { val: withdrawn });
  const { screen, fixture } = await open(LeaveRecordMgt, { as });
  expect(screen.options.map(({ text }) => text)).toEqual(offered);
  const addButton = (fixture.nativeElement as HTMLElement).querySelector('add-button');
  // The add button goes with the edit right, just as the Edit option does.
  expect(!!addButton).toBe(offered.includes('Edit'));
});

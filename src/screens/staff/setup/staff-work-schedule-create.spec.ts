/*
 * Tests the planning form from choosing staff to closing after success, with one refused save in
 * between.
 */
import { demoUsers, open } from '@testing/open';
import { StaffWorkScheduleCreate } from './staff-work-schedule-create';

it('keeps its choices when refused, and plans a week for the chosen staff', async () => {
  const [mei, arun, wei] = demoUsers('mei', 'arun', 'wei').map(({ user }) => user);
  const { screen, navigation, dialogs, posted } = await open(StaffWorkScheduleCreate, {
    as: 'mei',
  });
  // One person is chosen twice, and the last answer, undefined, is a selector closed without a
  // choice.
  for (const userId of [arun, mei, wei, mei, undefined]) {
    navigation.modal.mockResolvedValueOnce(userId && { userId });
    await screen.gotoAddStaff();
  }
  // Removing the second entry must drop both entries of that person, leaving two staff members.
  screen.removeStaff(screen.currStaffList[1]);
  Object.assign(screen.record!, { startDate: '2040-03-05', endDate: '2040-03-11' });
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenCalledWith('Please select a work schedule');
  expect(navigation.close).not.toHaveBeenCalled();

  screen.currWorkScheduleList[screen.workScheduleList.value![0].code] = true;
  await screen.saveAndClose();
  // The refused save was posted as well, so the successful one is at index 1. The ids run from the
  // last chosen to the first.
  expect(posted('schedule/createStaffWorkSchedule')[1]['userIdList']).toBe(`${wei},${arun},`);
  expect(dialogs.showSuccess).toHaveBeenCalledWith('Schedules created: 10');
  expect(navigation.close).toHaveBeenCalled();
});

/*
 * Checks that the leave filter hands back its staff member and dates when searched, with or
 * without a new pick.
 */
import { open } from '@testing/open';
import { LeaveFilter } from './leave-filter';

it('keeps the staff member in force until another is picked', async () => {
  const filter = { staffId: 7, staffName: 'Arun', frDate: '2040-01-01', toDate: '' };
  // The screen gets a copy, so its edits can't alter the expected values.
  const params = { filter: { ...filter } };
  const { screen, text, navigation } = await open(LeaveFilter, { as: 'mei', params });
  expect(text()).toContain('Staff Arun');
  // No staff member is returned here, so Arun must stay.
  await screen.gotoSelectStaff();
  await screen.search();
  expect(navigation.close).toHaveBeenLastCalledWith(filter);

  navigation.modal.mockResolvedValue({ userId: 9, fullName: 'Wei' });
  await screen.gotoSelectStaff();
  await screen.search();
  expect(navigation.close).toHaveBeenLastCalledWith({ ...filter, staffId: 9, staffName: 'Wei' });
});

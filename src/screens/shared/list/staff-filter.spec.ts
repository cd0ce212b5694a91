/*
 * Opens the filter with a staff member already chosen and checks what `apply()` passes to
 * `navigation.close`, before and after the picker is given an answer.
 */
import { open } from '@testing/open';
import { StaffFilter } from './staff-filter';

it('keeps the staff member in force until another is picked', async () => {
  const filter = { staffId: 7, staffName: 'Arun', frDate: '2040-01-01', toDate: '' };
  // The screen gets a copy, so an edit made in place can't also change the `filter` that the
  // expectations compare with.
  const params = { filter: { ...filter } };
  const { screen, fixture, text, navigation, waitForReplies } = await open(StaffFilter, {
    as: 'mei',
    params,
  });
  const pick = async () => {
    (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('form-pick')!.click();
    await waitForReplies();
  };
  expect(text()).toContain('Staff Arun');
  await pick();
  await screen.apply();
  expect(navigation.close).toHaveBeenLastCalledWith(filter);

  // The picked `userId` and `fullName` must arrive as `staffId` and `staffName`, with both dates
  // kept.
  navigation.modal.mockResolvedValue({ userId: 9, fullName: 'Wei' });
  await pick();
  await screen.apply();
  expect(navigation.close).toHaveBeenLastCalledWith({ ...filter, staffId: 9, staffName: 'Wei' });
});
